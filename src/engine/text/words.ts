function wordsWith(units: readonly string[]): RegExp {
  const counted = String.raw`[\u0021-\u2e7f]*\d[万亿]?(?:${['[万亿]', ...units].join('|')})`;
  const chinese = String.raw`(?:${counted}|[^ \u0021-\u2e7f])[),;，。、；：？！）》」』】”’…]*`;
  const latin = String.raw`[\u0021-\u2e7f]+[，。、；：？！）》」』】]* *`;
  return new RegExp(`[(（《「『【“‘]*(?:${chinese}|${latin})| +`, 'gu');
}

let words = wordsWith([]);

/** Tells what is counted in texts, such as "分钟": it stays beside its number. */
export function setUnits(units: readonly string[]): void {
  words = wordsWith(units);
}

/**
 * The parts of a text that stay in one line: a number with its unit, a Chinese character, or a word, each with the
 * punctuation that may not end or begin a line.
 */
export const wordsIn = (text: string): string[] => text.match(words) ?? [];
