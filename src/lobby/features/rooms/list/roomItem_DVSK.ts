import { component, Frame, fields, Label, Node, Sprite } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { RoomFlag } from '#session/rooms/roomCodes';
import type { RoomItem } from '#session/rooms/roomTable';
import { hasOnlineMatch } from './matchOffers';
import { baseText, entryText, shownPlayers } from './rooms';
import { type PlayerCount, RoomTile, write } from './roomTile';

/** The tile of the edition that runs by default. */
@activeUIEmit(true)
@component('roomItem_DVSK')
export class roomItem_DVSK extends fields(RoomTile, {
  panelSprite: Sprite,
  /** Pictures by level. */
  spriteFrameBg: [Frame],
  /** Those of other games. */
  spriteFrameBgEx: [Frame],
  title: Label,
  score: Label,
  count: Label,
  limit: Label,
  tag: Node,
  tagText: Label,
  cup: Node,
  /** Says that the tile leads to another game. */
  way: Node,
}) {
  protected showRoom(room: RoomItem): void {
    const { spriteFrameBg, spriteFrameBgEx } = this;
    const isDoubling = Number(room.jump) === GameIDList.SKRVD;
    const level = Math.min(Number(room.levele) || 0, spriteFrameBg.length - 1);
    this.panelSprite.frame = isDoubling ? spriteFrameBgEx[0] : spriteFrameBg[level];
    this.title.text = room.name;
    this.way.active = isDoubling;
    write(this.score, isDoubling ? '' : baseText(room));
    write(this.limit, isDoubling ? '' : entryText(room));
    write(this.count, '');
    this.showTag(isDoubling ? '' : room.tag);
    this.cup.active = !isDoubling && room.flag === RoomFlag.audition;
  }

  updatePeopleNum({ count, randCount }: PlayerCount): void {
    write(this.count, randCount ? `${shownPlayers(count, randCount)}人` : '');
  }

  private showTag(tag: unknown): void {
    const text = typeof tag === 'string' ? tag : '';
    this.tagText.text = text;
    this.tag.width = this.tagText.node.width + 36;
    this.tag.active = text !== '' && (text !== '线上赛' || hasOnlineMatch());
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    roomItem_DVSK: roomItem_DVSK;
  }
}
