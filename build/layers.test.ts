import { expect, it } from 'vitest';
import { faultsOf, importsOf } from './layers';

const faultsIn = (files: Record<string, string>) =>
  faultsOf(Object.entries(files).flatMap(([file, text]) => importsOf(file, text)));

it.each([
  ['kit/a.ts', "import { a } from '#framework/hall';", 'downwards'],
  ['net/x/a.ts', "export * from '../../session/userData';", 'downwards'],
  ['lobby/base/a.ts', "const table = () => import('#games/mahjong/views/scene');", 'downwards'],
  ['engine/node.ts', "import 'pixi.js/unsafe-eval';", 'renderer'],
  ['lobby/base/a.ts', "import type { A } from '../features/shop';", 'base lies below'],
  ['lobby/features/shop/a.ts', "import {\n  a,\n} from '#lobby/shell/scene/hall';", 'base lies below'],
  ['startup/a.ts', "import { a } from '#lobby/shell/scene/hall';", 'shell'],
  ['lobby/features/season/a.ts', "import { buy } from '../shop/buy';", 'index.ts'],
  ['lobby/shell/a.ts', "import { buy } from '#lobby/features/shop/buy';", 'index.ts'],
  ['games/mahjong/views/a.ts', "import { type A, b } from '#lobby/base/data/hallData';", 'Hall'],
  ['games/common/views/a.ts', "import type { A } from '../../mahjong/views/a';", 'no other game'],
  ['games/mahjong/model/a.ts', "import { a } from '#games/shuangkou/model/a';", 'no other game'],
  ['games/mahjong/model/a.ts', "import { a } from '#games/common/views/a';", 'no view'],
  ['games/shuangkou/views/hand/a.ts', "import { table } from '../../model/table/table';", 'TableData'],
])('%s may not %s', (file, text, rule) => {
  expect(faultsIn({ [file]: text })).toEqual([expect.stringContaining(rule)]);
});

it.each([
  ['engine/render/a.ts', "import { Sprite } from 'pixi.js';"],
  ['session/a.ts', "import { a } from '#platform/a';"],
  ['lobby/features/season/a.ts', "import { buy } from '#lobby/features/shop/index';"],
  ['lobby/base/a.test.ts', "import { a } from '../shell/a';"],
  ['games/mahjong/views/a.ts', "import type { A } from '#lobby/features/shop/buy';"],
  ['games/mahjong/views/a.ts', "import { a } from '../../common/model/a';"],
])('%s may %s', (file, text) => {
  expect(faultsIn({ [file]: text })).toEqual([]);
});

it('tells how the local servers would load the engine', () => {
  const files = {
    'practice/main.ts': "import { a } from './features';\nimport { b } from './b';",
    'practice/features/index.ts': "import { price } from '#lobby/base/price';",
    'lobby/base/price.ts': "import { host } from '#engine';",
    'engine/index.ts': "export * from './host';",
  };
  expect(faultsIn(files)).toEqual([
    expect.stringContaining(
      ': practice/main.ts > practice/features/index.ts > lobby/base/price.ts > engine/index.ts.',
    ),
  ]);
  expect(faultsIn({ ...files, 'lobby/base/price.ts': "import type { Host } from '#engine';" })).toEqual([]);
});

it('finds a circle of features, however long', () => {
  const faults = faultsIn({
    'lobby/features/games/a.ts': "import '../rooms';",
    'lobby/features/rooms/a.ts': "import '../shop';",
    'lobby/features/shop/a.ts': "import '../season';",
    'lobby/features/season/a.ts': "import '../rooms';",
  });
  expect(faults).toEqual([expect.stringContaining(': rooms > shop > season > rooms.')]);
});
