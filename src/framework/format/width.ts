/** Columns that a character takes: two above the code up to which characters are narrow. */
export const columns = (char: string, narrow: number): number => (char.codePointAt(0)! <= narrow ? 1 : 2);

/** Width of a text: two for every character above U+00FF. */
export function getBLen(value: unknown): number {
  let width = 0;
  for (const char of String(value ?? '')) width += columns(char, 0xff);
  return width;
}
