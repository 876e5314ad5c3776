/*
 * `updateData` decides whether the card face is still to be had and keeps its id in `wanted`. The
 * button is shown, and acts, only while that id is set.
 */
import { Button, component, fields, frameAt, Label, Sprite } from '#engine';
import { Closable } from '#framework/views/closable';
import { PropConfig } from '#lobby/base/props/index';
import { isFree, isOwned, pictureOf } from './holdings';
import { goForCardBack } from './jumps';

/** Shows a card face that the player lacks, and leads to where it is had. It never puts one on. */
@component('MessageBoxBag')
export class MessageBoxBag extends fields(Closable, {
  sprTitle: Sprite,
  sprProp: Sprite,
  desc: Label,
  btnUse: Button,
}) {
  private wanted?: number;

  updateData(propid: number): void {
    const prop = PropConfig.getPropInfo(propid);
    // Set before the early return below, so an unknown id also clears what an earlier call left
    // and hides the button.
    this.wanted = prop && !isOwned(prop) && !isFree(prop) ? propid : undefined;
    this.btnUse.node.active = !!this.wanted;
    if (!prop) return;
    this.sprProp.frame = frameAt(`hall:${pictureOf(prop)}`);
    this.sprTitle.frame = frameAt(`hall:${prop.picTitle}`);
    this.desc.text = prop.desc ?? '';
    this.btnUse.node.getComponentInChildren(Label)!.text = prop.attr ?? '';
  }

  onBtnUse(): void {
    if (!this.wanted) return;
    goForCardBack(this.wanted);
    // Cleared before closing, so that a second tap finds nothing to do.
    this.wanted = undefined;
    this.close();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    messageBoxBag: MessageBoxBag;
  }
}
