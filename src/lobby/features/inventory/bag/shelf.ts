import { Button, Component, component, fields, Label, Layout, Node } from '#engine';
import { showRows } from '#lobby/base/screens/rows';
import { isFree } from './holdings';
import { ThingPicture } from './thingPicture';
import type { Thing } from './things';

/** One place on a shelf. A tap hands the prop's id to the bag. */
@component('BagTile')
export class BagTile extends fields(Component, {
  thing: Button,
  picture: ThingPicture,
  thingName: Label,
  select: Node,
  use: Node,
  suo: Node,
  redPoint: Node,
  countPlate: Node,
  count: Label,
  note: Label,
  line: Node,
  btn: Button,
}) {
  /** Without a thing the place is empty. */
  show(thing: Thing | undefined, isChosen: boolean): void {
    this.thing.node.active = !!thing;
    if (!thing) return;
    const { action, count, isInUse, isLocked, isNew, isSpent, note, picture, prop } = thing;
    this.thing.node.name = `prop${prop.id}`;
    this.thing.data = this.btn.data = prop.id;
    this.thing.interactable = !isSpent;
    this.picture.show(prop, picture);
    this.thingName.text = prop.name;
    this.select.active = isChosen;
    this.use.active = !!isInUse;
    this.suo.active = !!isLocked;
    this.redPoint.active = isNew;
    this.countPlate.active = count !== undefined;
    this.count.text = String(count ?? '');
    this.note.text = note ?? '';
    // The VIP level that a background on trial would take is struck out.
    this.line.active = isFree(prop) && !!prop.vip;
    this.btn.node.active = !!action;
    this.btn.node.getComponentInChildren(Label)!.text = action ?? '';
  }
}

/** The tiles of one tab. */
@component('BagShelf')
export class BagShelf extends fields(Component, { tiles: Node, tile: Node, templates: Node }) {
  show(things: Thing[], chosen?: number): void {
    // A shelf ends with the way to more, or else is filled up with empty places.
    const add = this.node.find('add');
    const { columns } = this.tiles.getComponent(Layout)!;
    const rows = Math.max(
      Math.floor(this.node.height / this.tile.height),
      Math.ceil(things.length / columns),
    );
    const places = add ? things.length : rows * columns;
    add?.setParent(this.templates);
    for (const [i, node] of showRows(this.tiles, this.tile, places).entries())
      node.getComponent(BagTile)!.show(things[i], things[i]?.prop.id === chosen);
    add?.setParent(this.tiles);
  }
}
