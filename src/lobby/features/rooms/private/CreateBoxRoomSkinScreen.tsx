import { CreateDialog } from './CreateDialog';
import { CreateBoxRoom_commonSkin } from './createBoxRoom';
import { CreateBoxRoomSK_commonSkin, CreateBoxRoomTPMJ_commonSkin } from './rulePages';

export default (
  <CreateDialog
    view={CreateBoxRoom_commonSkin}
    shuangKou={CreateBoxRoomSK_commonSkin}
    mahjong={CreateBoxRoomTPMJ_commonSkin}
  />
);
