import { component, Frame, fields, Label, Node, Sprite } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import type { RoomItem as Room } from '#session/rooms/roomTable';
import { hasOnlineMatch } from './matchOffers';
import { baseText, entryText, shownPlayers } from './rooms';
import { type PlayerCount, RoomTile, write } from './roomTile';

/** The look of the way to another game, behind the three for rooms. */
const JUMP = 3;

/** Which look a room has, by its `row`. */
const lookOf = (row?: number): number => (row === 1 ? 0 : row === 3 ? 2 : 1);

/** The collection edition's tile. It has a panel with labels of its own for each of its looks. */
@activeUIEmit(true)
@component('RoomItem')
export class RoomItem extends fields(RoomTile, {
  panel: [Node],
  title: [Label],
  score: [Label],
  tag: [Node],
  tagText: [Label],
  count: [Label],
  limit: [Label],
  cup: [Node],
  /** Behind the tag of an ordinary room, and of one that counts for a contest. */
  spriteFrameTagBg: [Frame],
}) {
  protected showRoom(room: Room): void {
    const look = room.jump && lookOf(room.row) === 1 ? JUMP : lookOf(room.row);
    for (const [i, panel] of this.panel.entries()) panel.active = i === look;
    if (look === JUMP) return;
    const isContest = !!room.flag;
    this.title[look].text = room.name;
    write(this.score[look], baseText(room));
    write(this.limit[look], entryText(room) && `金${entryText(room)}`);
    write(this.count[look], '');
    this.cup[look].active = isContest;
    this.tag[look].getComponent(Sprite)!.frame = this.spriteFrameTagBg[isContest ? 1 : 0];
    this.showTag(look, room.tag);
  }

  updatePeopleNum({ count, randCount, row }: PlayerCount): void {
    write(this.count[lookOf(row)], `人${shownPlayers(count, randCount)}`);
  }

  private showTag(look: number, tag: unknown): void {
    const text = typeof tag === 'string' ? tag : '';
    const isOff = look === 0 && text === '线上赛' && !hasOnlineMatch();
    this.tag[look].active = text !== '' && !isOff;
    this.tagText[look].fontSize = text.length > 3 ? 22 : 29;
    this.tagText[look].text = text;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    roomItem: RoomItem;
  }
}
