import { expect, it } from 'vitest';
import { useMahjongClient } from '#games/mahjong/client.fixture';
import { gameController2 } from '#games/mahjong/model/controllers/gameController2';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { SpecfData } from '#games/mahjong/model/table/SpecfData';
import { TableData2 } from '#games/mahjong/model/table/TableData2';
import { ENUM_GAME_STEP as Step } from '#games/mahjong/model/tiles/Constants';
import { tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import { fixDeal } from './fixDeal.fixture';
import { expectAllTiles, messagesIn } from './mirror.fixture';
import { listOf } from './round/handMessages';
import { playStories } from './rules/fixedHands.fixture';
import { type Seated, sitDown } from './seated.fixture';

const test = useMahjongClient();

const powers = (at: Seated) => at.all(ML.msgSpecfPower).map(({ nPower }) => nPower);

function select(picks: number[]): void {
  SpecfData.clearSelectedMahs();
  for (const tile of picks) SpecfData.delSpecfMah(tile);
}

async function begin(pickDeals: boolean) {
  const at = await sitDown(test.client, { pickDeals });
  fixDeal(at.world, playStories.drawnHand, at.seat);
  await at.ready();
  return at;
}

it('deals the picked hand and the picked first draw', async () => {
  const at = await begin(true);
  const hand = tiles('1133m 5577s 22p 112z');
  expect(SpecfData.specfMahs()).toHaveLength(136);
  select([...hand, ...tiles('99p')]);
  gameController2.sendSpecfHand();
  await at.wait(0);
  expect(SpecfData.specfMahs()).toHaveLength(123);
  select(tiles('2z'));
  gameController2.sendSpecfDanFang();
  gameController2.sendSpecfEnd();
  await at.wait(0);
  expect(TableData2.getGameStep()).toBe(Step.GAME_STEP_THROW_CHIP_1);

  await at.waitUntil(() => at.isAwaited);
  expect([TableData2.getHandMahs(at.seat), powers(at)]).toEqual([
    [...hand, ...tiles('2z')],
    [3, 0, 8],
  ]);
  await at.move({ is: 'win' });
  expectAllTiles(at);
  expect(messagesIn(at.replayFile()!).filter(each => each.constructor.name.includes('Specf'))).toEqual([]);
});

it('refuses a fifth copy, and ends the picking after a minute', async () => {
  const at = await begin(true);
  const { hand } = at;
  at.say(new ML.msgSpecfHand(listOf(tiles('11111m'))));
  await at.wait(59.9);
  expect([at.hand === hand, powers(at)]).toEqual([true, [3, 3]]);
  await at.wait(0.1);
  at.say(new ML.msgSpecfHand(listOf(tiles('1m'))));
  expect([at.hand === hand, powers(at)]).toEqual([true, [3, 3, 0]]);
});

it('makes picks in play the next draws, for a player who has asked', async () => {
  const at = await begin(true);
  await at.waitUntil(() => at.isAwaited);
  const { hand } = at;
  const picks = tiles('777z');
  at.say(new ML.msgSpecfWall(listOf(picks)));
  expect(at.hand).toBe(hand);

  gameController2.sendSpecfReq();
  await at.wait(0);
  select(picks);
  gameController2.sendSpecfWall();
  gameController2.sendSpecfEnd();
  await at.waitUntil(() => at.all(ML.msgTake).length === 4);
  const draws = at.hand.history.flatMap(deed => (deed.is === 'draw' ? deed.tile : []));
  expect([draws.slice(1), powers(at).at(-1), at.all(ML.msgSpecfEnd).length]).toEqual([picks, 4, 1]);
});

it('knows no picks unless the servers are told to', async () => {
  const at = await begin(false);
  const { wall } = at.hand;
  const picks = listOf(tiles('77z'));
  at.afterStep = () => {
    at.say(new ML.msgSpecfReq());
    at.say(new ML.msgSpecfDanFang({ nDanFang: picks.nMahs[0] }));
    for (const Pick of [ML.msgSpecfHand, ML.msgSpecfWall]) at.say(new Pick(picks));
    at.say(new ML.msgSpecfEnd());
  };
  await at.waitUntil(() => at.isAwaited);
  expect(at.hand.wall.tiles).toEqual(wall.tiles);
  expect(at.received.filter(each => each.constructor.name.includes('Specf'))).toEqual([]);
});
