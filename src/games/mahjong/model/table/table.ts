import { ENUM_GAME_STEP } from '../tiles/Constants';
import { newHand } from './hand';
import { newLooks } from './looks';
import { newOutcome } from './outcome';
import { newRoom } from './room';
import { Seating } from './Seating';

const newTable = () => ({
  gameStep: ENUM_GAME_STEP.GAME_STEP_NONE as number,
  room: newRoom(),
  seating: new Seating(),
  hand: newHand(),
  outcome: newOutcome(),
  looks: newLooks(),
});

/** The client's mirror of the table. The controllers and the presenter write it; the views ask `TableData2`. */
export const table = newTable();

/** Nothing of one visit to the scene holds for the next. */
export function resetTable(): void {
  Object.assign(table, newTable());
}

/** The player has left this table, but not the scene. */
export function standUp(): void {
  table.seating.emptySeats();
  table.hand = newHand();
  table.outcome.players = [];
  Object.assign(table.looks, { headVip: [], cardTipsType: [], roleType: [] });
  table.gameStep = ENUM_GAME_STEP.GAME_STEP_NONE;
}
