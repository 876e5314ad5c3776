/*
 * Checks how textures are freed, how places are shared out and how ids are kept apart, without a
 * real renderer. The atlas is a stub that only records the textures it hands out, while shelves
 * and sheets are used directly.
 */
import { Texture } from 'pixi.js';
import { expect, it, vi } from 'vitest';
import { Picture } from '../assets/picture';
import type { Atlas } from './atlas';
import { Pictures } from './pictures';
import { sheetOf } from './sheets';
import { type Place, Shelves } from './shelves';

// The renderer's library looks at the browser as it loads.
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' }));

it('leaves no texture of a picture behind, at whatever moment it is released', async () => {
  const drawn: Texture[] = [];
  // `push` returns the new length, so one less is the index of the texture just added.
  const atlas = { draw: () => drawn[drawn.push(new Texture()) - 1] } as unknown as Atlas;
  // Each round releases the picture one microtask later than the last, to hit every step of the
  // decoding.
  for (let turns = 0; turns < 12; turns++) {
    const picture = new Picture('card', 8, 8, { drawn: {} });
    const decoded = new Pictures(atlas).decode(picture);
    for (let i = 0; i < turns; i++) await null;
    picture.release();
    await decoded;
  }
  // Without a drawn texture the next check would pass on an empty list.
  expect(drawn).not.toEqual([]);
  expect(drawn.filter(texture => !texture.destroyed)).toEqual([]);
});

it('has room for pictures that come and go beside one that stays', () => {
  const shelves = new Shelves(100);
  const overlap = (a: Place, b: Place) =>
    a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
  const lasting = shelves.take(30, 30)!;
  for (let round = 0; round < 30; round++) {
    // These fill rows of 30, 50 and 10, leaving no room for a second round unless returned places
    // are used again.
    const passing = [30, 50, 28, 50, 10].map(side => shelves.take(side, side)!);
    expect(passing).not.toContain(undefined);
    const all = [lasting, ...passing];
    expect(all.filter(a => all.some(b => a !== b && overlap(a, b)))).toEqual([]);
    for (const place of passing) shelves.give(place);
  }
  // One place still held keeps the rows; giving back the last clears them.
  expect(shelves.take(100, 100)).toBeUndefined();
  shelves.give(lasting);
  expect(shelves.take(100, 100)).toBeDefined();
});

it('keeps the ids of the drawings on a sheet apart', () => {
  // The colour `#aaa` starts like the reference `#a`, yet must stay unchanged.
  const svg = '<svg viewBox="0 0 8 8"><path id="a" fill="url(#a)" stroke="#aaa"/><use href="#a"/></svg>';
  const sheet = sheetOf([8, 8].map(side => ({ svg, width: side, height: side }))).svg;
  const [first, second] = [...sheet.matchAll(/id="([^"]+)"/g)].map(([, id]) => id);
  expect(first).not.toBe(second);
  for (const id of [first, second])
    expect(sheet).toContain(`id="${id}" fill="url(#${id})" stroke="#aaa"/><use href="#${id}"/>`);
});
