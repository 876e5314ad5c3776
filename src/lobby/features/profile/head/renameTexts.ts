/** The colours of the nickname screen's rich texts. */
export interface Inks {
  cost: string;
  question: string;
  highlight: string;
}

/** Every second part is highlighted. */
const marked = (parts: string[], base: string, highlight: string): string =>
  parts.map((part, i) => `<color=${i % 2 ? highlight : base}>${part}</color>`).join('');

export const costLine = (isFree: boolean, { cost, highlight }: Inks): string =>
  marked(isFree ? ['首次修改昵称免费'] : ['本次修改需消耗 1 张', '改名卡'], cost, highlight);

export const diamondQuestion = (diamonds: number, { question, highlight }: Inks): string =>
  marked(['改名卡数量不足，是否消耗 ', `${diamonds}钻石 `, '购买 ', '1张 改名卡'], question, highlight);

export const moneyQuestion = (yuan: number, diamonds: number, { question, highlight }: Inks): string =>
  marked(
    ['改名卡数量不足，是否支付 ', `${yuan}元 `, '购买 ', `${diamonds}钻 `, '兑换', '1张改名卡'],
    question,
    highlight,
  );
