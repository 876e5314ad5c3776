import { saveGoldGame, saveRoomGame } from '#games/common/model/records/saveRecords';
import { recorded } from '#games/common/model/replay/fuPanController';
import type { Replay } from '#session/rooms/gameRecords';
import { UserData } from '#session/userData';
import { isBoxMode } from '../controllers/currentRoom';
import { roomNumber } from '../controllers/roomNumber';
import { GLProtocol as GL } from '../messages/GLProtocol';
import { USUAL_AREA } from '../table/PlayerData';
import { TableData } from '../table/TableData';
import { table } from '../table/table';

function saveRecordToLocal(fpFile: Replay): void {
  // A player who comes back has missed the hand itself.
  const result = recorded(fpFile, GL.msgWinLost) ?? TableData.winLostResult;
  const winLost = result?.iScore[TableData.getSelfSeat()] ?? 0;
  const game = { gameid: TableData.getPlayerGameID(), basescore: TableData.getBase(), winLost, fpFile };
  saveGoldGame(game, TableData.isSettled());
}

function saveTempBoxRoomRecordData(file?: Replay): void {
  const rounds = TableData.boxRecordList;
  const numid = rounds?.boxRecord[0]?.numid;
  if (!rounds || !numid) {
    console.error('保存包房记录错误：', rounds);
    return;
  }
  const players = numid.map(number => table.seating.players.find(player => player.numid === number));
  saveRoomGame({
    tempKey: `tempBoxRoomRecord${UserData.numid}`,
    heading: {
      recordID: rounds.nBoxRoomUID,
      roomid: roomNumber(),
      name: players.map((player, i) => player?.nickname || `玩家id:${numid[i]}`),
      numid,
      areaid: players.map(player => player?.areaid ?? USUAL_AREA),
      basescore: TableData.getBase(),
    },
    knownBy: 'recordID',
    games: rounds.boxRecord,
    maxRound: rounds.nMaxRound,
    isLast: rounds.nCurRound === rounds.nMaxRound,
    file,
  });
}

/** Keeps the replay of the hand that has just ended on the device. */
export function keepReplay(file: Replay): void {
  if (isBoxMode()) saveTempBoxRoomRecordData(file);
  else saveRecordToLocal(file);
}

/** The room's last round is over. Where it comes earlier than planned, or the player has missed its end, no replay follows. */
export function keepClosedRoom(): void {
  const { boxRecordList } = TableData;
  const { nMaxRound = 0 } = TableData.getGameConfig();
  const awaitsReplay = TableData.isSettled() && boxRecordList?.nCurRound === nMaxRound;
  if (boxRecordList && !awaitsReplay) saveTempBoxRoomRecordData();
}
