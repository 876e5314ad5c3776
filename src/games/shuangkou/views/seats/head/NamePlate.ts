import { Component, component, fields, Label, Node, Sprite } from '#engine';
import { seatAmount } from '#framework/format/amounts';
import { dealNickName } from '#framework/format/names';
import { seatArt } from '../../tableArt';

/** A player's name and coins. */
@component('NamePlate_42038')
export class NamePlate extends fields(Component, {
  nickName: Label,
  nodeGoldBg: Node,
  gold: Label,
  playTypeIcon: Sprite,
}) {
  showName(name: string): void {
    this.nickName.text = dealNickName(name);
    this.node.active = true;
  }

  showCoins(coins: number): void {
    this.gold.text = seatAmount(coins);
  }

  /** A private room counts points. */
  showScoreIcon(): void {
    this.playTypeIcon.src = seatArt('icon-score');
  }

  /** For a plate of one line, on which the two take turns. */
  turnTo(side: 'name' | 'coins'): void {
    this.nickName.node.active = side === 'name';
    this.nodeGoldBg.active = side === 'coins';
  }

  hide(): void {
    this.node.active = false;
  }
}
