import { expect, it } from 'vitest';
import { resetTable, table } from '../table/table';
import { ENUM_CMF, type MahComb } from '../tiles/MahComb';
import { tile, tiles } from '../tiles/tiles.fixture';
import { ActionController } from './ActionController';
import { MahActionData } from './MahActionData';
import { meldTests } from './meldOptions';
import { meldTables } from './meldTables';

const withJoker = (joker: string) =>
  meldTests(() => meldTables(tiles(joker), joker === '7z' ? [] : tiles('7z')));
const laid = (options: MahComb[]) => options.map(option => option.mahs);
const meld = (flag: number, text: string): MahComb => ({
  flag,
  mahs: tiles(text),
  reals: tiles(text),
  ins: [],
  from: 2,
});

it.each([
  { joker: '7z', hand: '2356m 7z', claimed: '4m', chows: ['234m', '345m', '456m'] },
  { joker: '7z', hand: '89m 12s', claimed: '1s', chows: [] },
  { joker: '7z', hand: '23z', claimed: '1z', chows: [] },
  { joker: '5m', hand: '2356m 7z', claimed: '4m', chows: ['234m', '34m 7z', '4m 7z 6m'] },
  { joker: '5m', hand: '3467m', claimed: '7z', chows: ['34m 7z', '4m 7z 6m', '7z 67m'] },
  { joker: '5m', hand: '3467m 7z', claimed: '5m', chows: [] },
  { joker: '1m', hand: '123m', claimed: '7z', chows: ['7z 23m'] },
  { joker: '9m', hand: '78m 1s', claimed: '7z', chows: ['78m 7z'] },
  { joker: '1z', hand: '23z', claimed: '7z', chows: [] },
  { joker: '58m', hand: '7m 7z', claimed: '6m', chows: ['7z 67m'] },
])('with joker $joker, $hand chows $claimed as $chows', ({ joker, hand, claimed, chows }) => {
  expect(laid(withJoker(joker).testChow(tiles(hand), tile(claimed), 0))).toEqual(chows.map(tiles));
});

it.each([
  { joker: '7z', kind: '7z', options: [0, 0, 0, 0] },
  { joker: '5m', kind: '5m', options: [0, 0, 1, 0] },
  { joker: '5m', kind: '7z', options: [1, 1, 1, 1] },
])('with joker $joker, the pungs and kongs of $kind are $options', ({ joker, kind, options }) => {
  const { testPung, testMkong, testCkong, testTkong } = withJoker(joker);
  const [one, alike] = [tile(kind), (count: number) => tiles(kind.repeat(count))];
  const pung = meld(ENUM_CMF.CMF_PUNG, kind.repeat(3));
  const found = [
    testPung(alike(2), one, 0),
    testMkong(alike(3), one, 0),
    testCkong(alike(4), 0),
    testTkong([pung], [one]),
  ];
  expect(found.map(each => each.length)).toEqual(options);
  expect([testPung(alike(1), one, 0), testMkong(alike(2), one, 0), testCkong(alike(3), 0)].flat()).toEqual(
    [],
  );
});

it('adds to a pung and not to a chow, with the seat that the pung came from', () => {
  const melds = [meld(ENUM_CMF.CMF_CHOW, '567p'), meld(ENUM_CMF.CMF_PUNG, '777p')];
  expect(withJoker('7z').testTkong(melds, tiles('567p'))).toEqual([
    { flag: ENUM_CMF.CMF_TKONG, mahs: tiles('7777p'), reals: tiles('7777p'), ins: tiles('777p'), from: 2 },
  ]);
});

it('follows the joker of the table, and offers nothing before the first', () => {
  const chows = () => ActionController.testChow(tiles('35m 7z'), tile('4m'), 3);
  expect(chows()).toEqual([]);
  resetTable();
  MahActionData.initJokerGroup();
  chows()[0].mahs.pop();
  expect(chows()).toEqual([
    { flag: ENUM_CMF.CMF_CHOW, mahs: tiles('345m'), reals: tiles('345m'), ins: tiles('4m'), from: 3 },
  ]);
  Object.assign(table.hand, { jokers: tiles('5m'), instds: tiles('7z') });
  MahActionData.initJokerGroup();
  expect(laid(chows())).toEqual([tiles('34m 7z')]);
});
