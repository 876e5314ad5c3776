import type { GLProtocol2 } from '../messages/GLProtocol2';
import { KICK_REASON } from '../messages/gameLevelFlags';
import type { FanCountEntry } from '../messages/logicMessages';
import { NO_SEAT } from './hand';
import type { PlayerData2 } from './PlayerData2';

/** How a hand ended. It outlasts the player's leaving, until the next hand starts. */
export interface Outcome {
  /** By server seat, those who began the hand. */
  players: (PlayerData2 | undefined)[];
  huSeat: number;
  fanCnt: { nSeat: number; nCount: number; fans: FanCountEntry[] };
  result?: GLProtocol2.msgResult;
  extraBonus?: GLProtocol2.msgExtraBonus;
  /** Why the player has to give up his seat, if he has to. */
  kickReason: number;
}

export const newOutcome = (): Outcome => ({
  players: [],
  huSeat: NO_SEAT,
  fanCnt: { nSeat: NO_SEAT, nCount: 0, fans: [] },
  kickReason: KICK_REASON.KICK_REASON_NONE,
});
