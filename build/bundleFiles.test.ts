import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { listBundle } from './bundleFiles';

it('draws many pictures from one recipe and the rows of its words', () => {
  const home = mkdtempSync(join(tmpdir(), 'bundle-'));
  const root = join(home, 'hall');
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
  mkdirSync(join(root, 'res'), { recursive: true });
  writeFileSync(join(root, 'res/pictures.json'), JSON.stringify(series));
  const listed = listBundle(root).map(({ path, picture }) => [path, picture?.width, picture?.recipe?.layers]);
  rmSync(home, { recursive: true });
  expect(listed).toEqual([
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
