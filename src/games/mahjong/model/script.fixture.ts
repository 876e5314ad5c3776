import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import type { Given } from '#net/messages/Message';
import { QVLProtocol2 as ML } from './messages/QVLProtocol2';
import type { Tile } from './tiles/tiles';

/** The own seat is not 0, so that local and server seats differ. */
export const OWN = 2;

export const numidAt = (seat: number): number => 100 + seat;
export const ME = { numid: numidAt(OWN), areaid: 10 };

export const playerData = (seat: number, more: Given<InstanceType<typeof FW.msgPlayerData>> = {}) =>
  new FW.msgPlayerData({
    nBrandID: 10,
    nNumberID: numidAt(seat),
    nSeat: seat,
    nPlayTypeScore: 5000,
    ...more,
  });

export const seating = () =>
  [OWN, 0, 1, 3].flatMap(seat => [playerData(seat), new FW.msgPlayerEnter({ nNumberID: numidAt(seat) })]);

export const step = (nStepID: number) => new ML.msgGameStep({ nStepID });
export const take = (nSeat: number, nMah: Tile) => new ML.msgTake({ nSeat, nMah });
export const play = (nSeat: number, nMah: Tile) => new ML.msgPlay({ nSeat, nMah });

export const openHand = (nSeat: number, nHands: Tile[], nDanFang = 0) =>
  new ML.msgPlayerMah({ nSeat, nHandCount: nHands.length, nHands, nDFCount: Math.sign(nDanFang), nDanFang });

export const meld = (nSeat: number, nFlag: number, nFromSeat: number, nMahs: Tile[], nInMahs: Tile[] = []) =>
  new ML.msgAction({
    nSeat,
    tCombs: { nFlag, nFromSeat, nMahs, nCount: nMahs.length, nInMahs, nInCount: nInMahs.length },
  });

export const OWN_TILES = [17, 17, 17, 18, 19, 33, 33, 34, 35, 49, 50, 65, 83];

/** A hand up to its first draw, with both ends of the wall about to wrap. */
export const deal = () => [
  new ML.msgStartGame(),
  new ML.msgWallMah({ nWallCnt: 84, nAsc: 0, nDesc: 135 }),
  openHand(OWN, OWN_TILES),
  ...[0, 1, 3].map(nSeat => new ML.msgPlayerBack({ nSeat, nHandCount: 13 })),
  step(10),
];
