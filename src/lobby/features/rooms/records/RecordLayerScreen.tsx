import { GoldRecordsPanel } from './GoldRecords';

/** A page of the player's card. */
export default <GoldRecordsPanel />;
