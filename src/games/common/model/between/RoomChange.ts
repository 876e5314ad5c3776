import { analyticsController } from '#framework/analytics/analyticsController';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { showWaiting } from '#framework/ui/waiting';
import { UIEmit } from '#framework/uibus/uiEmit';
import type { RoomItem } from '#session/rooms/roomTable';
import { Timers } from '../Timers';
import { GAME_THINKDATA_ANALYTICS_CONFIG } from '../tableClicks';
import { currentRoom } from './rooms';
import type { Side } from './side';

/** Seconds in which the old table lets the player go, and after which a change that has led nowhere has failed. */
const JOIN_AFTER = 0.5;
const GIVE_UP_AFTER = 15;

export const MOVE = { begun: 0, declined: 2 } as const;

export function trackUpRoom(side: Side, target: RoomItem, kind: number): void {
  const here = currentRoom(side);
  analyticsController.trackThinkDataInfo(GAME_THINKDATA_ANALYTICS_CONFIG.GAME_UP_DOWN, {
    game_id: target.gameId ?? side.playerGameId(),
    room_id: side.roomId(),
    room_lv: here?.vrRoomLv,
    room_name: here?.name,
    room_up: kind,
    up_room_id: target.roomId[0],
    up_room_lv: target.vrRoomLv,
    up_room_name: target.name,
  });
}

/** Takes the player from his table to another room. There the scene is loaded anew: only `GlobalData` carries over. */
export class RoomChange {
  isUnderWay = false;
  private readonly timers = new Timers();

  constructor(private readonly side: Side) {}

  begin(room: RoomItem): void {
    const { side, timers } = this;
    this.isUnderWay = true;
    GlobalData.lastRoomData = currentRoom(side) ?? null;
    Hall.roomController.setIsChangeRoom(true);
    if (GlobalData.downUpFlag) {
      Hall.bankruptController.clearData();
      Hall.bankruptController.clearDataAll();
    }
    showWaiting('加载中...');
    timers.after(JOIN_AFTER, () => this.join(room));
    timers.after(GIVE_UP_AFTER, () => {
      this.isUnderWay = false;
      GlobalData.downUpFlag = 0;
    });
    side.onRoomChange?.();
    UIEmit.emit('exitGame', 'btnExit');
  }

  close(): void {
    this.timers.cancel();
  }

  private join(room: RoomItem): void {
    const { roomId, appId, vrRoomLv } = room;
    const gameId = this.side.playerGameId();
    trackUpRoom(this.side, room, MOVE.begun);
    Hall.roomController.joinChangeRoom(
      roomId[0],
      appId[0],
      GlobalData.channelid,
      false,
      '',
      vrRoomLv,
      gameId,
    );
  }
}
