import { HallData } from '#lobby/base/data/hallData';

/** The word on each fortune slip, in the order of their pictures. */
export const FORTUNES = [
  '财源广进',
  '年年有余',
  '好运连连',
  '福寿安康',
  '福禄双全',
  '鸿运当头',
  '喜上眉梢',
  '吉星高照',
];

export const slipArt = (name: string): string => `res/texture/Activity/LoginLuckAward/${name}`;

const TOP_LEVEL = 10;

/** Until the level is known it counts as none. */
export const vipLevel = (): number => Math.max(0, HallData.getLobbyVipLv());

const plain = (text: string): string => `<color=#4f4f4f>${text}</color>`;
const marked = (text: unknown): string => `<color=#f44724> ${text} </color>`;

export function vipHint(level: number, award: number, nextAward: number): string {
  const gains = (at: number, gold: number) =>
    `${marked(`会员${at}`)}${plain('每天可获得')}${marked(gold)}${plain('金币')}`;
  return level < TOP_LEVEL ? plain('升级') + gains(level + 1, nextAward) : gains(level, award);
}
