/*
 * Assembles the room records from common-skin views for page, row and game; it passes `sums` where
 * the hall version passes `arrows`.
 */
import {
  BoxRoomRecords,
  RecordItem_commonSkin,
  RecordNodeBR_commonSkin,
  recordLayerBR_commonSkin,
  Sums,
} from '#lobby/rooms/records/index';

export default (
  <BoxRoomRecords
    view={recordLayerBR_commonSkin}
    row={RecordNodeBR_commonSkin}
    game={RecordItem_commonSkin}
    sums={<Sums />}
  />
);
