import { fields, Label } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { isAlreadyEnterRoomList } from '#framework/bundles/sceneMemory';
import { ChargeSourceUtil } from '#framework/config/chargeSource';
import { pfbm } from '#framework/ui/pfbm';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { chooseRoom, quickStartText } from '#lobby/features/rooms/index';
import { UpdateManager } from '#platform/update/index';
import { misfitOf } from '#session/rooms/limits';
import { NoRoom } from '#session/rooms/recommend';
import type { Id, RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { LobbyPanel } from '../lobbyPanel';

/** The shortest way to a table, which every screen of the lobby can take through the UI bus. */
export abstract class QuickStart extends fields(LobbyPanel, { quickStartGameLabel: Label }) {
  /** The gold for which the text was written. */
  private oldSr = -1;

  onQuickStartGameBtn(): void {
    playClick();
    this.quickStartGame();
  }

  /** Without a game it is the one played last; without a level the room that suits the player's gold. */
  quickStartGame(gameId?: number, level?: Id, roomId?: Id): void {
    const room = chooseRoom(gameId, level, roomId);
    const hasRoom = typeof room === 'object';
    const roomGame = hasRoom ? (room.gameId ?? 0) : 0;
    HallData.setEnterGameId(roomGame, this.isCollection);
    ChargeSourceUtil.setProductSourceByGameid(roomGame);
    if (hasRoom) this.enterRoom(room, roomGame);
    else if (room === NoRoom.tooPoor) this.offerGold();
    else if (room === NoRoom.tooRich) refuseRich();
    else {
      showMessage('未找到合适的房间！');
      reportQuickStart();
    }
  }

  private enterRoom(room: RoomItem, gameid: number): void {
    const misfit = misfitOf(room, Number(UserData.sr));
    if (misfit === 'tooPoor') return this.offerGold(room.vrRoomLv, room.minscore);
    if (misfit === 'tooRich') return refuseRich();
    const join = () => this.emit('hall', 'checkJoinRoom', room, true);
    const isReady = pfbm.isShow('roomList') || isAlreadyEnterRoomList(gameid);
    if (isReady && !UpdateManager.getInstance().isUpdating()) return join();
    lobbyToolUtil.jumpOtherLayer({ gameid, callAfterSuccess: join });
    reportQuickStart();
  }

  /** Without a room he has too little for every one. */
  protected offerGold(level?: number, least?: number): void {
    this.emit('hall', 'enterRoomMinscore', level, least);
  }

  updateQuickStartTxt(): void {
    this.quickStartGameLabel.text = quickStartText();
  }

  onUpdateSR(): void {
    const gold = Number(UserData.sr) || 0;
    if (gold === (this.oldSr || -1)) return;
    this.oldSr = gold;
    this.updateQuickStartTxt();
  }
}

const refuseRich = (): void => showMessage('您太富有了，请选择其他房间！');

const reportQuickStart = (): void => reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_GAME_QUICK, '点击快速开始');
