import { GLProtocol } from '../../model/messages/GLProtocol';
import { SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { table } from '../../model/table/table';
import { seatPlayers } from '../table.fixture';

const SCORES = [
  [18, 24, -18, -24],
  [-9, 15, 12, -18],
  [12, -6, -15, 9],
  [3, 24, -12, -15],
];

/** The player's own room of four hands, of which so many have been played. */
export function makePrivate(played: number): void {
  const numid = SEATS.map(seat => TableData.getPlayerByLocalSeat(seat).numid);
  const nMaxRound = SCORES.length;
  const boxRecord = SCORES.slice(0, played).map(score => ({ numid, score: [...score] }));
  Object.assign(table.room.gameConfig, { nBoxMode: 1, nMaxRound, nSwapSeat: 1, strBoxRoomCode: '010127' });
  table.room.boxRecordList = new GLProtocol.msgBoxRecordList({ nCurRound: played, nMaxRound, boxRecord });
  table.room.boxRoomHost = new GLProtocol.msgBoxRoomHost({
    nAreadID: TableData.getSelf().areaid,
    nNumid: numid[0],
  });
}

/** Four players in such a room. Gives its undo. */
export function fillPrivateRoom(played = SCORES.length): () => void {
  const undo = seatPlayers();
  makePrivate(played);
  return undo;
}
