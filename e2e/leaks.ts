import { expect } from 'vitest';
import type { Player } from './browser';

/** Answers a check that neither the console nor plain storage has learnt any of some secrets. */
export function watchForLeaks({ page }: Player) {
  const told: string[] = [];
  page.on('console', line => told.push(line.text()));
  return async (...secrets: string[]) => {
    const stored = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
    const all = [...told, stored].join('\n');
    expect(secrets.filter(secret => all.includes(secret) || all.includes(encodeURI(secret)))).toEqual([]);
  };
}
