import { fillRecords } from '#gallery/records';
import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { locationController } from '#lobby/base/identity/index';
import { lobbyPropController } from '#lobby/base/props/index';
import { roleData } from '#lobby/features/inventory/index';
import { userInfo } from './userInfo';

export default sample('userInfo', {
  before() {
    fillRooms();
    roleData.useId = roleData.selectRoleId;
    Object.assign(locationController, { szCountry: '中国', szProvince: '浙江', szCity: '杭州' });
  },
  show({ view }) {
    view(userInfo).aiHeadTip.active = true;
    view(userInfo).showGameData({ sr: 128_600, jy: 1260, win: 210, lost: 146, peace: 4 });
    lobbyPropController.HandleMsg('UserYbInfo', 360);
    lobbyPropController.HandleMsg('UserCharmInfo', 1208);
  },
});

export const records = sample('commonSkin/userInfo', {
  before: fillRecords,
  show: ({ tap }) => tap('recordToggle'),
});
