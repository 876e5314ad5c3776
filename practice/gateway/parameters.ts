const PAIR = /(\w+)=(?:"((?:[^"\\]|\\.)*)"|'([^']*)'|([^;]*))/g;

/** Reads a=1;b="x"; with or without the last ";". Numbers stand bare; the tables write texts in single quotes. */
export function readParameters(data: string): Record<string, string | number> {
  const pairs = Array.from(data.matchAll(PAIR), ([, name, json, text, bare]) => {
    if (json !== undefined) return [name, JSON.parse(`"${json}"`)];
    return [name, text ?? (bare !== '' && Number.isFinite(Number(bare)) ? Number(bare) : bare)];
  });
  return Object.fromEntries(pairs);
}
