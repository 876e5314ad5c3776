/*
 * Checks which chunk each module lands in, using a small invented import graph with one page, one
 * other entry, two stages and three features.
 */
import { expect, it } from 'vitest';
import { assignChunks } from './assignChunks';

/**
 * Ids without an entry here import nothing.
 */
const imports: Record<string, string[]> = {
  'index.html': ['main', 'engine'],
  'launch.ts': ['engine', 'files'],
  login: ['engine', 'files', 'box', 'loginOnly'],
  hall: ['box', 'shopClient'],
  store: ['box', 'shopClient', 'goodsTile', 'priceTag', 'storeView'],
  vip: ['goodsTile'],
  bag: ['priceTag'],
};

const chunks = assignChunks(
  {
    pages: ['index.html'],
    others: ['launch.ts'],
    stages: [
      { name: 'loadingUI', roots: ['login'] },
      { name: 'lobby', roots: ['hall'] },
    ],
    features: new Map([
      ['store', 'features/shop/store'],
      ['vip', 'features/shop/vip'],
      ['bag', 'features/inventory'],
    ]),
  },
  id => imports[id] ?? [],
);

// What several roots share decides the name: "goodsTile" is used by two features under
// "features/shop", hence "features-shop", while "priceTag" also serves "features/inventory", which
// leaves only "features".
it.each([
  ['main', undefined],
  ['engine', 'page-index'],
  ['files', 'with-launch'],
  ['loginOnly', 'loadingUI'],
  ['box', 'loadingUI-shared'],
  ['shopClient', 'lobby'],
  ['store', 'features-shop-store'],
  ['storeView', 'features-shop-store'],
  ['goodsTile', 'features-shop'],
  ['priceTag', 'features'],
])('puts %s into the chunk %s', (id, chunk) => {
  expect(chunks.get(id)).toBe(chunk);
});
