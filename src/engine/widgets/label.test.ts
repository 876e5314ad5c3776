/*
 * Lays out each beginning of four sample texts in twelve boxes, as a plain `Label` and as a
 * `RichText` of many coloured pieces. For one text and box, `faultsIn` builds a view per overflow
 * mode and holds the four results against the box and each other, so no expected line breaks are
 * written down. Broken rules come back as sentences, and the test expects none.
 */
import { expect, it } from 'vitest';
import { Node } from '../node';
import { Label, type Overflow, type TextView } from './label';
import { RichText } from './richText';

const FONT = 20;
/**
 * 26, the line height that a text takes while its own `lineHeight` is 0.
 */
const LINE = FONT * 1.3;
const BLANK = FONT * 0.56;

const texts = {
  Chinese: '您的金币不足，进入该房间需要6万金币！',
  English: 'The quick brown fox jumps over the lazy dog',
  'one long word': 'w'.repeat(40),
  lines: '积分：0\n确认重置？\n今日还可重置3次',
};

/**
 * The spare 0.4 of a line keeps rounding from deciding how many lines fit: 2.4 * 26 = 62.4 holds
 * two.
 */
const boxes = [60, 100, 240, 900].flatMap(width =>
  [1, 2, 5].map(lines => [width, (lines + 0.4) * LINE] as const),
);

/** In two colours, so that its lines are made of several pieces. */
const coloured = (text: string): string => text.replace(/\S{1,4}/g, '<color=#ff0000>$&</color>');

const views: Record<string, (node: Node, text: string, overflow: Overflow) => TextView> = {
  Label: (node, text, overflow) => node.addComponent(Label, { fontSize: FONT, text, overflow }),
  RichText: (node, text, overflow) =>
    node.addComponent(RichText, { fontSize: FONT, text: coloured(text), overflow }),
};

const linesOf = ({ block }: TextView): string[] =>
  block.lines.map(({ runs }) => runs.map(run => run.text).join(''));

/**
 * Ignores white space on both sides, so that a blank or a break lost where a line ends does not
 * count as missing text.
 */
const isWhole = (view: TextView, text: string): boolean =>
  linesOf(view).join('').replace(/\s/g, '') === text.replace(/\s/g, '');

/** A blank at the end of a line is not seen. */
function isInside(view: TextView, [width, height]: readonly number[]): boolean {
  const { block } = view;
  const widths = linesOf(view).map((line, i) => block.lines[i].width - (line.endsWith(' ') ? BLANK : 0));
  return Math.max(...widths) < width + 0.01 && block.height < height + 0.01;
}

function faultsIn(box: readonly [number, number], text: string, view: keyof typeof views): string[] {
  // Each mode needs a node of its own, because "none" and "wrap" resize theirs.
  const show = (overflow: Overflow) => {
    const node = new Node('text');
    node.setSize(...box);
    return views[view](node, text, overflow);
  };
  const [free, wrapped, shrunk, clamped] = (['none', 'wrap', 'shrink', 'clamp'] as const).map(show);
  // `!a || b` reads "if a, then b". Shrinking scales the line height too, so equal block heights
  // mean that nothing shrank.
  const rules = {
    'a wrapped text is whole and grows downwards':
      isWhole(wrapped, text) && isInside(wrapped, [box[0], Infinity]),
    'a shrunk text is whole and inside': isWhole(shrunk, text) && isInside(shrunk, box),
    'a text with room does not shrink': !isInside(free, box) || shrunk.block.height === free.block.height,
    'a clamped text is inside': isInside(clamped, box),
    'a text with room is not clamped': !isInside(wrapped, box) || isWhole(clamped, text),
  };
  const broken = Object.entries(rules).filter(([, holds]) => !holds);
  return broken.map(([rule]) => `${view}: ${rule}, but not "${text}" in ${box}`);
}

it.each(Object.entries(texts))('%s, cut anywhere, keeps to its box', (_, whole) => {
  const cuts = Array.from(whole, (_, end) => whole.slice(0, end + 1));
  const faults = Object.keys(views).flatMap(view =>
    boxes.flatMap(box => cuts.flatMap(text => faultsIn(box, text, view))),
  );
  expect(faults).toEqual([]);
});
