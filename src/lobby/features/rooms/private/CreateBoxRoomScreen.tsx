import { CreateDialog } from './CreateDialog';
import { CreateBoxRoom } from './createBoxRoom';
import { CreateBoxRoomSK, CreateBoxRoomTPMJ } from './rulePages';

export default <CreateDialog view={CreateBoxRoom} shuangKou={CreateBoxRoomSK} mahjong={CreateBoxRoomTPMJ} />;
