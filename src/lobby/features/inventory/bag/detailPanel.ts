/*
 * Draws the chosen thing from two sources: the thing gives the picture and the state, the detail
 * gives the texts and the button. One button serves every tab, so its handler, data and label are
 * set again whenever a detail brings one.
 */
import { Button, Component, component, fields, frameAt, Label, Node, Sprite } from '#engine';
import { isMan } from '#lobby/base/identity/index';
import { PropConfig } from '#lobby/base/props/index';
import type { Detail } from './details';
import { ThingPicture } from './thingPicture';
import type { Thing } from './things';

/** The chosen thing, large, with what can be done with it. */
@component('BagDetailPanel')
export class BagDetailPanel extends fields(Component, {
  face: Sprite,
  picture: ThingPicture,
  detailName: Label,
  holding: Label,
  desc: Label,
  hint: Label,
  btnAct: Button,
  inUse: Node,
}) {
  show({ isInUse, picture, prop }: Thing, { button, desc, hint, holding, name }: Detail): void {
    this.picture.show(prop, picture);
    // Only a head frame without a `picTitle` is shown with a face. `isMan()` turned into a number
    // picks it: true gives the path ending in 1.
    this.face.node.active = prop.type === PropConfig.headKuangType && !prop.picTitle;
    this.face.frame = frameAt(`hall:res/texture/public/Head/main_img_face_${Number(isMan())}`);
    this.detailName.text = name;
    this.holding.text = holding ?? '';
    this.desc.text = desc;
    this.hint.text = hint ?? '';
    // A worn thing that still has a button, such as a frame that can be taken off, shows the
    // button instead of the mark.
    this.inUse.active = !!isInUse && !button;
    this.btnAct.node.active = !!button;
    if (!button) return;
    Object.assign(this.btnAct, { on: button.act, data: prop.id });
    this.btnAct.node.getComponentInChildren(Label)!.text = button.text;
  }
}
