/*
 * Builds the same `CreateDialog` as the common skin, with the unskinned views.
 */
import { CreateBoxRoom, CreateBoxRoomSK, CreateBoxRoomTPMJ, CreateDialog } from '#lobby/rooms/private/index';

export default <CreateDialog view={CreateBoxRoom} shuangKou={CreateBoxRoomSK} mahjong={CreateBoxRoomTPMJ} />;
