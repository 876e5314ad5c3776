import { Hall } from '#framework/hall';
import { knowsBag } from '#games/common/model/bag';
import { showQuestion, showToast } from '#games/common/model/boxes';
import type { TalkTab } from '#games/common/model/talk/talkMarks';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { UserData } from '#session/userData';

/** The chat's name in the analytics of goods. */
export const CHAT_SHOP_NAME = '游戏内聊天界面';

const PACK_SHOP = 1148;

/** The props that unlock the mascot's sets for a time. */
const PACKS: Record<TalkTab, { propId: number; goodsId: number; word: string }> = {
  phrases: { propId: 120404, goodsId: 2618, word: '语音包' },
  emotions: { propId: 120405, goodsId: 2617, word: '表情包' },
};

export const ownsPack = (tab: TalkTab): boolean =>
  (UserData.getPropInfo(PACKS[tab].propId)?.timeend ?? 0) > Math.floor(Date.now() / 1000);

export const askForPacks = (): void => sanFangFuManager.getInstance().reqProductList(PACK_SHOP);

/** Asks the player whether he wants the pack for diamonds. Too few of them count as no answer. */
export function offerPack(tab: TalkTab, answered: (isAccepted: boolean) => void): void {
  const { propId, goodsId, word } = PACKS[tab];
  if (!knowsBag()) return showToast(`${word}请在手机客户端购买和使用`);
  const prop = Hall.PropConfig.getPropInfo(propId);
  if (!prop) return;
  const { name, price = 0 } = prop;
  const product = sanFangFuManager
    .getInstance()
    .getProductInfo(PACK_SHOP)
    .find(({ id }) => Number(id) === goodsId);
  if (product && Hall.refusesToSell(product)) return;
  const diamonds = Number(product?.parprice) / 10 || price;
  const days = product?.itemqty ? `x${product.itemqty}天` : '';
  showQuestion(`您还未拥有该${word}，是否使用${diamonds}钻石兑换【${name}】${word}${days}`, {
    okText: '确认兑换',
    cancel: () => answered(false),
    ok() {
      if (UserData.yb < price) return showToast('钻石不足', 2, 'messageSimpleBox2');
      // The lock opens by itself when the player's props come anew.
      const arrived = () => showToast('兑换成功', 2, 'messageSimpleBox2');
      if (Hall.buyForDiamonds(product, CHAT_SHOP_NAME, arrived)) answered(true);
    },
  });
}
