import { component } from '../component';
import { engineEvents } from '../engineEvents';
import { ownBox } from '../geometry';
import type { Node } from '../node';
import type { Rect } from '../placed';
import { safeArea, visible } from '../screen';
import { withSettings } from './setting';

type Margin = number | null;

const enabled = new Set<Edges>();

/** Puts every node with `Edges` back to its place, those further up first. */
export function realignAll(): void {
  for (const edges of enabled) edges.realign();
}

engineEvents.on('resize', realignAll);

const defaults = {
  left: null as Margin,
  right: null as Margin,
  top: null as Margin,
  bottom: null as Margin,
  /** Distance from the parent's middle, to the right and upwards. */
  horizontalCenter: null as Margin,
  verticalCenter: null as Margin,
  /** For a node whose parent fills the screen: counts from the part that no notch covers. */
  keepSafe: false,
};

/**
 * Keeps the node at these distances from its parent's edges or middle, whatever size the two take. Between two opposite
 * margins the node stretches; null leaves a side alone.
 */
@component('Edges')
export class Edges extends withSettings(defaults) {
  /** The parent whose size is being watched. */
  private watched: Node | null = null;
  private isAligning = false;

  override onLoad(): void {
    this.watched = null;
    this.node.on('size-changed', this.realign, this);
    // What loads below this node finds it in its final size.
    this.realign();
  }

  override onEnable(): void {
    enabled.add(this);
    this.realign();
  }

  override onDisable(): void {
    enabled.delete(this);
    this.watch(null);
  }

  onSettingChanged(): void {
    this.realign();
  }

  realign(): void {
    const { node, left, right, top, bottom } = this;
    const { parent } = node;
    if (!parent || !this.enabled || this.isAligning) return;
    if (enabled.has(this)) this.watch(parent);
    this.isAligning = true;
    const room = this.keepSafe ? safeBox(parent) : ownBox(parent);
    if (left !== null && right !== null) node.width = room.width - left - right;
    if (top !== null && bottom !== null) node.height = room.height - top - bottom;
    const x = along(room.width, node.width, node.anchorX, left, right, this.horizontalCenter);
    const y = along(room.height, node.height, node.anchorY, bottom, top, this.verticalCenter);
    if (x !== null) node.x = room.x + x;
    if (y !== null) node.y = room.y + y;
    this.isAligning = false;
  }

  private watch(parent: Node | null): void {
    if (parent === this.watched) return;
    this.watched?.off('size-changed', this.realign, this);
    this.watched = parent;
    parent?.on('size-changed', this.realign, this);
  }
}

/** Where a node's anchor belongs along one axis, counted from the start of the room. */
function along(
  room: number,
  length: number,
  anchor: number,
  start: Margin,
  end: Margin,
  middle: Margin,
): Margin {
  if (start !== null) return start + anchor * length;
  if (end !== null) return room - end - (1 - anchor) * length;
  if (middle !== null) return room / 2 + middle + (anchor - 0.5) * length;
  return null;
}

/** The box of a node that fills the screen, without what notches and gesture bars cover. */
function safeBox(node: Node): Rect {
  const box = ownBox(node);
  const safe = safeArea.get();
  return {
    x: box.x + safe.x,
    y: box.y + safe.y,
    width: box.width - (visible.width - safe.width),
    height: box.height - (visible.height - safe.height),
  };
}
