import { outsideName } from '#framework/ui/names';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { buy, refusesToSell } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import type { Product } from '#platform/payment/product';
import { SHOP_NAME } from '../store/analytics';
import { type Ad, AdCommand, isBoughtUp } from './ads';
import { shopTeHuiController } from './shopTeHuiController';

/** The lobby's entries that an ad can press. */
const entries = new Map([
  ['zhouyueka', () => UIEmit.emit('hallLeftPanel', 'onMonthCardBtn')],
  ['meiritehui', () => UIEmit.emit('hallTopPanel', 'onDayChargeBtn')],
  ['yaoyiyao', () => UIEmit.emit('hallTopPanel', 'onShakeBtn')],
  ['shouchong', () => UIEmit.emit('hallTopPanel', 'onFirstChargeBtn')],
]);

function jumpTo(target: string): void {
  const [prefix, screen] = target.split('|');
  if (prefix === 'JumpD' && screen) openFeature(outsideName(screen));
  else entries.get(target)?.();
}

const pay = (goods: Product): boolean =>
  buy(goods, { name: SHOP_NAME, arrived: () => shopTeHuiController.getShopTeHuiInfo() });

function showContents(goods: Product): void {
  openFeature('TeHui_GiftInfo_Bg')
    .callFun('initUI', goods)
    .callFun('setTrueCall', () => pay(goods));
}

/** Does what a tap on the ad means. False when he has bought as much of it as he may, or is waiting for it. */
export function runAd(ad: Ad, command: number = ad.cmdtype): boolean {
  const { goodsinfo } = ad;
  const { jump } = ad.cmddata;
  const sells = command === AdCommand.contents || command === AdCommand.pay;
  if (sells && isBoughtUp(ad)) {
    showMessage('已经购买过此礼包~');
    return false;
  }
  if (sells && goodsinfo && refusesToSell(goodsinfo)) return false;
  if (command === AdCommand.jump) jumpTo(jump);
  else if (command === AdCommand.notice && jump) showMessage(jump);
  else if (command === AdCommand.game && jump) lobbyToolUtil.jumpOtherLayer({ gameid: jump });
  else if (command === AdCommand.contents && goodsinfo) showContents(goodsinfo);
  else if (command === AdCommand.pay && goodsinfo) pay(goodsinfo);
  return true;
}
