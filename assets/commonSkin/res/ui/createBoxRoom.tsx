/*
 * Fills one `CreateDialog` with three common-skin views: the main one, a shuangkou part and a
 * mahjong part.
 */
import {
  CreateBoxRoom_commonSkin,
  CreateBoxRoomSK_commonSkin,
  CreateBoxRoomTPMJ_commonSkin,
  CreateDialog,
} from '#lobby/rooms/private/index';

export default (
  <CreateDialog
    view={CreateBoxRoom_commonSkin}
    shuangKou={CreateBoxRoomSK_commonSkin}
    mahjong={CreateBoxRoomTPMJ_commonSkin}
  />
);
