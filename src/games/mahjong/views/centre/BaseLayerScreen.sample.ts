import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { receive, tableSample } from '../table.fixture';

export default sample('42092/baseLayer', {
  show: () => tell('baseLayer', 'throwChip', { nSeat: 0, nCount: 2, nChips: [4, 5] }),
  wait: 1000,
});

export const privateRoom = tableSample({
  rule: new GL.msgRoomRuleExx({ nBoxMode: 1, nRound: 8, nTableID: 7, nPassword: 302418 }),
  show: () => receive(new GL.msgGameTimeInfo({ nGameTime: 8 })),
});
