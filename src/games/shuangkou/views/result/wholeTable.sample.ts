import { Hall } from '#framework/hall';
import { type Stage, sample } from '#gallery/sample';
import { UserData } from '#session/userData';
import { tell } from '../../model/bus';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { resultEvents } from '../../model/presenter/result';
import { roomEvents } from '../../model/presenter/room';
import { timers } from '../../model/presenter/timers';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { CardView } from '../cards/CardView';
import { makePrivate } from '../privateRoom/privateRoom.fixture';
import { showMidHand } from '../scene/shownTable.fixture';
import { cardsNamed, emptyTable } from '../table.fixture';
import { noteResult } from './result.fixture';

function leave(): void {
  timers.cancel();
  emptyTable();
}

const atTable = (show: (stage: Stage) => unknown, wait: number) =>
  sample('42038/42038', { before: () => leave, show, wait });

const finish = () => resultEvents.winlost?.(new GL.msgWinLost(TableData.winLostResult));

export const goldResult = atTable(async stage => {
  await showMidHand(stage);
  UserData.propInfo[Hall.PropConfig.propCardWin] = { count: 2 };
  noteResult();
  finish();
}, 3600);

export const privateEnd = atTable(async stage => {
  await showMidHand(stage, () => makePrivate(3));
  stage.view(CardView).outCards(OWN_SEAT, cardsNamed('s9 h8 d7 c6 s5'));
  tell('menuLayer', 'showChangeBtn', false);
  roomEvents.gameConfig?.(new GL.msgGameConfig({ nBoxModeBase: 1 }));
  noteResult({ iScore: [12, -12, 12, -12] });
  finish();
}, 3000);
