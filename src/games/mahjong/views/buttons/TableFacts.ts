import { Component, component, fields, Label, Node, RichText } from '#engine';
import { CardMj } from '../tiles/CardMj';

export const roundText = (played: number, total: number): string =>
  `<color=#dddd00>${Math.min(played + 1, total)}</color><color=#ffffff>/${total}</color>`;

/** What everybody at the table may know: the tiles left, the joker, and which game of the room this is. */
@component('TableFacts_42092')
export class TableFacts extends fields(Component, {
  wallPlate: Node,
  leftNum: Label,
  jokerSpr: Node,
  joker_spr: CardMj,
  boxGameInfo: Node,
  boxGameCount: RichText,
}) {
  showWall(count: number): void {
    this.leftNum.text = String(count);
    this.wallPlate.active = count > 0;
  }

  showJoker(tile = 0): void {
    this.jokerSpr.active = tile > 0;
    this.joker_spr.show({ pose: 'lie', tile });
  }
}
