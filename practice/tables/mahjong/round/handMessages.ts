import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import { combRecord } from '#games/mahjong/model/messages/melds';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import type { MahComb } from '#games/mahjong/model/tiles/MahComb';
import type { Tile } from '#games/mahjong/model/tiles/tiles';
import type { Message } from '#net/messages/Message';
import type { Deed, Hand } from '../rules/hand';
import { meldSeenByOthers } from '../rules/seatView';
import { wallPointers } from '../rules/wall';
import { substitutesFor } from '../rules/wildTile';

export const listOf = (tiles: readonly Tile[]) => ({ nCount: tiles.length, nMahs: [...tiles] });

export const combsOf = (melds: readonly MahComb[]) => ({
  nCombCount: melds.length,
  tCombs: melds.map(combRecord),
});

export const terms = ({ dealer, laoZhuang }: Hand, nBaseScore: number, tax: number): Message[] => [
  new ML.msgPanData({ nBanker: dealer, nLaoZhuang: laoZhuang, nBaseScore }),
  new GL.msgTax({ tax }),
];

export const wall = (hand: Hand): Message => new ML.msgWallMah(wallPointers(hand.wall));

export function joker({ wild }: Hand): Message {
  const nInstds = [...substitutesFor(wild)];
  return new ML.msgJoker({ nJokerCount: 1, nJokers: [wild], nInstdCount: nInstds.length, nInstds });
}

/** The seat on turn holds its last tile apart, also after a claim: that is what lets its client discard. */
function shapeOf({ seats, phase, turn }: Hand, nSeat: number) {
  const nDFCount = Number(phase.is === 'turn' && turn === nSeat);
  return { nSeat, nHandCount: seats[nSeat].tiles.length - nDFCount, nDFCount };
}

export const backs = (hand: Hand, seat: number): Message =>
  new ML.msgPlayerBack({
    ...combsOf(hand.seats[seat].melds.map(meldSeenByOthers)),
    ...shapeOf(hand, seat),
  });

export function faces(hand: Hand, seat: number): Message {
  const shape = shapeOf(hand, seat);
  const { tiles, melds } = hand.seats[seat];
  return new ML.msgPlayerMah({
    ...combsOf(melds),
    ...shape,
    nHands: tiles.slice(0, shape.nHandCount),
    nDanFang: tiles[shape.nHandCount] ?? 0,
  });
}

export function deedMessage(deed: Deed): Message {
  const nSeat = deed.seat;
  if (deed.is === 'meld') return new ML.msgAction({ nSeat, tCombs: combRecord(deed.meld) });
  return new (deed.is === 'draw' ? ML.msgTake : ML.msgPlay)({ nSeat, nMah: deed.tile });
}
