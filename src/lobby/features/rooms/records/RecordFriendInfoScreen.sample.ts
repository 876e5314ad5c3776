import { fillRecords } from '#gallery/records';
import { sample } from '#gallery/sample';
import { UserData } from '#session/userData';
import { recordFriendInfoLayer } from './recordFriendInfoLayer';
import { boxRoomRecord } from './records.fixture';

export default sample('recordFriendInfoLayer', {
  before: fillRecords,
  show: ({ view }) =>
    view(recordFriendInfoLayer).setData(boxRoomRecord({ numid: [1, Number(UserData.numid), 2, 3] })),
});
