import { Label, type Node, PictureLabel, Skeleton, Sprite, toScene } from '#engine';
import { canvas } from '#engine/testing';

/** A node of the scene, by the names on the way to it. */
export const nodeAt = (...path: string[]): Node => path.reduce((node, name) => node.find(name)!, canvas());

export const isSeen = (...path: string[]): boolean => !!nodeAt(...path)?.activeInHierarchy;

export function textsIn(...path: string[]): string[] {
  const texts: string[] = [];
  nodeAt(...path).walk(node => {
    const text = (node.getComponent(Label) ?? node.getComponent(PictureLabel))?.text;
    if (text && node.activeInHierarchy) texts.push(text);
  });
  return texts;
}

const BOXES = ['messageBox1', 'messageBox2', 'messageSimpleBox'];
const BOX_TITLE = '温馨提示';

/** All that the player is told in boxes and toasts while time passes, half a second at each step. */
export async function toldDuring(seconds: number, passHalfSecond: () => Promise<void>): Promise<string[]> {
  const told = new Set<string>();
  for (let steps = 0; steps < 2 * seconds; steps++) {
    await passHalfSecond();
    for (const box of BOXES.filter(name => isSeen(name)))
      told.add(textsIn(box).find(text => text !== BOX_TITLE)!);
  }
  return [...told];
}

/** These have a reason to be others in the next hand. */
const PASSING = ['gold', 'Sr', 'timeLabel', 'messageSimpleBox'];

/** All pictures and texts with their places. Effects are left out, since they never rest. */
function seen(node = canvas()): string[] {
  if (!node.activeInHierarchy || node.opacity === 0 || PASSING.includes(node.name)) return [];
  const { x, y } = toScene(node, { x: 0, y: 0 });
  const content =
    (node.getComponent(Label) ?? node.getComponent(PictureLabel))?.text ??
    node.getComponent(Sprite)?.frame?.path;
  const own = content
    ? [`${node.parent?.name}/${node.name} "${content}" at ${Math.round(x)}, ${Math.round(y)}`]
    : [];
  return node.getComponent(Skeleton) ? own : [...own, ...node.children.flatMap(child => seen(child))];
}

/** Five frames, so that whatever begins at a step can be compared frame by frame. */
export const STEP_MS = 80;

/** The screen every half second for as long as something goes on. */
export async function looksDuring(passStep: () => Promise<void>, isOver: () => boolean): Promise<string[][]> {
  const looks: string[][] = [];
  while (!isOver()) {
    looks.push(seen());
    for (let steps = 0; steps < 6; steps++) await passStep();
  }
  return looks;
}
