import type { Cards } from '#games/shuangkou/model/rules/cardCode';
import { passingStateOf } from '../../gateway/stateOf';
import type { World } from '../../gateway/World';
import { type Deal, deal, grantedPicks } from './rules/deal';
import type { RoomRules } from './rules/roomRules';

/** `cards` are by seat, and are filled up to whole hands. Unless it says more, nobody changes places and seat 0 leads. */
export type FixedDeal = Partial<Deal>;

const waitingIn = passingStateOf((_: World): FixedDeal[] => []);

/** For tests: the next hands that begin in this world are dealt like this. */
export const fixDeals = (world: World, ...deals: FixedDeal[]): void => void waitingIn(world).push(...deals);

export function nextFixedDeal(world: World, rules: RoomRules): Deal | undefined {
  const fixed = waitingIn(world).shift();
  if (!fixed) return undefined;
  const picks: Cards[] = [];
  for (const wanted of fixed.cards ?? []) picks.push(grantedPicks(wanted, picks.flat()));
  const { cards, doubled } = deal(rules, world.random, undefined, picks);
  return { doubled, leader: 0, ...fixed, cards };
}
