import { calls } from '#engine';
import { BoxRoomRecords, Sums } from './BoxRoomRecords';
import { RecordItem_commonSkin } from './recordItem';
import { recordLayerBR_commonSkin } from './recordLayerBR';
import { RecordNodeBR_commonSkin } from './recordNodeBR';

export default (
  <BoxRoomRecords
    view={recordLayerBR_commonSkin}
    row={RecordNodeBR_commonSkin}
    game={RecordItem_commonSkin}
    sums={<Sums />}
    onTap={calls<RecordNodeBR_commonSkin>('onBtnFriendInfo')}
  />
);
