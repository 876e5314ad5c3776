import { GameIDList } from '#lobby/base/data/gameIDList';
import type { PassPage, Tier } from './playAwardController';

export const TIER_NAMES = ['新手版', '超值版', '尊享版'];

export const saleLine = ({ time, userid, type }: PassPage['scroll_list'][number]): string =>
  `${time} 玩家${userid}购买了${TIER_NAMES[type - 1] ?? ''}礼包`;

export const soldToday = (count: number): string =>
  `<color=#f5f9ff>今日已售 </color><color=#fffc00>${count}</color><color=#f5f9ff> 笔</color>`;

export const listPrice = ({ listPrice }: Tier): string => `原价${listPrice / 100}元`;
export const discount = ({ tenths }: Tier): string => `${tenths.toFixed(1)}折`;

/** Each game with its name, and with what stands before the names from there on. */
const GAMES: readonly [game: number, name: string, separator?: string][] = [
  [GameIDList.VQSK, 'Fenka双扣、Drova双扣、Mesrin双扣', '、'],
  [GameIDList.SKRVD, 'Fenka翻倍牌'],
  [GameIDList.TPMJ, 'Tupalo'],
  [GameIDList.Tresmo, 'Tresmo'],
  [GameIDList.DVDDZ, 'Drova斗地主'],
  [GameIDList.NXWTB, '双扣Wetbo牌', '和'],
  [GameIDList.GorvaMah, 'GorvaTupal'],
];

export function passRules(isListed: (game: number) => unknown): string[] {
  let games = '';
  let before = '';
  for (const [, name, separator] of GAMES.filter(([game]) => isListed(game))) {
    games += before + name;
    before = separator ?? before;
  }
  return [
    '1、畅玩礼包分为：新手版、超值版和尊享版，每天只能购买其中1个；',
    `2、畅玩礼包暂时只支持在${games}中使用；`,
    '3、购买后，畅玩次数立即生效，当对局结算金币不足时，立即自动补至对应金币（每种畅玩礼包补足金币上限不同）;',
    '4、当畅玩次数消耗完毕，或者购买礼包超过24小时后将不再享有畅玩礼包金币补足权益，亲爱的玩家敬请留意;',
    '5、本产品在法律允许范围内拥有对本活动的解释权利。',
  ];
}
