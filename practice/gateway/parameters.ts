/** Without the \b a long word that leads nowhere would be tried again from each of its letters. */
const PAIR = /\b(\w+)=(?:"((?:[^"\\]|\\.)*)"|'([^']*)'|([^;]*))/g;

/** A text with a broken escape or a raw line break stays as it came. */
function unescaped(json: string): string {
  try {
    return JSON.parse(`"${json}"`);
  } catch {
    return json;
  }
}

/** Reads a=1;b="x"; with or without the last ";". Numbers stand bare; the tables write texts in single quotes. */
export function readParameters(data: string): Record<string, string | number> {
  const pairs = Array.from(data.matchAll(PAIR), ([, name, json, text, bare]) => {
    if (json !== undefined) return [name, unescaped(json)];
    return [name, text ?? (bare !== '' && Number.isFinite(Number(bare)) ? Number(bare) : bare)];
  });
  return Object.fromEntries(pairs);
}
