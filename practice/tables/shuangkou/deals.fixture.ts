import { faceOf } from '#games/shuangkou/model/rules/cardCode';
import { cardsOf } from '#games/shuangkou/model/rules/cards.fixture';
import type { World } from '../../gateway/World';
import { type FixedDeal, fixDeals } from './fixedDeals';
import { DECK } from './rules/deal';

/** The next hand's faces by seat, such as "3333 TT s"; the rest is chance. Unless told otherwise, seat 0 leads. */
export function dealNext(world: World, hands: readonly string[], more: FixedDeal = {}): void {
  const left = [...DECK];
  const draw = (like: number) => {
    const at = left.findIndex(card => faceOf(card) === faceOf(like));
    return left.splice(at, 1)[0];
  };
  fixDeals(world, { cards: hands.map(hand => cardsOf(hand).map(draw)), ...more });
}

const NO_BOMB = '33 44 55 66 77 88 99 TT JJ QQ KK AA 22 s';

/** Seat 0 can beat whatever the opponents play. His cards stand as the table sorts them. */
export const SURE_WIN = ['bb 2222 AAA KKKK JJJJ 9999 87654 3', NO_BOMB, '', NO_BOMB];

const ONE_RUN = '333 444 555 666 777 888 999 TTT JJJ';

/** Seat 0 and his partner each go out with one play. */
export const QUICK_WIN = [ONE_RUN, '', 'QQQQQQQQ KKKKKKKK AAAAAAAA sbb', ONE_RUN];

/** The same for the opponents, when seat 1 leads. */
export const QUICK_LOSS = [QUICK_WIN[3], ...QUICK_WIN.slice(0, 3)];
