import { BlockInput, getScene, type Node, type Point, visible, worldBox } from '#engine';
import { hitTest, touchEvents } from '#engine/input/hitTest';
import { Tappable } from '#engine/widgets/tappable';
import { pfbm } from '#framework/ui/pfbm';
import type { Random } from '../../practice/gateway/random';

/** A place where a finger would be taken. */
export interface Target extends Point {
  node: Node;
  /** The same each time that it is met: its scene, its UI, and the last nodes on the way to it. */
  name: string;
}

export interface Sight {
  targets: Target[];
  /** The UIs that are shown. */
  uis: string[];
}

const NAMED_NODES = 3;

export function look(random: Random): Sight {
  const scene = getScene();
  const sight: Sight = { targets: [], uis: [] };
  if (!scene) return sight;
  const roots = new Map([...pfbm.pfbMap].map(([key, node]) => [node, uiName(key, node)]));

  const visit = (node: Node, ui: string, way: string[]): void => {
    if (!node.active) return;
    const key = roots.get(node);
    if (key) sight.uis.push(key);
    const place = answersTouches(node) && placeOn(node, scene, random);
    const name = () => `${scene.name} ${key ?? ui}: ${way.slice(-NAMED_NODES).join('/')}`;
    if (place) sight.targets.push({ ...place, node, name: name() });
    const seen = new Map<string, number>();
    for (const child of node.children) {
      const twins = seen.get(child.name) ?? 0;
      seen.set(child.name, twins + 1);
      visit(child, key ?? ui, [...(key ? [] : way), twins ? `${child.name}#${twins}` : child.name]);
    }
  };
  visit(scene, '', []);
  return sight;
}

/** A key can have a suffix. */
const uiName = (key: string, { tags }: Node): string => tags._path?.split('/').at(-1) ?? key;

function answersTouches(node: Node): boolean {
  if (!touchEvents.some(event => node.listensTo(event))) return false;
  if (node.getComponent(BlockInput) && !node.listensTo('touch-end')) return false;
  return node.getComponent(Tappable)?.interactable !== false;
}

/** Anywhere on it, or else in its middle; nowhere when something else lies on top. */
function placeOn(node: Node, scene: Node, random: Random): Point | undefined {
  const { x, y, width, height } = worldBox(node);
  const at = (right: number, up: number): Point => ({ x: x + right * width, y: y + up * height });
  return [at(random(), random()), at(0.5, 0.5)].find(
    place => isOnScreen(place) && hitTest(scene, place) === node,
  );
}

const isOnScreen = ({ x, y }: Point): boolean =>
  Math.abs(x) < visible.width / 2 && Math.abs(y) < visible.height / 2;
