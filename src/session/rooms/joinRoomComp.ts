import { GlobalData } from '#framework/config/globalData';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { onePerName } from '#framework/util/onePerName';
import { saveLocalDataByNumid } from '#framework/util/playerRecords';
import { clone } from '#framework/util/values';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { UserData } from '../userData';
import { Join4RoomComp } from './join4RoomComp';
import { Join220RoomComp } from './join220RoomComp';
import { JoinBoxRoomComp } from './joinBoxRoomComp';
import type { JoinRecord } from './joinRecord';
import { RoomModeType } from './roomCodes';
import { RoomData } from './roomData';
import type { RoomJoin } from './roomJoin';

/** The way into a room, by its mode. */
const joins: Record<number, (() => RoomJoin) | undefined> = {
  [RoomModeType.RM_ROOM_SIMPLE]: Join4RoomComp.new,
  [RoomModeType.RM_ROOM_LINEUP]: Join220RoomComp.new,
  [RoomModeType.RM_ROOM_BOX]: JoinBoxRoomComp.new,
};

/** Starts the join that a room's mode asks for, and leaves tables and rooms. */
export class JoinRoomComp {
  static readonly new = onePerName(JoinRoomComp);

  reqJoinRoom(record: JoinRecord): void {
    this.forgetStartWait();
    this.setJoinRoomData(record);
    const join = joins[record.mode]?.();
    if (!join) {
      RoomData.setIsJoinRoomIng(false);
      return;
    }
    join.init();
    join.reqJoinRoom(record);
  }

  /** An earlier join may still wait for its game to start; it must not start in the next one's place. */
  forgetStartWait(): void {
    Join220RoomComp.new().clearStartGameTimer();
  }

  setJoinRoomData(record: JoinRecord): void {
    const { roomid, hardware_flag = 0, channel_id = 0, appid } = record;
    RoomData.setLocalLastRoomInfo(UserData.numid, {
      gameId: RoomData.getCurGameId(),
      roomId: roomid,
      vrLv: hardware_flag,
    });
    RoomData.setJoinRoomData(clone(record));
    RoomData.setChannelId(channel_id);
    GlobalData.setTempAppId(appid);
    // The device id is what a guest logs in with; it has no place in the open records.
    const { identify: _, ...kept } = record;
    saveLocalDataByNumid(UserData.numid, 'LastJoinRoomData', kept);
  }

  leaveRoom(): void {
    connect.send(new GameProtocol.ReqLeaveRoom());
  }

  /** `type` is one of `ReqPlayerLeave.TYPE`. */
  leaveTable(type: number): void {
    const isShell = pcFrame.PLATFORM === Platform.CEF;
    connect.send(new (isShell ? HallRelayProtocol : GameProtocol).ReqPlayerLeave({ type }));
  }

  reqPlayerSet(rule: string, password: string, mask?: number): void {
    JoinBoxRoomComp.new().reqPlayerSet(rule, password, mask);
  }
}
