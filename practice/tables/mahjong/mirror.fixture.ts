import { expect } from 'vitest';
import { GlobalData } from '#framework/config/globalData';
import { FWProtocol2 } from '#games/common/model/frame/FWProtocol2';
import { msgFuPan } from '#games/common/model/replay/FuPanProtocol';
import { GLProtocol2 } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 } from '#games/mahjong/model/messages/QVLProtocol2';
import { table } from '#games/mahjong/model/table/table';
import { ENUM_CMF, type MahComb } from '#games/mahjong/model/tiles/MahComb';
import { sortMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { ENUM_MS_VALUE, WALL_SIZE } from '#games/mahjong/model/tiles/tiles';
import type { Message } from '#net/messages/Message';
import { ProtocolBistream } from '#net/streams/ProtocolBistream';
import { ALL_TILES, wallPointers } from './rules/wall';
import type { Seated } from './seated.fixture';

const backs = (tiles: readonly unknown[]) => tiles.map(() => ENUM_MS_VALUE.MV_BACK);

const shown = (melds: readonly MahComb[], isOwn = true) =>
  melds.map(({ flag, from, mahs }) => [
    flag,
    from,
    isOwn || flag !== ENUM_CMF.CMF_CKONG ? sortMahs(mahs) : backs(mahs),
  ]);

/** The client's model holds what the server's hand does, and of the other seats' tiles only the backs. */
export function expectMirror({ hand, seat }: Seated): void {
  if (hand.phase.is === 'deal' || hand.phase.is === 'over') return;
  const { tiles, wallCnt, wallData, jokers, panData } = table.hand;
  const { nWallCnt, nAsc, nDesc } = wallPointers(hand.wall);
  expect({
    seats: tiles.map(({ hand, out, melds }) => [sortMahs(hand), out, shown(melds)]),
    wall: [wallCnt, wallData?.nAsc, wallData?.nDesc],
    terms: [jokers, panData?.nBanker, panData?.nLaoZhuang],
  }).toEqual({
    seats: hand.seats.map(({ tiles, discards, melds }, at) => [
      at === seat ? sortMahs(tiles) : backs(tiles),
      discards,
      shown(melds, at === seat),
    ]),
    wall: [nWallCnt, nAsc, nDesc],
    terms: [[hand.wild], hand.dealer, hand.laoZhuang],
  });
}

/** After a hand: what the client shows and what is left of the server's wall make one set. */
export function expectAllTiles({ hand, hand: { wall, phase } }: Seated): void {
  const laid = table.hand.tiles.flatMap(({ melds }) => melds.flatMap(({ mahs }) => mahs));
  const out = table.hand.tiles.map(({ out }) => out);
  // A discard that has won still lies in the client's row.
  if (phase.is === 'over' && phase.win?.by === 'discard') out[hand.turn] = out[hand.turn].slice(0, -1);
  const rest = wall.tiles.slice(wall.head, WALL_SIZE - wall.tail);
  expect(sortMahs([...laid, ...out.flat(), ...rest])).toEqual(sortMahs(ALL_TILES));
}

export const shownScore = (seat: number): number => Number(table.seating.at(seat)?.sr);

/** What the result screen is made from. */
export const endOfHand = () => ({
  seat: table.seating.selfSeat,
  names: table.outcome.players.map(player => player?.nickname),
  result: { ...table.outcome.result },
  fans: table.outcome.fanCnt,
  liable: [table.room.cbFcbList.ncbSeat, table.room.cbFcbList.nfcbSeat],
  tiles: table.hand.tiles.map(({ out, melds }) => ({ out, melds })),
});

type Readable = { new (fields: null, from: ProtocolBistream): Message; cmdid?: number };
const CLASSES = [FWProtocol2, QVLProtocol2, GLProtocol2].flatMap(Object.values) as Readable[];

export const messagesIn = (file: number[]): Message[] =>
  msgFuPan(file)!.step.map(
    ({ id, pData }) => new (CLASSES.find(({ cmdid }) => cmdid === id)!)(null, new ProtocolBistream(pData)),
  );

/** The client opens its last replay, and is given all of it. */
export async function watchReplay(at: Seated): Promise<void> {
  const file = at.replayFile()!;
  GlobalData.setFupanData(file, null, 0);
  await at.client.enter(at.player);
  await at.client.receive(...messagesIn(file));
}
