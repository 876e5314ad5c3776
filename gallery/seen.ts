import {
  Mask,
  type Node,
  ownBox,
  PictureLabel,
  type Rect,
  Sprite,
  TextView,
  toScene,
  worldBox,
} from '#engine';
import { Tappable } from '#engine/widgets/tappable';

/** Something on the screen, with the part of its box that no mask cuts off. */
export interface Seen {
  kind: 'text' | 'plate' | 'picture' | 'button';
  node: Node;
  box: Rect;
  /** Only a text has these. */
  text: string;
  /** The size in which its smallest letters are drawn, and infinite where nobody has to read them. */
  letters: number;
}

/** What is nearly gone, out of 255, is not seen. */
const FAINT = 26;

/** A sum for its place or size has gone wrong. */
export const isLost = ({ x, y, width, height }: Rect): boolean => Number.isNaN(x + y + width + height);

export function common(a: Rect, b: Rect): Rect {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  return { x, y, width, height: Math.min(a.y + a.height, b.y + b.height) - y };
}

/** Everything that is seen at and below a node, in the order of drawing. */
export function seenIn(node: Node, window?: Rect): Seen[] {
  if (!node.activeInHierarchy || node.opacity < FAINT) return [];
  const cut = (box: Rect) => (window ? common(window, box) : box);
  const own = partsOf(node)
    .map(part => ({ ...part, box: cut(part.box) }))
    .filter(({ box }) => isLost(box) || (box.width > 0 && box.height > 0));
  const inner = node.getComponent(Mask)?.enabled ? cut(worldBox(node)) : window;
  return [...own, ...node.children.flatMap(child => seenIn(child, inner))];
}

function partsOf(node: Node): Seen[] {
  const parts: Seen[] = [];
  const add = (kind: Seen['kind'], box = worldBox(node), text = '', letters = 0) =>
    parts.push({ kind, node, box, text, letters });
  const isButton = node.components.some(c => c instanceof Tappable);
  const sprite = node.getComponent(Sprite);
  const label = node.getComponent(TextView);
  if (isButton) add('button');
  if (sprite?.enabled && (sprite.frame || sprite.isPlain))
    add(sprite.frame?.slice?.left || isButton ? 'plate' : 'picture');
  if (label?.enabled && label.text.trim()) add('text', lettersOf(label), label.text, smallestIn(label));
  const digits = node.getComponent(PictureLabel)?.text;
  if (digits) add('text', worldBox(node), digits, node.height * scaleOf(node));
  return parts;
}

/** The box of the letters themselves, without the air that a line has above and below them. */
function lettersOf({ node, block, align }: TextView): Rect {
  const box = ownBox(node);
  const height = block.height - block.lineHeight * 0.3;
  const x = box.x + (box.width - block.width) * { left: 0, center: 0.5, right: 1 }[align];
  const y = box.y + (box.height - height) / 2;
  const [a, b] = [toScene(node, { x, y }), toScene(node, { x: x + block.width, y: y + height })];
  return {
    x: Math.min(a.x, b.x),
    y: Math.min(a.y, b.y),
    width: Math.abs(a.x - b.x),
    height: Math.abs(a.y - b.y),
  };
}

/** Signs such as a password's dots are no letters. */
function smallestIn({ node, block, ornament }: TextView): number {
  const runs = ornament ? [] : block.lines.flatMap(line => line.runs);
  const sizes = runs.filter(run => /[\p{L}\p{N}]/u.test(run.text)).map(run => run.style.size);
  return Math.min(...sizes) * scaleOf(node);
}

const scaleOf = (node: Node): number => Math.abs(node.scaleY) * (node.parent ? scaleOf(node.parent) : 1);
