import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { stringToBytes } from '#framework/util/byteTexts';
import { onePerName } from '#framework/util/onePerName';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { RoomEventName, RoomMessageCode, raiseRoomEvent } from './roomCodes';
import { RoomData } from './roomData';
import { GAME_GONE } from './roomJoin';
import { SitDownJoin } from './sitDownJoin';

const { ReqJoinEmptyTable, ReqLeaveRoom, ReqPlayerSet, XYID } = GameProtocol;

/** The setting that a new table's password is. */
const PASSWORD = 2;

/** Joins a private room, where the player sits down at a friend's table or opens one of his own. */
export class JoinBoxRoomComp extends SitDownJoin {
  static readonly new = onePerName(JoinBoxRoomComp);

  protected readonly cannotStart = '无法进入桌子，请稍后再试！';

  protected override handlers() {
    return { ...super.handlers(), [XYID.kRespJoinEmptyTable]: this.onRespJoinEmptyTable };
  }

  /** A private room's server alone knows; when it says that the game can start, it can. */
  override checkIsInTable(): boolean {
    return true;
  }

  reqBoxRoomSitDown(table: number, seat: number, password: string): void {
    this.sitDown({ table_id: table, sit_order: seat, pwd: stringToBytes(password) });
  }

  checkBoxRoomModeSitDown(): void {
    const { friendsType, tableid, tablepwd, rule } = RoomData.getBoxRoomJoinInfo();
    if (friendsType === 'jion') this.reqBoxRoomSitDown(tableid, -1, tablepwd);
    if (friendsType !== 'creater') return;
    this.reqPlayerSet(rule, tablepwd);
    this.reqEmptySeat();
  }

  /** How the player's table is played, and its password. */
  reqPlayerSet(rule: string, password: string, mask = PASSWORD): void {
    const set = { data: { mask, passwd: stringToBytes(password) }, rule: stringToBytes(rule) };
    const isShell = pcFrame.PLATFORM === Platform.CEF;
    connect.send(isShell ? new HallRelayProtocol.ReqPlayerSet(set) : new ReqPlayerSet(set));
  }

  reqEmptySeat(): void {
    connect.send(new ReqJoinEmptyTable());
  }

  onRespJoinEmptyTable({ flag, table_id }: GameProtocol.RespJoinEmptyTable): void {
    if (flag === 0) {
      if (table_id) RoomData.setTableID(table_id);
      return;
    }
    RoomData.setPassword('');
    RoomData.setTableID(0);
    RoomData.setBoxRoomJoinInfo();
    this.end();
    const code = RoomMessageCode.JOIN_ROOM_ERROR_ACT_DOWN_EMPTY;
    raiseRoomEvent(RoomEventName.EVENT_PLAYER_ACTION, { code, data: { flag } });
  }

  /** The server counts no table as 0, the join record as -1. */
  protected noteSeat({ table_order }: GameProtocol.RespPlayerInfo): boolean {
    this._joinRoomInfo.table_order = table_order || -1;
    return table_order > 0;
  }

  protected takeSeat(): void {
    if (!RoomData.getRoomJoinData().is_connect) return this.checkBoxRoomModeSitDown();
    // He has come back, and his table is gone.
    this.end();
    this.showMessage(GAME_GONE);
    connect.send(new ReqLeaveRoom());
  }

  /** Nobody learns whether a table exists for which he has no password. */
  protected override reason(text: string): string {
    const isSecret =
      text === '桌子已设置密码,您输入的密码不对' ||
      text === '房主不存在' ||
      text.startsWith('桌子不存在,桌号:');
    return isSecret ? '该房间不存在' : text;
  }
}
