/*
 * Turns the plain text of the online-count service into counts per room server and leaves them in
 * `RoomData`. One request goes out per game id and the caller gets nothing back; the numbers are
 * read from `RoomData` later.
 */
import { deployment } from '#framework/config/deployment';
import * as read from '#framework/format/read';
import { Net } from '#framework/http/net';
import { onePerName } from '#framework/util/onePerName';
import { type PlayerCounts, RoomData } from './roomData';
import { type Id, numberOf } from './roomTable';

/** Fetches how many players are online on a game's room servers. */
export class ReqPlayerCntComp {
  static readonly new = onePerName(ReqPlayerCntComp);

  reqAllRoomPlayerCnt(): void {
    const games = Object.values(RoomData.getRoomInfo().info ?? {});
    for (const id of new Set(games.map(({ gameid }) => numberOf(gameid)))) this.getRoomPeopleNum(id);
  }

  getRoomPeopleNum(gameId: Id): void {
    if (!deployment.onlineCounts) return;
    const url = `${deployment.onlineCounts}/gettq_online.php?gameid=${numberOf(gameId)}`;
    const take = (error: unknown, answer: unknown) => {
      // A failed request leaves the game's earlier counts standing; an answer replaces them as a
      // whole.
      if (!error) RoomData.setPlayerCntData(gameId, this.parseData(read.text(answer)));
    };
    Net.ajax.get(url, null, take, { isRawData: true });
  }

  /** "x:4064:12:4065:30R_…": server 4064 has 12 players, 4065 has 30. */
  parseData(text: string): PlayerCounts {
    const [, ...pieces] = text.split('R_', 1)[0].split(':');
    const counts: PlayerCounts = {};
    // An id with no count after it is dropped: "x:4064:12:4065" gives 4064 alone.
    for (let i = 0; i + 1 < pieces.length; i += 2) counts[pieces[i]] = pieces[i + 1];
    return counts;
  }
}
