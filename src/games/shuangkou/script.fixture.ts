// The messages of a table, for tests that play the server themselves.

import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import type { Given } from '#net/messages/Message';
import { ENUM_GAME_STEP, ENUM_PLAYER_STATE } from './model/gameDefine';
import { GLProtocol as GL } from './model/messages/GLProtocol';

/** Not 0, so that local and server seats differ: 2, 3, 0, 1 are drawn as 0, 1, 2, 3. */
export const OWN = 2;
export const TABLE = 7;

export const numidAt = (seat: number): number => 100 + seat;
export const ME = { areaid: 10, numid: numidAt(OWN) };

/** The player who first sat on a seat. */
export const who = (seat: number) => ({ nBrandID: 10, nNumberID: numidAt(seat) });

export const playerData = (seat: number, more: Given<FW.msgPlayerData> = {}) =>
  new FW.msgPlayerData({ ...who(seat), nSeat: seat, ...more });
export const state = (seat: number, nPlayState: number) =>
  new FW.msgPlayerDataEx({ ...who(seat), nPlayState });
export const entry = (seat: number) => new FW.msgPlayerEnter(who(seat));

export const seating = (rules: Given<GL.msgGameConfig> = {}, seats = [OWN, 0, 1, 3]) => [
  new FW.msgTableData({ nGameID: 42059, nRoomID: 1, nTableID: TABLE }),
  ...seats.flatMap(seat => [
    playerData(seat),
    state(seat, ENUM_PLAYER_STATE.ZW_PLAYER_STATE_WAIT),
    entry(seat),
  ]),
  new GL.msgGameConfig({ nBoxMode: 2, ...rules }),
];

export const step = (iGameStep: number) => new GL.msgGameStep({ iGameStep });
export const hand = (ucSeat: number, ucCards: number[]) =>
  new GL.msgHandCard({ ucSeat, ucCards, ucCount: ucCards.length });
export const play = (sSeat: number, ucCards: number[]) =>
  new GL.msgOutCards({ sSeat, ucCards, ucCount: ucCards.length });
export const hidden = (count: number): number[] => Array(count).fill(0);

/** A hand up to its first turn, without the deal's animation. */
export const deal = (own: number[]) => [
  new GL.msgGameStart({ bIsStart: true }),
  ...[0, 1, 2, 3].map(seat => hand(seat, seat === OWN ? own : hidden(27))),
  step(ENUM_GAME_STEP.ZW_GAME_STEP_PLAY_CARD),
];
