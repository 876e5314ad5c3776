import { Arrows, BoxRoomRecords } from './BoxRoomRecords';
import { RecordItem } from './recordItem';
import { recordLayerBR } from './recordLayerBR';
import { RecordNodeBR } from './recordNodeBR';

export default (
  <BoxRoomRecords view={recordLayerBR} row={RecordNodeBR} game={RecordItem} arrows={<Arrows />} />
);
