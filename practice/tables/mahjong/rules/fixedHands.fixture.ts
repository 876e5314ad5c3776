import type { FixedHand } from './fixedWall.fixture';

/** A fixed hand and how it ends. `shares` is what each seat, from the dealer on, gets at a base of 1. */
export interface Story extends FixedHand {
  fans: number[];
  shares: number[];
}

const THROW = 'discard 7z';
const SETS = '123m 456m 789m';

/** The dealer draws `own`, one a round, makes his moves and wins. */
function solo(
  fans: number[],
  multiple: number,
  hand: string,
  own: string,
  moves: string[] = [],
  replacements = '',
): Story {
  const draws = own.replaceAll(' ', ' _ _ _ ');
  const shares = [6, -2, -2, -2].map(share => share * multiple);
  return { hands: [hand], draws, replacements, moves: [[...moves, 'win']], fans, shares };
}

const KONGS = ['meld 1111m', 'meld 2222s', 'meld 3333p', 'meld 1111z'];

/** Every fan, under the name that the client gives it. */
export const fanStories = {
  平胡: solo([20], 1, `${SETS} 123s 1z`, '1z'),
  七对子: solo([14], 2, '1133m 5577s 22p 127z', '1z'),
  豪华七对: solo([34], 4, '1111m 5577s 22p 127z', '1z'),
  双豪华七对: solo([35], 8, '1111m 5555s 22p 127z', '1z'),
  三豪华七对: solo([36], 16, '1111m 5555s 222p 17z', '1z'),
  清七对: solo([1003], 4, '1133m 5577s 22p 112z', '2z'),
  豪华清七对: solo([1011], 8, '1111m 5577s 22p 112z', '2z'),
  双豪华清七对: solo([1012], 16, '1111m 5555s 22p 112z', '2z'),
  三豪华清七对: solo([1013], 32, '1111m 5555s 2222p 2z', '7z'),
  爆头: solo([1001], 2, `${SETS} 123s 7z`, '9p'),
  财飘: solo([1002], 4, `${SETS} 12s 77z`, '3s 9p', [THROW]),
  双财飘: solo([55], 8, `${SETS} 1s 777z`, '2s 3s 9p', [THROW, THROW]),
  三财飘: solo([56], 16, `${SETS} 7777z`, '1s 2s 3s 9p', [THROW, THROW, THROW]),
  七客: solo([14, 1001], 4, '1133m 5577s 22p 117z', '9p'),
  七飘: solo([14, 1002], 8, '1133m 5577s 22p 177z', '1z 9p', [THROW]),
  豪华七客: solo([34, 1001], 8, '1199m 5599s 11z 777z', '7z'),
  杠开: solo([1004], 2, '1111m 456m 789m 12s 1z', '3s', KONGS.slice(0, 1), '1z'),
  双杠开: solo([1005], 4, '1111m 2222s 789m 5p 1z', '6p', KONGS.slice(0, 2), '7p 1z'),
  三杠开: solo([1006], 8, '1111m 2222s 3333p 1z', '5m', KONGS.slice(0, 3), '67m 1z'),
  四杠开: solo([1007], 16, '1111m 2222s 3333p 1z', '1z', KONGS, '1122z'),
  杠爆: solo([1004, 1001], 4, '1111m 456m 789m 12s 7z', '3s', [KONGS[0]], '9p'),
  杠飘: solo([61], 8, '1111m 456m 789m 1s 77z', '2s 9p', [KONGS[0], THROW], '3s'),
  飘杠: solo([62], 8, '111m 456m 789m 12s 77z', '3s 1m', [THROW, KONGS[0]], '9p'),
  双飘杠: solo([1004, 55], 16, '111m 456m 789m 1s 777z', '2s 3s 1m', [THROW, THROW, KONGS[0]], '9p'),
  抢杠胡: {
    hands: ['5p', '55p', `${SETS} 46p 11z`],
    draws: '_ _ _ _ 5p',
    moves: [['discard 5p'], ['meld 555p', 'meld 5555p'], ['win']],
    fans: [90],
    shares: [0, -8, 8, 0],
  },
} satisfies Record<string, Story>;

const FEEDING = ['discard 1m', 'discard 1s', 'discard 1p'];
const TAKING = ['meld 123m', 'discard 9m', 'meld 123s', 'discard 9s', 'meld 123p', 'discard 9p'];
const threeChows = {
  hands: ['1456m 1456s 1456p 4z', '239m 239s 239p 2233z'],
  draws: '6z _ _ 6z _ _ 6z _ _ 4z 2z',
};

/** All three want the dealer's first discard: for a chow, for a pung, and to win. */
const wanted = {
  rule: { nHuType: 0 },
  laoZhuang: 3,
  hands: ['5p', '46p', '55p', `${SETS} 46p 11z`],
};

export const playStories = {
  claimedKong: {
    hands: ['5p', '', `555p ${SETS} 1z`],
    replacements: '1z',
    moves: [['discard 5p'], [], ['meld 5555p', 'win']],
    fans: [1004],
    shares: [-4, -2, 8, -2],
  },
  addedKong: {
    hands: ['5p', `55p ${SETS} 12z`],
    draws: '_ _ _ _ 5p',
    replacements: '1z',
    moves: [['discard 5p'], ['meld 555p', 'discard 2z', 'meld 5555p', 'win']],
    fans: [1004],
    shares: [-4, 8, -2, -2],
  },
  competingClaims: {
    ...wanted,
    moves: [['discard 5p'], ['meld 456p'], ['meld 555p'], ['win']],
    fans: [20],
    shares: [-8, 0, 0, 8],
  },
  feederPays: { ...threeChows, moves: [FEEDING, [...TAKING, 'win']], fans: [20], shares: [-4, 4, 0, 0] },
  takerPays: { ...threeChows, moves: [[...FEEDING, 'win'], TAKING], fans: [20], shares: [6, -6, 0, 0] },
  whiteDragonInAChow: {
    turnedUp: '5m',
    hands: ['4m', '39m 123s 456s 78p 117z'],
    draws: '_ _ _ _ 5m',
    moves: [['discard 4m'], ['meld 34m 7z', 'discard 9m', 'win']],
    fans: [20],
    shares: [-2, 4, -1, -1],
  },
  drawnHand: { hands: [], moves: [], fans: [], shares: [0, 0, 0, 0] },
} satisfies Record<string, Story>;
