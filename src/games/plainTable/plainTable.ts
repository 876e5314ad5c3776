/*
 * Runs a table at which nobody plays yet. On start it fills in the title, hides the seats, listens
 * for user messages and then announces the player to the server. Each answer adds a sitter, and
 * the seats are drawn once the player's own entry is among them, since the others are placed
 * relative to it. The two buttons leave the table or swap it for another.
 */
import { Component, component, fields, frameAt, Label, Node, Sprite } from '#engine';
import { SceneName } from '#framework/config/sceneName';
import { StringUtils } from '#framework/format/stringUtils';
import { Hall } from '#framework/hall';
import { showWaiting } from '#framework/ui/waiting';
import { Util } from '#framework/util';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { Processid } from '#net/messages/Processid';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';

const { ReqPlayerConnect, XYID } = GameProtocol;

const OWNER = 'PlainTable';
/** The server needs a moment to let go of one table before it gives another. */
const CHANGE_AFTER = 500;
/** Seconds. */
const CHANGE_PATIENCE = 10;

/** What the server tells of everybody at the table. */
interface Sitter {
  numid: number;
  seat: number;
  nickname: string;
  gold: number;
  headid: number;
}

const LONGEST_NAME = 12;

/** A table whose game is still to come: who sits where, and the ways to another table and out. */
@component('PlainTable')
export class PlainTable extends fields(Component, { roomName: Label, seats: [Node], btnChange: Node }) {
  /**
   * Kept in order of arrival, because others may be reported before the player himself.
   */
  private sitters: Sitter[] = [];

  start(): void {
    const { gameid, hardware_flag = 0, roomid } = RoomData.getRoomJoinData();
    const room = RoomData.getRoomInfoByRoomId(gameid, roomid, hardware_flag);
    this.roomName.text = room ? `${RoomData.getGameName(gameid)}  ${room.name}  底分 ${room.base}` : '';
    const isPrivate = RoomData.isFriendRoom(room);
    this.btnChange.active = !isPrivate;
    // This appends to the title, so it has to come after the title is set.
    if (isPrivate) this.showTableNumber(room?.boxRoomIndex);
    // A seat stays hidden until `show` fills it.
    for (const seat of this.seats) seat.active = false;
    Hall.roomController.backHall(-1, () => void Util.loadScene(SceneName.hall));
    connect.clearByKValue(OWNER);
    // Listening starts before the request goes out, so that no answer is missed. The key is the
    // one that onDestroy clears.
    connect.on(Processid.game, XYID.kRespUserInfo, this, this.onSitter, OWNER);
    const { areaid, numid, sessionId } = UserData;
    const player = { areaid: Number(areaid), numid: Number(numid) };
    connect.send(new ReqPlayerConnect({ ...player, session_id: Uint8Array.from(sessionId ?? []), roomid }));
  }

  onDestroy(): void {
    connect.clearByKValue(OWNER);
  }

  onBtnLeave(): void {
    Hall.roomController.backHall(1, null, true);
  }

  onBtnChange(): void {
    showWaiting('正在换桌', CHANGE_PATIENCE);
    // Read before the table is left: the delayed call works with these values, whatever leaving
    // does to the join data.
    const { gameid, hardware_flag, roomid } = RoomData.getRoomJoinData();
    const { roomController } = Hall;
    roomController.setIsChangeRoom(true);
    roomController.leaveTable();
    setTimeout(() => roomController.startChangeRoom(gameid, roomid, false, hardware_flag), CHANGE_AFTER);
  }

  /** What friends type in to find this private table. A player who has come back to his seat doesn't know it. */
  private showTableNumber(kind?: number): void {
    const { friendsType, tableid, tablepwd } = RoomData.getBoxRoomJoinInfo();
    if (!friendsType) return;
    // Short numbers are padded to three digits, so 7 becomes 007. An empty or zero id falls back
    // to the one RoomData holds.
    const table = String(tableid || RoomData.getTableID()).padStart(3, '0');
    this.roomName.text += `  房间号 0${kind}${table}${tablepwd}`;
  }

  private onSitter({ ext, numid }: GameProtocol.RespUserInfo): void {
    // The numid of the message comes last, so it wins over one in the JSON and is a number for the
    // comparison below.
    this.sitters.push({ ...JSON.parse(new TextDecoder().decode(ext)), numid: Number(numid) });
    const own = this.sitters.find(sitter => sitter.numid === Number(UserData.numid));
    // Nobody can be placed yet; the sitters so far are drawn when the own entry arrives.
    if (!own) return;
    // The player sees himself below.
    for (const sitter of this.sitters) {
      // Adding the count keeps the remainder from going negative: with four seats, own seat 2 and
      // a sitter at 1, (1 - 2 + 4) % 4 gives 3, the left.
      const count = this.seats.length;
      show(sitter, this.seats[(sitter.seat - own.seat + count) % count]);
    }
  }
}

function show({ gold, headid, nickname }: Sitter, seat: Node): void {
  const text = (name: string) => seat.find(name)?.getComponent(Label) as Label;
  seat.active = true;
  text('nickname').text = StringUtils.dealNickName(nickname, LONGEST_NAME);
  text('coins').text = StringUtils.dealBigNum(gold, 2);
  const head = seat.find('head')?.getComponent(Sprite) as Sprite;
  head.frame = frameAt(`hall:${Hall.lobbyHeadController.getUserHeadPath(undefined, headid)}`);
}
