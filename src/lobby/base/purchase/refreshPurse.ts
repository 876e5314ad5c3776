import { later } from '#engine';
import { connect } from '#net/connection/Connect';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { insist } from '#session/links/insist';
import { RoomManager } from '#session/rooms/roomManager';
import { playerGameDataController } from '../identity/playerGameDataController';
import { lobbyPropController } from '../props/lobbyPropController';

const { kRespNewPlayerGameData, kRespNewPlayerPropsData } = ToolProtocol.XYID;

/** Asks anew for gold, diamonds and props, wherever they are shown. `fresh` comes when the lobby has them. */
export function refreshPurse(fresh?: () => void): void {
  if (!fresh) return ask();
  insist({
    ask(heard) {
      whenAnswered(heard);
      ask();
    },
    answer: fresh,
    patience: Infinity,
  });
}

function ask(): void {
  lobbyPropController.reqNewProp();
  playerGameDataController.reqNewGameInfo();
  // A table shows what its room knows of.
  const rooms = RoomManager.getInstance();
  rooms.reqSR();
  rooms.reqProp();
}

function whenAnswered(then: () => void): void {
  const replies = [kRespNewPlayerPropsData, kRespNewPlayerGameData];
  let missing = replies.length;
  // The controllers hear the same replies, and are to have them first.
  const take = () => --missing || later(then);
  for (const reply of replies) connect.once(Processid.tool, reply, null, take);
}
