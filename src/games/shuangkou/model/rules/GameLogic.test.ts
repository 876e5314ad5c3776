/*
 * Checks that the shared `gameLogic` reads the table's rules anew at each call and that its hints
 * carry their types. The tests change one shared table, so it is put back after each.
 */
import { afterEach, expect, it } from 'vitest';
import { resetRoom, table } from '../table/table';
import { cardsOf } from './cards.fixture';
import { gameLogic } from './GameLogic';

afterEach(() => {
  resetRoom();
  table.lasting.lianZhaBuDai = true;
});

it("follows the table's rules from call to call", () => {
  const types = () =>
    ['5555s', '3333 44444 5555', 'ssbb'].map(text => gameLogic.calculateCardType(cardsOf(text)));
  expect(types()).toEqual([501, 403, 10007]);
  table.room.gameConfig = { nGameMode: 0, nSarvoLianZha: 1 };
  expect(types()).toEqual([0, 403, 10008]);
  // The bombs hold 4, 5 and 4 cards, so their run counts only while sizes may differ.
  table.lasting.lianZhaBuDai = false;
  expect(types()).toEqual([0, 0, 10008]);
});

it('gives hints with their types', () => {
  expect(gameLogic.getTipCard([3, 9, 53], [7, 7], 201)).toEqual({ tipArr: [[9, 53]], lineArr: [201] });
  expect(gameLogic.getPopCardScreenShunzi(cardsOf('3456789'), cardsOf('64'))).toEqual({
    tipArr: cardsOf('578'),
    tip: cardsOf('45678'),
    lineArr: 105,
  });
});
