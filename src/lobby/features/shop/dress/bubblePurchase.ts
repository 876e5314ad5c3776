import { TK_ID } from '#framework/analytics/ids';
import { askPlayer } from '#lobby/base/boxes/openBoxes';
import type { Prop } from '#lobby/base/props/index';
import { buy, buyForDiamonds, diamondPrice, PayMode, refusesToSell } from '#lobby/base/purchase/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { UserData } from '#session/userData';
import { SHOP_NAME } from '../store/analytics';

/** Asks whether he wants the bubble: for diamonds, or for money when he has too few. */
export function offerBubble(bubble: Prop, goods: Product, arrived: () => void): void {
  if (refusesToSell(goods)) return;
  const price = diamondPrice(goods);
  const report = (event: number, label: string) => reportEvent(event, label, { buy: goods.id });
  const answers = (yes: number, no: number, take: () => unknown) =>
    [
      () => {
        report(yes, '点击气泡购买-确定');
        take();
      },
      () => report(no, '点击气泡购买-取消'),
    ] as const;

  report(TK_ID.ZW_TK_EVENT_BTN_TIPS_BUY, '点击气泡购买');
  if (UserData.yb < price)
    askPlayer(
      `钻石不足，是否支付${price / 10}元充值${price}钻石，充值成功后自动兑换【${goods.name ?? bubble.name}】气泡`,
      ...answers(TK_ID.ZW_TK_EVENT_BTN_TIPS_BUY_OK_1, TK_ID.ZW_TK_EVENT_BTN_TIPS_BUY_CEL_1, () =>
        buy(goods, { name: SHOP_NAME, paymode: PayMode.money, arrived }),
      ),
    );
  else
    askPlayer(
      `是否支付${price}钻石兑换【${bubble.name}】气泡`,
      ...answers(TK_ID.ZW_TK_EVENT_BTN_TIPS_BUY_OK_2, TK_ID.ZW_TK_EVENT_BTN_TIPS_BUY_CEL_2, () =>
        buyForDiamonds(goods, SHOP_NAME, arrived),
      ),
      { btnOkText: '确认兑换', btnCloseText: '取消' },
    );
}
