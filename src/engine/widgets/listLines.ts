/**
 * Where the lines of a list begin, counted from the start of its content. One more number at the end says where the
 * next line would begin.
 */
export type Lines = number[];

/** Lines of these lengths with a gap between them, after a margin. */
export function placeLines(
  count: number,
  lengthOf: (line: number) => number,
  gap: number,
  margin: number,
): Lines {
  const lines = [margin];
  for (let i = 0; i < count; i++) lines.push(lines[i] + lengthOf(i) + gap);
  return lines;
}

/** The line that lies at an offset; the first or the last one where there is none. */
export function lineAt(lines: Lines, offset: number): number {
  let low = 0;
  let high = lines.length - 2;
  while (low < high) {
    const middle = (low + high + 1) >> 1;
    if (lines[middle] <= offset) low = middle;
    else high = middle - 1;
  }
  return low;
}

/** Makes one line longer by `more`. */
export function stretchLine(lines: Lines, line: number, more: number): void {
  for (let i = line + 1; i < lines.length; i++) lines[i] += more;
}
