/*
 * Taps several things one after another, each once it is shown, no waitingLayer is left and it has
 * stopped moving.
 */
import { vi } from 'vitest';
import { PATIENCE } from './atTable';
import type { Player } from './browser';

/** While a dialog grows, a tap can land beside a small button. */
const standsStill = ({ page }: Player, name: string) =>
  page.evaluate(async wanted => {
    // Compared as strings, since two objects with equal numbers would still be unequal under
    // `===`.
    const place = () => JSON.stringify(window.inspector.find(wanted));
    const before = place();
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
    return place() === before;
  }, name);

export async function tapAll(player: Player, ...names: string[]): Promise<void> {
  for (const name of names) {
    await player.sees(name);
    await player.seesNo('waitingLayer');
    await vi.waitUntil(() => standsStill(player, name), PATIENCE);
    await player.taps(name);
  }
}
