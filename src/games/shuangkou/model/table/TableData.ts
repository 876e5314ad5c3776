import { askHand } from './askHand';
import { askPlayers } from './askPlayers';
import { askRules } from './askRules';
import { table } from './table';

/** The table as the views and the rules know it. */
export const TableData = {
  ...askPlayers,
  ...askRules,
  ...askHand,

  get gameID() {
    return table.room.gameID;
  },
  get roomID() {
    return table.room.roomID;
  },
  get tableID() {
    return table.room.tableID;
  },
  get boxRecordList() {
    return table.room.boxRecordList;
  },
  get swapSeatInfo() {
    return table.hand.swapSeatInfo;
  },
  get baseScore() {
    return table.lasting.baseScore;
  },
  get trustPunishTime() {
    return table.lasting.trustPunishTime;
  },
  get winLostResult() {
    return table.lasting.winLostResult;
  },
};
