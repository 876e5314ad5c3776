import { ALL_SEATS } from '#games/mahjong/model/config/seats';
import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { START_FLAG, ENUM_MAH_STEP as State } from '#games/mahjong/model/tiles/Constants';
import { ENUM_CMF } from '#games/mahjong/model/tiles/MahComb';
import type { Message } from '#net/messages/Message';
import type { Deed, Hand } from '../rules/hand';
import { backs, faces, joker, listOf, terms, wall } from './handMessages';
import type { Stage } from './Stage';

const NOBODY = 255;
/** A client looks no further back. */
const STATES_TOLD = 2;

const STATE_OF_MELD: Readonly<Record<number, number>> = {
  [ENUM_CMF.CMF_CHOW]: State.MAH_STATE_CHOW,
  [ENUM_CMF.CMF_PUNG]: State.MAH_STATE_PUNG,
  [ENUM_CMF.CMF_MKONG]: State.MAH_STATE_MKONG,
  [ENUM_CMF.CMF_CKONG]: State.MAH_STATE_CKONG,
  [ENUM_CMF.CMF_TKONG]: State.MAH_STATE_TKONG,
};

function stateAfter(deed: Deed): number {
  if (deed.is === 'meld') return STATE_OF_MELD[deed.meld.flag];
  return deed.is === 'draw' ? State.MAH_STATE_TAKE : State.MAH_STATE_PLAY;
}

/** The last discard, which may still be claimed, and the last deeds: after a kong the next draw is from the tail. */
function turnData({ history }: Hand): Message {
  const last = history.filter(deed => deed.is === 'discard').at(-1);
  const nStates = history.slice(-STATES_TOLD).map(stateAfter);
  return new ML.msgTurnData({
    nStateCount: nStates.length,
    nStates,
    nJustSeat: last?.seat ?? NOBODY,
    nJustPlayed: last?.tile ?? 0,
  });
}

/** A hand in play, for the seat of a player who has come back. */
export const resumption = ({ company, hand, step }: Stage, seat: number, trusts: Message[]): Message[] => [
  new GL.msgRelinkStart(),
  new ML.msgStartGame({ nFlag: START_FLAG.resumed }),
  new ML.msgGameStep({ nStepID: step }),
  ...terms(hand, company.table.room.base, company.fee),
  wall(hand),
  ...ALL_SEATS.map(each => (each === seat ? faces : backs)(hand, each)),
  ...hand.seats.map(({ discards }, nSeat) => new ML.msgOutMah({ nSeat, ...listOf(discards) })),
  joker(hand),
  turnData(hand),
  ...trusts,
  new ML.msgRelinkEnter(),
];
