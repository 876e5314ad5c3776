import { DressType } from '#lobby/base/props/catalogue/prop';
import type { Player } from '../Player';
import type { Random } from '../random';
import type { Room } from './roomTable';

/** Plays in a seat that no player takes. */
export interface Computer
  extends Pick<Player, 'areaid' | 'numid' | 'nickname' | 'sex' | 'headid' | 'gold' | 'record'> {
  charm: number;
  /** The prop worn, by slot. */
  worn: Record<number, number>;
}

const frame = (id: number) => ({ [DressType.headFrame]: id });
const cardBack = (id: number) => ({ [DressType.cardBack]: id });

/** Among any three in a row, one wears a frame and one has a card back of his own. */
const COMPANY: [nickname: string, sex: number, headid: number, worn: Computer['worn']][] = [
  ['清风', 1, 6, frame(120187)],
  ['白露', 0, 14, cardBack(120339)],
  ['阿福', 1, 11, {}],
  ['小满', 0, 3, frame(120189)],
  ['老周', 1, 12, cardBack(120341)],
  ['晚晴', 0, 7, {}],
  ['春生', 1, 1, frame(120187)],
  ['石头', 1, 13, cardBack(120340)],
  ['阿秀', 0, 4, {}],
];

export const COMPANY_SIZE = COMPANY.length;

/** For rooms that ask for no gold. */
const POCKET_MONEY = 20_000;

/** Well within the room's limits, so that he lasts some hands. */
export function computerGold({ advised }: Room, random: Random): number {
  const from = advised[0] || POCKET_MONEY;
  const to = advised[1] ?? 4 * from;
  return Math.round(from + (to - from) * random.between(0.4, 0.8));
}

/** `rank` counts through the company, and round again. */
export function newComputer(rank: number, numid: number, room: Room, random: Random): Computer {
  const [nickname, sex, headid, worn] = COMPANY[rank % COMPANY_SIZE];
  const win = 60 + random.int(900);
  const lost = Math.round(win * random.between(0.85, 1.15));
  const record = { jy: 6 * (win + lost), win, lost, peace: random.int(12) };
  const gold = computerGold(room, random);
  return { areaid: 10, numid, nickname, sex, headid, gold, record, charm: random.int(120), worn };
}
