import { expect, it } from 'vitest';
import { FOR_EVER, NEVER } from '#lobby/base/props/catalogue/prop';
import { WHITE_LADY } from '#lobby/features/inventory/roles/roleConfig';
import { vipOf } from '../../../gateway/charges';
import { DAY, ManualClock } from '../../../gateway/clock';
import { gold, grant, timed } from '../../../gateway/goods';
import { goodsWithId, termsOf } from '../../../gateway/goods/sell';
import { testWorld } from '../../../gateway/world.fixture';
import { claimBonus } from '../../../tables/common/house';
import { ownedBy, putOn, slotOf } from '../wardrobe';
import '../../shop/store/gold';
import { saleRows } from './sale';

function newPlayer() {
  const clock = new ManualClock();
  const player = testWorld({ clock }).players.known('a', 'a');
  const wearLady = () => {
    grant(player, [timed(WHITE_LADY, FOR_EVER)]);
    putOn(player, WHITE_LADY, slotOf(WHITE_LADY)!);
  };
  return { clock, player, wearLady };
}

it('sells the role for less only during the sale, and to nobody who has it for good', () => {
  const { clock, player, wearLady } = newPlayer();
  const offered = () =>
    saleRows(player)
      .filter(({ id }) => !goodsWithId(id)!.refusal!(player, {}))
      .map(({ id }) => id);
  expect(offered()).toEqual([2701, 2702]);
  clock.advance(6 * DAY + 3 * 3600 + 1);
  expect(offered()).toEqual([2702]);
  wearLady();
  expect(offered()).toEqual([]);
});

it("adds to the lady's wins up to a limit a day", () => {
  const { clock, player, wearLady } = newPlayer();
  const bonuses = (...scores: number[]) => scores.map(score => claimBonus(player, score, score > 0).role);
  expect(bonuses(1000)).toEqual([0]);
  wearLady();
  expect(bonuses(-1000, 1000, 9_000_000, 1000)).toEqual([0, 50, 299_950, 0]);
  clock.advance(DAY);
  expect(bonuses(1000)).toEqual([50]);
});

it("adds to the day's first heap of gold, unless it is the smallest", () => {
  const { clock, player, wearLady } = newPlayer();
  const buy = (id: number) => {
    const { attach } = termsOf(goodsWithId(id)!, player);
    goodsWithId(id)!.bought!(player, {});
    return attach;
  };
  expect(buy(1477)).toEqual([]);
  wearLady();
  expect([1476, 1477, 1477].map(buy)).toEqual([[], [gold(8000)], []]);
  clock.advance(DAY);
  expect(buy(1477)).toEqual([gold(8000)]);
});

it('lets him wear what he owns or his VIP level opens, and no chat pack', () => {
  const { player } = newPlayer();
  const wears = (...ids: number[]) => ids.map(id => putOn(player, id, slotOf(id)!));
  expect(wears(120189, 120203, 120187, 120204, 120339)).toEqual([true, true, false, false, false]);
  vipOf(player).growth = 1000;
  expect(wears(120204, 120339, 120340)).toEqual([true, true, false]);
  expect([ownedBy(player).dresses[120339].end, slotOf(120404)]).toEqual([NEVER, undefined]);
});
