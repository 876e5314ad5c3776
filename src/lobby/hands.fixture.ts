import { Label, type Node, type Point, pointer, RichText, worldBox } from '#engine';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';

/** A test and the random player each let time pass in their own way, and say here how. */
export const pace: { play(ms: number): Promise<void>; skipTo(time: number): void } = {
  play: () => Promise.reject(new Error('Nobody lets time pass.')),
  skipTo: () => {},
};

const STEP = 50;

/** Lets the client's time pass while the servers answer. */
export const play = (ms = 500): Promise<void> => pace.play(ms);

/** Plays until something holds, for ten seconds of the client's time at most. */
export async function until(holds: () => unknown): Promise<void> {
  for (let passed = 0; !holds(); passed += STEP) {
    if (passed > 10_000) throw new Error(`It never came to ${holds}`);
    await play(STEP);
  }
}

export const ui = (name: string): Node => pfbm.pfbMap.get(name) as Node;

export const isOpen = (screen: string): boolean => pfbm.isShow(outsideName(screen));

const seenIn = (node: Node): Node[] => (node.active ? [node, ...node.children.flatMap(seenIn)] : []);
const textOf = (node: Node) => (node.getComponent(Label) ?? node.getComponent(RichText))?.text;

/** What can be read on a screen. */
export const textsIn = (screen: string): string[] => seenIn(ui(screen)).flatMap(node => textOf(node) || []);

/** What has this name or shows this text on a screen. */
export const findOn = (screen: string, nameOrText: string): Node | undefined =>
  isOpen(screen) && ui(screen)
    ? seenIn(ui(screen)).find(node => node.name === nameOrText || textOf(node) === nameOrText)
    : undefined;

export const middleOf = (node: Node): Point => {
  const { x, y, width, height } = worldBox(node);
  return { x: x + width / 2, y: y + height / 2 };
};

/** A finger goes down and up again; no time passes. */
export function touch({ x, y }: Point): void {
  pointer('start', 1, x, y);
  pointer('end', 1, x, y);
}

/** Taps it if it is there, and lets the servers answer. */
export async function tap(screen: string, nameOrText: string): Promise<void> {
  const node = findOn(screen, nameOrText);
  if (!node) return;
  touch(middleOf(node));
  await play(STEP);
  await play();
}

/** Taps it as soon as it is there. */
export async function press(screen: string, nameOrText: string): Promise<void> {
  await until(() => findOn(screen, nameOrText));
  await tap(screen, nameOrText);
}
