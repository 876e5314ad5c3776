import type { Node } from '../node';
import { stopTweens, tween } from '../tween';
import { Sprite } from './sprite';

const SECONDS = 0.06;
const SMALLER = 0.04;
const DARKER = 0.12;

const looks = new WeakMap<Node, PressLook>();

/** Lets a node look pressed, or go back to how it looked before. */
export function showPressed(node: Node, isPressed: boolean): void {
  let look = looks.get(node);
  if (!look) {
    if (!isPressed) return;
    looks.set(node, (look = new PressLook(node)));
  }
  stopTweens(look);
  tween(look)
    .to(SECONDS, { depth: isPressed ? 1 : 0 })
    .call(() => isPressed || looks.delete(node))
    .start();
}

/** Takes the pressed look off at once, for a node that is hidden while a finger is on it. */
export function dropPressed(node: Node): void {
  const look = looks.get(node);
  if (!look) return;
  stopTweens(look);
  look.depth = 0;
  looks.delete(node);
}

/** A scale or colour that somebody else changes in the meantime stays theirs. */
class PressLook {
  private amount = 0;
  private readonly sprite: Sprite | null;
  private readonly rest: { x: number; y: number; color: string };
  private now: { x: number; y: number; color: string };

  constructor(private node: Node) {
    this.sprite = node.getComponentInChildren(Sprite);
    this.rest = { x: node.scaleX, y: node.scaleY, color: this.sprite?.color ?? '' };
    this.now = this.rest;
  }

  get isValid(): boolean {
    return this.node.isValid;
  }

  get depth(): number {
    return this.amount;
  }
  set depth(depth: number) {
    const { node, sprite, rest, now } = this;
    this.amount = depth;
    const size = 1 - SMALLER * depth;
    this.now = { x: rest.x * size, y: rest.y * size, color: shade(rest.color, 1 - DARKER * depth) };
    if (node.scaleX === now.x) node.scaleX = this.now.x;
    if (node.scaleY === now.y) node.scaleY = this.now.y;
    if (sprite?.color === now.color) sprite.color = this.now.color;
  }
}

/** Takes light from a colour of the form "#RRGGBB"; any other stays as it is. */
function shade(color: string, light: number): string {
  if (light === 1 || color.length !== 7) return color;
  const part = (hex: string) =>
    Math.round(Number.parseInt(hex, 16) * light)
      .toString(16)
      .padStart(2, '0');
  return color.replace(/[\da-f]{2}/gi, part);
}
