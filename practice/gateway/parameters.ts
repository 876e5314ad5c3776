/** Without the \b a long word that leads nowhere would be tried again from each of its letters. */
const PAIR = /\b(\w+)=(?:"((?:[^"\\]|\\.)*)"|'([^']*)'|([^;]*))/g;

/** What JSON takes between two quotes. At anything else it throws, which costs far more than the text is long. */
const SOUND = /^(?:[ -[\]-\uffff]|\\(?:["\\/bfnrt]|u[\dA-Fa-f]{4}))*$/;

/** A text with a broken escape or a raw line break stays as it came. */
const unescaped = (json: string): string => (SOUND.test(json) ? JSON.parse(`"${json}"`) : json);

/** Reads a=1;b="x"; with or without the last ";". Numbers stand bare; the tables write texts in single quotes. */
export function readParameters(data: string): Record<string, string | number> {
  const pairs = Array.from(data.matchAll(PAIR), ([, name, json, text, bare]) => {
    if (json !== undefined) return [name, unescaped(json)];
    return [name, text ?? (bare !== '' && Number.isFinite(Number(bare)) ? Number(bare) : bare)];
  });
  return Object.fromEntries(pairs);
}
