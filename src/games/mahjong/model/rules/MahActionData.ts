import { TableData2 } from '../table/TableData2';
import { type MeldTables, meldTables } from './meldTables';

/** The meld tables for the joker of the last joker message. Before the first there are none. */
export const MahActionData = {
  tables: undefined as MeldTables | undefined,

  initJokerGroup(): void {
    const joker = TableData2.getJokerMah();
    const jokers = [joker, ...TableData2.getJokers().slice(1)];
    MahActionData.tables = meldTables(jokers, TableData2.getInstds());
  },
};
