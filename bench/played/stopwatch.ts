import type { Node, Sprite } from '#engine';
import type { Visit } from './Visit';

interface Stopwatch {
  /** When the finger last went up. */
  tapped: number;
  /** Since then, while it watches: when each frame had been painted, how many new things it showed, and whether the mark. */
  frames: { end: number; news: number; isMarked: boolean }[];
  isWatching: boolean;
  /** The name of a node that is waited for; without one, any new node is. */
  mark?: string;
}

declare global {
  interface Window {
    stopwatch: Stopwatch;
  }
}

/** A screen that has not grown for so many ms has all that it waits for. */
const AT_REST = 500;
/** The share of its things with which a screen counts as complete: a blinking mark may come later. */
const COMPLETE = 0.95;

/** Runs in the page, before the client. */
export function installStopwatch(): void {
  const stopwatch: Stopwatch = { tapped: 0, frames: [], isWatching: false };
  window.stopwatch = stopwatch;
  let old = new Set<Node>();

  const shown = (node: Node): Node[] =>
    node.active && node.name !== 'waitingLayer' ? [node, ...node.children.flatMap(shown)] : [];
  const hasItsPicture = (node: Node) =>
    node.components.every(part => {
      const picture = (part as Sprite).frame?.picture;
      return !picture || (picture.view as { texture: unknown } | null)?.texture;
    });

  // A message that is sent in a frame arrives when the browser has painted it.
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = ({ data }) => stopwatch.frames.push({ end: performance.now(), ...data });
  let next = 0;
  const note = () => {
    if (!stopwatch.isWatching) return;
    next = requestAnimationFrame(note);
    const news = shown(window.inspector.root()!).filter(node => !old.has(node) && hasItsPicture(node));
    const isMarked = news.some(({ name }) => name === (stopwatch.mark ?? name));
    port2.postMessage({ news: news.length, isMarked });
  };

  const onTap = (type: string, action: (event: Event) => void) => addEventListener(type, action, true);
  onTap('pointerdown', () => {
    if (stopwatch.isWatching) old = new Set(shown(window.inspector.root()!));
  });
  onTap('pointerup', ({ timeStamp }) => {
    Object.assign(stopwatch, { tapped: timeStamp, frames: [] });
    cancelAnimationFrame(next);
    next = requestAnimationFrame(note);
  });
}

/** In ms from the tap. */
export interface Opening {
  /** Its first frame has been painted. */
  drawn: number;
  /** The answers that it asked for are shown, with their pictures. */
  complete: number;
}

/** Taps a button and watches what it opens, of which `mark` is a part. */
export async function timeToOpen(visit: Visit, button: string, mark?: string): Promise<Opening> {
  await visit.page.evaluate(mark => void Object.assign(window.stopwatch, { isWatching: true, mark }), mark);
  await visit.taps(button);
  const time = await visit.page.waitForFunction(
    ([atRest, complete]) => {
      const { frames, tapped } = window.stopwatch;
      const most = Math.max(...frames.map(({ news }) => news));
      const first = frames.find(({ isMarked }) => isMarked);
      const open = frames.find(({ news, isMarked }) => isMarked && news >= most * complete);
      if (!first || !open || frames.at(-1)!.end - open.end < atRest) return;
      window.stopwatch.isWatching = false;
      return { drawn: first.end - tapped, complete: open.end - tapped };
    },
    [AT_REST, COMPLETE],
    { polling: 100 },
  );
  return (await time.jsonValue())!;
}
