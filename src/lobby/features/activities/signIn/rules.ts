/** In per cent. */
export const DIAMOND_DRAW = [
  { diamonds: 10, odds: '40' },
  { diamonds: 15, odds: '20' },
  { diamonds: 20, odds: '18.7' },
  { diamonds: 40, odds: '10.3' },
  { diamonds: 50, odds: '8.8' },
  { diamonds: 100, odds: '1.49' },
  { diamonds: 200, odds: '0.70' },
  { diamonds: 1000, odds: '0.01' },
];

/** Two blanks are as wide as a digit, so the odds stand below each other. */
const oddsLines = DIAMOND_DRAW.map(
  ({ diamonds, odds }) => `${diamonds}钻石${'  '.repeat(5 - String(diamonds).length)}${odds}%`,
);

export const RULES = [
  ['1. 每日签到可以获得对应的奖励。'],
  ['2. 签到为累计签到，且每月重置，签到累计28天可获得大奖。'],
  ['3. 可以使用补签卡进行补签，每30天可以购买5张补签卡，补签卡无有效期，且使用次数无限制。'],
  ['4. 会员累计签到7/14/21/28天都可获得额外礼包。'],
  ['5.钻石抽奖概率公示：', ...oddsLines],
  ['6. 在法律许可的范围内，本活动最终解释权归本平台所有。'],
].map(lines => lines.map(line => `    ${line}`).join('\n'));
