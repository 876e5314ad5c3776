/*
 * Finds a room that suits the player's gold and sends him there, from the quick start button or
 * from a quickStartGame event such as a game tile emits. The label under the button shows the
 * room's game and stake, and is written again when the gold changes. The panel joins no room
 * itself: it emits checkJoinRoom or enterRoomMinscore to 'hall', or shows a message.
 */
import { component, fields, Label } from '#engine';
import { ChargeSourceUtil } from '#framework/config/chargeSource';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { RoomData } from '#session/rooms/index';
import { NoRoom } from '#session/rooms/recommend';
import { UserData } from '#session/userData';
import { showMessage } from '../boxes/openBoxes';
import { playClick } from '../data/soundConfig';
import { showWaiting } from '../scene/notices';
import { lobbyToolUtil } from '../tools/lobbyToolUtil';
import { LobbyPanel } from './lobbyPanel';

const TOO_RICH = '您太富有了，请选择其他房间！';

/** The room that suits the player's gold, or why there is none. */
const roomFor = (gameId: number) => RoomData.getRecommendRoomInfo(UserData.numid, UserData.sr, gameId);

/** The entries to the features, and the shortest way to a table. */
@activeUIEmit
@component('HallBottom')
export class HallBottom extends fields(LobbyPanel, { quickStartGameLabel: Label }) {
  start(): void {
    this.updateQuickStartTxt();
  }

  onListens(event: string, gameId?: number): void {
    if (event === 'quickStartGame') this.quickStartGame(gameId);
    if (event === 'onUpdateSR' || event === 'updateQuickStartTxt') this.updateQuickStartTxt();
  }

  onQuickStartGameBtn(): void {
    playClick();
    this.quickStartGame();
  }

  /** Without a game it is the one played last. */
  quickStartGame(gameId?: number): void {
    const room = roomFor(lobbyToolUtil.getQuickStartGameid(gameId));
    const gold = Number(UserData.sr);
    // The recommendation is either a room or a code for why there is none. The two codes with
    // their own answer must be tested before the general check for numbers, which would swallow
    // them.
    if (room === NoRoom.tooRich) return showMessage(TOO_RICH);
    if (room === NoRoom.tooPoor) return void this.emit('hall', 'enterRoomMinscore');
    if (!room || typeof room === 'number') return showMessage('未找到合适的房间！');
    ChargeSourceUtil.setProductSourceByGameid(room.gameId ?? 0);
    // The room's limits are checked again against the gold: with 800 and a minscore of 1000, the
    // hall is told the room's level and the 1000.
    if (room.minscore > gold)
      return void this.emit('hall', 'enterRoomMinscore', room.vrRoomLv, room.minscore);
    // A maxscore of -1 means no upper limit. Otherwise the limit itself is already too much: 5000
    // gold does not enter a room with maxscore 5000.
    if (room.maxscore !== -1 && room.maxscore <= gold) return showMessage(TOO_RICH);
    showWaiting('加载中~');
    this.emit('hall', 'checkJoinRoom', room, true);
  }

  private updateQuickStartTxt(): void {
    const gameId = lobbyToolUtil.getQuickStartGameid();
    const suitable = roomFor(gameId);
    // A code instead of a room falls back to getMinRoomInfo(), so the label can name a room that
    // the player's gold does not suit.
    const room = typeof suitable === 'object' ? suitable : RoomData.getMinRoomInfo(gameId);
    this.quickStartGameLabel.text = room ? `${RoomData.getGameName(gameId)} 底分:${room.base}` : '';
  }
}

/**
 * Registers the same behaviour under a second component name.
 */
@activeUIEmit
@component('HallBottom_DVSK')
export class HallBottom_DVSK extends HallBottom {}
