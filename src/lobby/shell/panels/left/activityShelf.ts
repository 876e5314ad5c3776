import { component, Layout, type Node } from '#engine';
import { placeCorner } from '#engine/widgets/placing';
import type { Entry } from '#lobby/base/entries/entry';
import { leftEntries } from '../entries';

const COLUMN = 4;
/** From one sign to the one below it, which keeps away from a time that stands between them. */
const STEP = { plain: 126, timed: 140 };
/** What an entry without a time leaves free at its lower edge. */
const ROOM_FOR_TIME = 25;

const times = new Map(leftEntries.map(({ name, time }: Entry) => [name, time]));

function tellsTime(entry: Node): boolean {
  const time = times.get(entry.name);
  return !!time && !!entry.find(time)?.active;
}

/** Puts a few activities below each other, and more of them into two columns. */
@component('ActivityShelf')
export class ActivityShelf extends Layout {
  override onLoad(): void {
    super.onLoad();
    for (const entry of this.node.children) entry.on('child-changed', this.onSettingChanged, this);
  }

  override settle(): void {
    const { node, spacingX, paddingLeft, paddingTop, paddingBottom } = this;
    const shown = node.children.filter(entry => entry.active);
    const columns = shown.length > COLUMN ? 2 : 1;
    const places: [entry: Node, left: number, top: number][] = [];
    let [width, height, top] = [0, 0, paddingTop];
    for (let first = 0; first < shown.length; first += columns) {
      const row = shown.slice(first, first + columns);
      for (const [i, entry] of row.entries()) {
        const left = paddingLeft + i * (entry.width + spacingX);
        places.push([entry, left, top]);
        width = Math.max(width, left + entry.width + this.paddingRight);
        const end = top + entry.height + paddingBottom;
        height = Math.max(height, tellsTime(entry) ? end : end - ROOM_FOR_TIME);
      }
      top += row.some(tellsTime) ? STEP.timed : STEP.plain;
    }
    node.setSize(width, height);
    for (const [entry, left, top] of places) placeCorner(entry, left, top);
  }
}
