import { offerAmount } from '#framework/format/amounts';
import { type CardConfig, CardTypeString, type Total } from '../monthConfig';

function listOf(totals: readonly Total[]): string {
  const names = totals.map(({ type, num }) =>
    type === 'head' ? `小财神头像框（${num}日）` : offerAmount(num) + CardTypeString[type],
  );
  const last = names.pop() ?? '';
  return names.length ? `${names.join('、')}和${last}` : last;
}

/** All that a card brings. Each store has its own comma between the two lists. */
function gainsText({ days, awardNow, awardTotalBase, awardTotalTask }: CardConfig, comma: string): string {
  const login = `登录奖励${days}日累计可领取${listOf(awardTotalBase)}`;
  const task = `任务奖励${days}日累计可领取${listOf(awardTotalTask)}`;
  return ` 购买立得${offerAmount(awardNow.total)}金币,${login}${comma}${task}`;
}

/** `firstPrice` is in fen. */
export function huaweiTerms(card: CardConfig, firstPrice?: number): [label: string, value: string][] {
  const { name, unit, days, awardPriceDY } = card;
  const first = firstPrice ? `首${unit}${firstPrice / 100}元，` : '';
  return [
    ['订阅商品：', `${name}(${first}下${unit}续费${awardPriceDY.nowPrice}元)`],
    ['订阅周期：', `${days}天`],
    ['权益：', gainsText(card, ',')],
    ['付款：', '同购买其他应用内商品'],
    [
      '取消订阅：',
      '打开“应用商店”→点击“设置”→点击华为帐号，进入帐号中心→点击“付款与账单”→点击“自动续费/免密支付”',
    ],
    ['续订：', '有效期结束时自动续费，续费成功后订阅周期顺延一个奖励周期'],
  ];
}

export const appStoreTerms = (card: CardConfig): string[] => [
  `1、订阅服务：${card.name}`,
  `2、订阅价格：${(card.awardPriceIOS ?? card.awardPrice).nowPrice}元/${card.unit}`,
  `3、权益：${gainsText(card, '，')}`,
  `4、周期：${card.days}天`,
  '5、付款：确认购买后，费用将从您的iTunes账户中扣除。',
  '6、续订：iTunes账户会在到期前24小时内扣费，扣费成功后订阅顺延一个周期。',
  '7、取消续订：请在到期前至少24小时，在设备的Apple ID订阅设置中选择“Veltrano”并关闭自动续订；到期前24小时内取消，仍将收取订阅费用。',
];
