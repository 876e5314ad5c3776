/*
 * Checks that readers turn whatever arrives into a complete typed value, with plain values for
 * what is missing or of another kind. The first two tests share readOffer, which nests most kinds
 * of reader in one record.
 */
import { expect, it } from 'vitest';
import * as read from './read';

const readOffer = read.record({
  flag: read.code,
  name: read.text,
  info: read.record({ countdown: read.number, isNew: read.boolean }),
  awards: read.list(read.number),
  gift: read.optional(read.record({ id: read.number })),
});

it.each([undefined, null, 7, 'text', [], { flag: '', name: {}, info: 3, awards: { open: 0 }, gift: null }])(
  'makes a whole record, and no success, of %j',
  sent => {
    // The record does hold a gift key with the value undefined; toEqual passes over it, where
    // toStrictEqual would not.
    expect(readOffer(sent)).toEqual({ flag: -1, name: '', info: { countdown: 0, isNew: false }, awards: [] });
  },
);

it('takes values as the servers write them, and drops what nobody has asked for', () => {
  // JavaScript walks integer keys in ascending order, so awards gives 5 before the unreadable "x",
  // which becomes 0.
  const sent = {
    flag: '0',
    name: 12,
    info: { countdown: '90', isNew: 1 },
    awards: { 2: 'x', 1: 5 },
    gift: {},
    more: 1,
  };
  expect(readOffer(sent)).toEqual({
    flag: 0,
    name: '12',
    info: { countdown: 90, isNew: true },
    awards: [5, 0],
    gift: { id: 0 },
  });
});

it('leaves out of a partial record what the server has left out', () => {
  const readPrices = read.partial({ least: read.number, byId: read.table(read.number) });
  expect(readPrices({ byId: { 7: '30' } })).toEqual({ least: undefined, byId: { 7: 30 } });
});

// Broken JSON counts as undefined, and the record is then filled with plain values.
it.each([
  ['{"id":7}', 7],
  [{ id: 7 }, 7],
  ['{"id":', 0],
  ['null', 0],
])('reads %j as JSON', (value, id) => {
  expect(read.json(read.record({ id: read.number }))(value)).toEqual({ id });
});
