import { expect, it } from 'vitest';
import { Button } from '#engine';
import { fixDeal } from '../../../../../practice/tables/mahjong/fixDeal.fixture';
import { fanStories } from '../../../../../practice/tables/mahjong/rules/fixedHands.fixture';
import { type Seated, sitDown } from '../../../../../practice/tables/mahjong/seated.fixture';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { TableData2 } from '../../model/table/TableData2';
import { useRealViews } from '../realViews.fixture';
import { isSeen, nodeAt } from '../seated.fixture';

const test = useRealViews();

const tap = (...path: string[]) =>
  nodeAt(...path)
    .getComponent(Button)!
    .click();
const handsBegun = (at: Seated) => at.all(ML.msgStartGame).length;

/** At the local server's table a computer deals and wins at once. */
async function untilResult(): Promise<Seated> {
  const at = await sitDown(test.client);
  fixDeal(at.world, fanStories.平胡, 0);
  await at.waitUntil(() => at.last(ML.msgEndGame));
  await test.client.pass(4500);
  expect(isSeen('Btn_Start')).toBe(true);
  return at;
}

it('leads from the result to the next hand at the same table', async () => {
  const at = await untilResult();
  const { table } = at;
  tap('Btn_Start');
  await at.waitUntil(() => handsBegun(at) === 2);
  expect(at.table).toBe(table);
  expect([isSeen('resultLayer'), isSeen('startBtn'), isSeen('changeTabelBtn')]).toEqual([
    false,
    false,
    false,
  ]);
});

it('leads to a hand at another table, among its players', async () => {
  const at = await untilResult();
  const { table } = at;
  tap('resultLayer', 'btnClose');
  tap('changeTabelBtn');
  await at.waitUntil(() => handsBegun(at) === 2);
  expect(at.table).not.toBe(table);
  expect(at.table.seats.map((_, seat) => TableData2.getPlayerBySeat(seat)?.nickname)).toEqual(
    at.table.seats.map(sitter => sitter?.nickname),
  );
});
