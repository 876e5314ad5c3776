import { fields, type Label, Node } from '#engine';
import { HallData } from '#lobby/base/data/hallData';
import type { RoomItem } from '#session/rooms/roomTable';
import { RoomGate } from './roomGate';
import { isSameRoom } from './rooms';

export interface PlayerCount {
  /** The room's `row`. */
  row?: number;
  /** Players on its first server, as the service writes them. */
  count?: number | string;
  /** So many more are shown at least, and so many at the most. */
  randCount?: number[];
}

/** One room among those of a game. Editions draw it in their own way. */
export abstract class RoomTile extends fields(RoomGate, {
  /** Marks the room that suits the player's gold. */
  selectAniNode: Node,
  /** Tickets can be won in this room. */
  ticketAniNode: Node,
}) {
  /** Shows the room without its players, who are counted later, and without a mark. */
  protected abstract showRoom(room: RoomItem): void;
  abstract updatePeopleNum(players: PlayerCount): void;

  setData(room: RoomItem, index: number): void {
    this.roomData = room;
    this._index = index;
    this.showRoom(room);
    this.ticketAniNode.active = !room.jump && this.getTicketActRoomIsOpen(room.gameId, room.vrRoomLv);
    this.showAniNode(false);
  }

  get isRecommended(): boolean {
    return this.selectAniNode.active;
  }

  showAniNode(isShown: boolean): void {
    this.selectAniNode.active = isShown;
  }

  /** Marks the room if it is the recommended one, and answers whether it is. A number stands for no room. */
  updateRecommend(recommended: RoomItem | number): boolean {
    const { roomData } = this;
    const isIt = !!roomData && typeof recommended === 'object' && isSameRoom(recommended, roomData);
    this.showAniNode(isIt);
    return isIt;
  }

  getTicketActRoomIsOpen(gameId: number | string = 0, level = 0): boolean {
    const { GameConfig, LobbyConfig } = HallData.getTicketActConfig();
    const isInList = LobbyConfig?.gamelist?.some(id => Number(id) === Number(gameId));
    return HallData.getTicketActIsOpen() && !!isInList && GameConfig?.[gameId]?.lvl?.[level]?.en === 1;
  }
}

/** What a label has nothing to say about goes with the signs around it. */
export function write(label: Label, text: string): void {
  label.text = text;
  label.node.active = text !== '';
}
