import { textWidth } from './measure';
import type { TextStyle } from './style';
import { wordsIn } from './words';

export interface Run {
  text: string;
  style: TextStyle;
  /** A name that a tap on the run reports. */
  link?: string;
}

export interface PlacedRun extends Run {
  x: number;
  width: number;
}

export interface Line {
  runs: PlacedRun[];
  width: number;
}

export interface TextBlock {
  lines: Line[];
  lineHeight: number;
  width: number;
  height: number;
}

export interface LayoutOptions {
  /** Lines longer than this are broken; 0 never breaks them. */
  wrapAt?: number;
  lineHeight?: number;
  /** A wider word is broken anywhere; unless given, one that no line can hold. */
  widestWord?: number;
  /** Further lines are dropped and the last one ends in "…". */
  maxLines?: number;
}

/** Places runs of text in lines, breaking at line feeds, between words and between Chinese characters. */
export function layoutText(runs: Run[], options: LayoutOptions = {}): TextBlock {
  const { wrapAt = 0, lineHeight, widestWord = wrapAt, maxLines } = options;
  const lines: Line[] = [{ runs: [], width: 0 }];
  for (const run of runs) {
    run.text.split('\n').forEach((text, i) => {
      if (i > 0) lines.push({ runs: [], width: 0 });
      place({ ...run, text }, lines, wrapAt, widestWord);
    });
  }
  if (maxLines && lines.length > maxLines) {
    lines.length = maxLines;
    shorten(lines[maxLines - 1], wrapAt);
  }
  const height = lineHeight ?? Math.max(0, ...runs.map(r => r.style.size)) * 1.3;
  return {
    lines,
    lineHeight: height,
    width: Math.max(0, ...lines.map(l => l.width)),
    height: height * lines.length,
  };
}

/** Breaks a text into no more lines than it needs, all about equally long: no word is left alone in the last one. */
export function balanceText(runs: Run[], wrapAt: number, lineHeight?: number): TextBlock {
  let block = layoutText(runs, { wrapAt, lineHeight });
  const { length } = block.lines;
  if (length === 1) return block;
  let [tooNarrow, wideEnough] = [wrapAt / 2, wrapAt];
  while (wideEnough - tooNarrow > 1) {
    const width = (tooNarrow + wideEnough) / 2;
    const narrower = layoutText(runs, { wrapAt: width, lineHeight, widestWord: wrapAt });
    if (narrower.lines.length > length || narrower.width > width) tooNarrow = width;
    else [block, wideEnough] = [narrower, width];
  }
  if (length > 2) return block;
  const widest = Math.min(wrapAt, wideEnough * STRETCH);
  const inClauses = brokenAtPauses(runs)
    .map(broken => layoutText(broken, { wrapAt: widest, lineHeight }))
    .filter(({ lines }) => lines.length === 2);
  return inClauses.sort((a, b) => a.width - b.width)[0] ?? block;
}

/** So much longer than half of the text may one of two lines be, when that lets them end with a clause. */
const STRETCH = 1.4;
const PAUSE = /(?:[，。！？；、…~]+[)）》」』】”’]*| {2,})(?=.)/g;

/** The text with a line feed after each of its pauses in turn. */
const brokenAtPauses = (runs: Run[]): Run[][] =>
  runs.flatMap((run, place) =>
    [...run.text.matchAll(PAUSE)].map(({ 0: mark, index }) => {
      const end = index + mark.length;
      const broken = { ...run, text: `${run.text.slice(0, end)}\n${run.text.slice(end)}` };
      return runs.map((other, i) => (i === place ? broken : other));
    }),
  );

function place(run: Run, lines: Line[], wrapAt: number, widestWord: number): void {
  const whole = textWidth(run.text, run.style);
  let line = lines[lines.length - 1];
  if (!wrapAt || line.width + whole <= wrapAt) return append(line, run, whole);
  const parts = wordsIn(run.text).flatMap(word =>
    textWidth(word.trimEnd(), run.style) > widestWord ? [...word] : word,
  );
  let text = '';
  for (const word of parts) {
    if (line.width + textWidth(text + word.trimEnd(), run.style) > wrapAt && (text || line.width)) {
      append(line, { ...run, text }, textWidth(text, run.style));
      lines.push((line = { runs: [], width: 0 }));
      text = '';
    }
    text += word;
  }
  append(line, { ...run, text }, textWidth(text, run.style));
}

function append(line: Line, run: Run, width: number): void {
  if (!run.text) return;
  line.runs.push({ ...run, x: line.width, width });
  line.width += width;
}

function shorten(line: Line, limit: number): void {
  const { runs } = line;
  for (let last = runs.pop(); last; last = runs.pop()) {
    const { style, text, x } = last;
    const chars = [...text];
    while (limit && chars.length && x + textWidth(`${chars.join('')}…`, style) > limit) chars.pop();
    // There is no room behind the run before this one.
    if (!chars.length && runs.length) continue;
    last.text = `${chars.join('')}…`;
    last.width = textWidth(last.text, style);
    line.width = x + last.width;
    runs.push(last);
    return;
  }
}
