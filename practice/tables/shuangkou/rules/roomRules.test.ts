import { expect, it } from 'vitest';
import { shuangKouRules } from '#lobby/features/rooms/private/shuangKouRules';
import { privateRules } from './hand.fixture';

it('reads what the create page writes', () => {
  const rule = [false, true, true, false, false, false];
  const choices = { playerCount: 0, round: 2, laizi: 1, dealCard: 2, baseScore: 3, rule };
  expect(privateRules(shuangKouRules.write(choices, 1, '7'), 42061)).toMatchObject({
    nBoxMode: 1,
    nGameMode: 1,
    nMaxRound: 16,
    nDivided: 9,
    iBase: 10,
    nBombGongType: 2,
    nBombMultiType: 1,
    nSwapSeat: 1,
    nOpenCards: 0,
    nNoShuffleCards: 0,
    nPlayTimeLimit: 0,
    nServicePay: 0,
    nSKMultType: 1,
  });
});

it("takes the page's default for what it does not offer", () => {
  const rules = privateRules('gametype=2;gamezhang=0;MBR=4000;FixedBaseScore=-5;SK_BGT=0;PTL=7;MCNoS=0.5;');
  expect(rules).toEqual(privateRules(shuangKouRules.write(shuangKouRules.byDefault, 3, '7')));
});

it('lets bombs earn nothing in the game without wilds, as its table says', () => {
  expect(privateRules('SK_BGT=1;SK_BMT=1;', 42059)).toMatchObject({ nBombGongType: 2, nBombMultiType: 2 });
});
