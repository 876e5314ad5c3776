import { sample } from '#gallery/sample';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { panData, receive, tableSample } from '../table.fixture';
import { StartGameAni } from './StartGameAni';

export default sample('42092/startGameAni', {
  show: ({ view }) => view(StartGameAni).updateContent(),
  wait: 600,
});

export const withDice = tableSample({
  story: null,
  rule: new GL.msgRoomRuleExx({ nJokerType: 1, nBankFrom: 2, nChiSanTan: 1, nHuType: 1 }),
  show: () => receive(new ML.msgStartGame(), panData(1), new ML.msgThrowChip({ nCount: 2, nChips: [3, 6] })),
  wait: 2600,
});
