import { getScene } from './director';
import { worldBox } from './geometry';
import { hitTest, touchEvents } from './input/hitTest';
import type { Node } from './node';
import type { Rect } from './placed';
import { visible, windowSize } from './screen';
import { settleWithin } from './settle';
import { BlockInput } from './widgets/blockInput';
import { Button } from './widgets/button';
import { TextView } from './widgets/label';
import { isStray, Tappable } from './widgets/tappable';

/** A look inside for tests and for engineers: `inspector.find('开心收下')` tells where on the page to click. */
export const inspector = {
  scene: (): string => getScene()?.name ?? '',
  root: (): Node | null => getScene(),

  /** All texts that can be seen, in the order of drawing. */
  texts(): string[] {
    const found: string[] = [];
    eachShown(node => void (textOf(node) && found.push(textOf(node))));
    return found;
  },

  /** The box on the page, in its pixels, of the topmost node shown with this name or text. */
  find(nameOrText: string): Rect | null {
    const node = topmost(nameOrText);
    return node ? pageBox(node) : null;
  },

  /** What would answer a tap in the middle of that box, unless it is switched off or lies in the way. */
  taker(nameOrText: string): Node | null {
    const node = topmost(nameOrText);
    if (!node) return null;
    const { x, y, width, height } = worldBox(node);
    const scene = getScene()!;
    const finger = { x: x + width / 2, y: y + height / 2 };
    const taker = hitTest(scene, finger) ?? scene;
    const isBlocked = !!taker.getComponent(BlockInput);
    const belongs = taker === listenerOf(node) || (!isBlocked && taker.isWithin(node.parent ?? node));
    const isOff = taker.getComponent(Button)?.interactable === false;
    const isDeaf = !!taker.getComponent(Tappable) && isStray(finger, taker);
    return belongs && !isOff && !isDeaf ? taker : null;
  },

  /** The boxes of all nodes shown with this name right below one with that name, in the order of drawing. */
  findAll(name: string, parent: string): Rect[] {
    const hits: Node[] = [];
    eachShown(node => void (node.name === name && node.parent?.name === parent && hits.push(node)));
    return hits.map(pageBox);
  },

  /** The nodes that are shown, one a line: name, components, place, size and text. */
  tree(): string {
    const lines: string[] = [];
    eachShown((node, depth) => {
      const kinds = node.components.map(c => c.className).join(' ');
      const place = [node.x, node.y, node.width, node.height].map(Math.round).join(' ');
      lines.push(`${'  '.repeat(depth)}${node.name} <${kinds}> ${place} ${textOf(node)}`.trimEnd());
    });
    return lines.join('\n');
  },
};

function topmost(nameOrText: string): Node | undefined {
  const wanted = nameOrText.replaceAll('\n', '');
  let found: Node | undefined;
  eachShown(node => {
    // Where a text breaks is nothing to look for.
    if (node.name === nameOrText || textOf(node).replaceAll('\n', '') === wanted) found = node;
  });
  return found;
}

/** The node itself or the nearest above it that listens to touches; the scene takes those that nobody wants. */
const listenerOf = (node: Node): Node =>
  !node.parent || touchEvents.some(event => node.listensTo(event)) ? node : listenerOf(node.parent);

function eachShown(visit: (node: Node, depth: number) => void): void {
  const descend = (node: Node, depth: number) => {
    if (!node.activeInHierarchy || node.opacity === 0) return;
    visit(node, depth);
    for (const child of node.children) descend(child, depth + 1);
  };
  const scene = getScene();
  if (!scene) return;
  // What has just appeared would otherwise be told where it stood before its first frame.
  settleWithin(scene);
  descend(scene, 0);
}

const textOf = (node: Node): string =>
  node
    .getComponent(TextView)
    ?.block.lines.map(l => l.runs.map(r => r.text).join(''))
    .join('\n') ?? '';

function pageBox(node: Node): Rect {
  const { x, y, width, height } = worldBox(node);
  const { scale } = visible;
  return {
    x: windowSize.width / 2 + x * scale,
    y: windowSize.height / 2 - (y + height) * scale,
    width: width * scale,
    height: height * scale,
  };
}
