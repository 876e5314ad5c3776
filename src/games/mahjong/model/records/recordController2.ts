import { recordDate, saveGoldGame, saveRoomGame } from '#games/common/model/records/saveRecords';
import { recorded } from '#games/common/model/replay/fuPanController';
import type { Replay } from '#session/rooms/gameRecords';
import { UserData } from '#session/userData';
import { GLProtocol2 as GL } from '../messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../messages/QVLProtocol2';
import { boxRoomCode } from '../table/room';
import { TableData2 } from '../table/TableData2';

function saveRecordToLocal(fpFile: Replay): void {
  // A player who comes back has missed the hand itself.
  const result = recorded(fpFile, GL.msgResult) ?? TableData2.getResultData();
  const winLost = result?.nWinLost[TableData2.getSelfSeat()] ?? 0;
  const basescore = recorded(fpFile, ML.msgPanData)?.nBaseScore ?? TableData2.getBaseSocre();
  saveGoldGame({ gameid: TableData2.getGameId(), basescore, winLost, fpFile }, !!TableData2.getResultData());
}

function saveTempBoxRoomRecordData(file?: Replay): void {
  const rounds = TableData2.getGameTimeInfo();
  const first = rounds?.GameTimeInfo[0];
  if (!rounds || !first) {
    console.error('保存包房记录错误：', rounds);
    return;
  }
  const roomid = boxRoomCode(TableData2.getRoomRlueEx());
  saveRoomGame({
    tempKey: `tempBoxRoomRecord${TableData2.getGameId()}${UserData.numid}`,
    heading: { recordID: recordDate(), roomid, name: first.username, numid: first.numid },
    knownBy: 'roomid',
    games: rounds.GameTimeInfo.map(({ numid, nScore }) => ({ numid, score: nScore })),
    maxRound: rounds.nGameTime,
    isLast: TableData2.isBoxLastRound(),
    file,
  });
}

/** Keeps the replay of the hand that has just ended on the device. */
export function keepReplay(file: Replay): void {
  if (TableData2.getIsBoxMode()) saveTempBoxRoomRecordData(file);
  else saveRecordToLocal(file);
}

/** The room's game has ended between two hands, or while the player was away: no replay follows. */
export const keepClosedRoom = (): void => saveTempBoxRoomRecordData();
