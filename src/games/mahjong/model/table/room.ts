import { prefixInteger } from '#framework/format/prefixInteger';
import type { GLProtocol2 } from '../messages/GLProtocol2';
import { SCORE_TYPE } from '../messages/gameLevelFlags';

export type RoomRule = GLProtocol2.msgRoomRuleExx;

/** What the server has told of the table. It holds from hand to hand, until the scene loads again. */
export interface Room {
  roomID: number;
  roomRule?: RoomRule;
  scoreType: number;
  canEscape: boolean;
  /** The start button is on offer. */
  bShowBtn: boolean;
  gameTimeInfo?: GLProtocol2.msgGameTimeInfo;
  cbFcbList: Pick<GLProtocol2.msgChengbao_Fchengbao, 'cbnum' | 'ncbSeat' | 'fcbnum' | 'nfcbSeat'>;
  /** By server seat, the gold that the no-loss and the double card changed. */
  usePayProp: { nUseNoPayProp: number; nUseDoublePayProp: number }[];
}

export const newRoom = (): Room => ({
  roomID: 0,
  scoreType: SCORE_TYPE.Dou,
  canEscape: false,
  bShowBtn: false,
  cbFcbList: { cbnum: 0, ncbSeat: [], fcbnum: 0, nfcbSeat: [] },
  usePayProp: [],
});

/** What friends type in to find a private table. */
export const boxRoomCode = ({ nTableID = 0, nPassword = 0 }: Partial<RoomRule>): string =>
  `04${prefixInteger(nTableID, 3)}${nPassword}`;

/** A private table plays a number of games, or until a score is used up. */
export const hasBoxEnded = (rule: RoomRule, games: GLProtocol2.msgGameTimeInfo): boolean =>
  (games.nGameTime > 0 && games.nCurGameTime >= games.nGameTime) ||
  (rule.nBoxPlayMode !== 0 && games.nBoxScore.some(score => score <= 0));
