import { expect, it } from 'vitest';
import { DataUI } from './dataUI';

it('shares a marked property among the instances of its class and tells the marked methods', () => {
  const heard: unknown[] = [];
  class Purse {
    readonly className = 'Purse';
    @DataUI.dataUI() accessor coins = 5;
    @DataUI.dataUI(true, false) accessor rank = 1;
    @DataUI.dataUI() accessor owner: string | undefined;
  }
  class Label {
    isValid = true;
    constructor(readonly name: string) {}
    @DataUI.dataUICB('coins', 'Purse')
    @DataUI.dataUICB('rank', 'Purse')
    @DataUI.dataUICB('owner', 'Purse')
    show(value: unknown, last: unknown) {
      heard.push([this.name, value, last]);
    }
  }
  const labels = [new Label('a'), new Label('b')];
  const purse = new Purse();
  purse.coins = 7;
  expect(new Purse().coins).toBe(7);
  expect(heard.splice(0)).toEqual([
    ['a', 7, 5],
    ['b', 7, 5],
  ]);
  labels[0].isValid = false;
  purse.coins = 7;
  purse.rank = 1;
  DataUI.dataUIActive('coins', 'Purse', false);
  purse.coins = 8;
  purse.coins = 9;
  // The first value is no change.
  purse.owner = 'me';
  purse.owner = 'you';
  expect(heard).toEqual([
    ['b', 7, 7],
    ['b', 'you', 'me'],
  ]);
  expect(purse.coins).toBe(9);
});

it('watches a property of one object without touching others of its class', () => {
  const heard: unknown[] = [];
  const [mine, yours] = [{ score: 1 }, { score: 2 }];
  const hear = (...change: unknown[]) => heard.push(change);
  DataUI.addDataUIListion('score', mine, hear);
  DataUI.addDataUIListion('score', yours, () => heard.push('yours'));
  mine.score = 1;
  mine.score = 3;
  expect([mine.score, yours.score]).toEqual([3, 2]);
  DataUI.removeDataUIListion('score', mine, hear);
  mine.score = 4;
  DataUI.dataUIClear();
  yours.score = 5;
  expect(heard).toEqual([[3, 1]]);
  expect([mine.score, yours.score]).toEqual([4, 5]);
});
