import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';
import { listBundle } from './bundleFiles';
import { packAddress } from './bundleModules';

/** Lists a bundle "hall" with these files. */
function listed(files: Record<string, string | Buffer>) {
  const home = mkdtempSync(join(tmpdir(), 'bundle-'));
  for (const [name, content] of Object.entries(files)) {
    const file = join(home, 'hall', name);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, content);
  }
  const list = listBundle(join(home, 'hall'));
  rmSync(home, { recursive: true });
  return list;
}

it('draws many pictures from one recipe and the rows of its words', () => {
  const series = {
    'level-{no}': {
      each: [
        { no: 1, art: 'icon-star' },
        { no: 2, art: 'res/parts/bell', box: [0, 0, 9], more: [{ fill: '#FFF' }, { art: 'main:sun' }] },
      ],
      size: [80, 40],
      layers: [{ art: '{art}', box: '{box}' }, '{more}', { text: '{no}', at: [1, 2] }, { text: 'no. {no}' }],
    },
  };
  const drawn = listed({ 'res/pictures.json': JSON.stringify(series) });
  expect(drawn.map(({ path, picture }) => [path, picture?.width, picture?.recipe?.layers])).toEqual([
    [
      'res/level-1',
      80,
      [{ art: 'resources:res/texture/kit/icon-star' }, { text: '1', at: [1, 2] }, { text: 'no. 1' }],
    ],
    [
      'res/level-2',
      80,
      [
        { art: 'hall:res/parts/bell', box: [0, 0, 9] },
        ...[{ fill: '#FFF' }, { art: 'main:sun' }, { text: '2', at: [1, 2] }, { text: 'no. 2' }],
      ],
    ],
  ]);
});

it.each([
  ['svg', '<svg viewBox="0 0 300 70"/>'],
  ['png', Buffer.from('89504e470d0a1a0a0000000d494844520000012c00000046', 'hex')],
  ['jpg', Buffer.from('ffd8ffe000100000000000000000000000000000ffc00011080046012c', 'hex')],
  ['webp', Buffer.from('524946460000000057454250565038580a000000200000002b010045000000', 'hex')],
  ['webp', Buffer.from('52494646000000005745425056503820000000000000009d012a2c014600', 'hex')],
  ['webp', Buffer.from('5249464600000000574542505650384c000000002f2b411100', 'hex')],
])('takes a file (%s) with its size in place of the recipe', (ending, file) => {
  const recipe = { size: [1, 1], layers: [] };
  const list = listed({ [`a.${ending}`]: file, 'pictures.json': JSON.stringify({ a: recipe, b: recipe }) });
  const sizes = list.map(({ path, picture }) => [path, picture?.width, picture?.height]);
  expect(sizes.sort()).toEqual([
    ['a', 300, 70],
    ['b', 1, 1],
  ]);
});

it('asks for changed art at another address, so that a browser does not take what it has kept', () => {
  const [old, same, changed] = ['#FFF', '#FFF', '#000'].map(fill => {
    const sky = { size: [1, 1], layers: [{ fill }] };
    return packAddress('hall', 'sky', listed({ 'pictures.json': JSON.stringify({ sky }) }));
  });
  expect([same === old, changed === old]).toEqual([true, false]);
});
