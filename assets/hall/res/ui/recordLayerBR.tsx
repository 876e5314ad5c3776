/*
 * Combines the unskinned record views with `Arrows`, and passes no `sums`.
 */
import { Arrows, BoxRoomRecords, RecordItem, RecordNodeBR, recordLayerBR } from '#lobby/rooms/records/index';

export default (
  <BoxRoomRecords view={recordLayerBR} row={RecordNodeBR} game={RecordItem} arrows={<Arrows />} />
);
