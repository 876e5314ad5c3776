/*
 * Leaves the records entirely to `GoldRecordsDialog`, which gets no props.
 */
import { GoldRecordsDialog } from '#lobby/rooms/records/index';

export default <GoldRecordsDialog />;
