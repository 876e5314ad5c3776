import { getScene, missingPictures, type Node, type Rect, visible } from '#engine';
import { common, isLost, type Seen, seenIn } from './seen';

/** So far may an edge be off, in design units: fonts differ by that much. */
const PLAY = 3;

/** On a phone of 667 x 375 this makes 10 pixels. */
const SMALLEST = 20;

const NONSENSE = /undefined|NaN|\[object/;

/** What is wrong with the scene as it stands, apart from what is intended. */
export function layoutFaults(intended: RegExp[] = []): string[] {
  const seen = seenIn(getScene() as Node);
  const faults = seen.flatMap((one, i) => {
    if (isLost(one.box)) return [`${nameOf(one)} has no place or size`];
    if (one.kind === 'button') return offScreen(one);
    if (one.kind !== 'text') return [];
    const below = seen.slice(0, i).reverse();
    return [
      ...nonsense(one),
      ...tiny(one),
      ...offScreen(one),
      ...spilled(one, below),
      ...overlaps(one, below),
    ];
  });
  const placeholders = [...missingPictures].map(address => `no picture ${address}`);
  return [...new Set([...faults, ...placeholders])].filter(fault => !intended.some(it => it.test(fault)));
}

const nonsense = (text: Seen): string[] => (NONSENSE.test(text.text) ? [`${nameOf(text)} is nonsense`] : []);

const tiny = (text: Seen): string[] =>
  text.letters < SMALLEST ? [`${nameOf(text)} has letters of ${text.letters.toFixed(1)}`] : [];

function offScreen(one: Seen): string[] {
  const { width, height } = visible;
  const screen = { x: -width / 2, y: -height / 2, width, height };
  const beyond = overhang(one.box, screen);
  const isBackdrop = one.box.width >= width || one.box.height >= height;
  return beyond > PLAY && !(one.kind === 'button' && isBackdrop)
    ? [`${nameOf(one)} leaves the screen by ${Math.round(beyond)}`]
    : [];
}

/** A text belongs to the topmost plate on which it begins, unless a picture above that holds all of it. */
function spilled(text: Seen, below: Seen[]): string[] {
  const { x, y, width, height } = text.box;
  const inset = Math.min(width, height) / 2;
  const spots = [x + inset, x + width / 2].map(x => ({ x, y: y + height / 2, width: 0, height: 0 }));
  for (const ground of below) {
    if (!isArea(ground)) continue;
    const beyond = overhang(text.box, ground.box);
    if (beyond <= PLAY) break;
    if (ground.kind === 'plate' && spots.some(spot => overhang(spot, ground.box) <= 0))
      return [`${nameOf(text)} leaves ${nameOf(ground)} by ${Math.round(beyond)}`];
  }
  return [];
}

/** With a panel, a card or a veil between them, two texts are not in each other's way. */
function overlaps(text: Seen, below: Seen[]): string[] {
  return below.flatMap((other, i) => {
    if (other.kind !== 'text') return [];
    const both = common(text.box, other.box);
    if (Math.min(both.width, both.height) <= PLAY) return [];
    const isCovered = below
      .slice(0, i)
      .some(between => isArea(between) && overhang(both, between.box) <= PLAY);
    return isCovered ? [] : [`${nameOf(text)} overlaps ${nameOf(other)}`];
  });
}

const isArea = ({ kind }: Seen): boolean => kind === 'plate' || kind === 'picture';

/** How far a box stands out of another at its worst edge. */
const overhang = (inner: Rect, outer: Rect): number =>
  Math.max(
    outer.x - inner.x,
    outer.y - inner.y,
    inner.x + inner.width - outer.x - outer.width,
    inner.y + inner.height - outer.y - outer.height,
  );

function nameOf({ kind, node, text }: Seen): string {
  const words = text.replace(/\s+/g, ' ');
  const short = words.length > 24 && !NONSENSE.test(words) ? `${words.slice(0, 24)}…` : words;
  return kind === 'text' ? `the text "${short}"` : `the ${kind} ${node.parent?.name}/${node.name}`;
}
