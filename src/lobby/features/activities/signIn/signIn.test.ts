import { expect, it, vi } from 'vitest';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import dailySignIn from './DailySignInScreen';
import { DailySignIn } from './dailySignIn';
import { readPage, readSigned } from './dailySignInData';
import reSignInCard from './ReSignInCardScreen';
import { ReSignInCard } from './reSignInCard';
import { GetState, lookOf, signAwardMap, stateOfDay, weeksOf } from './signDays';

const lobby = useLobby({ dailySignIn, reSignInCard }, () => {
  vi.setSystemTime(new Date(2025, 5, 2, 9));
  return {};
});

async function openAndSign(): Promise<void> {
  openFeature('dailySignIn');
  await play();
  await until(() => textsIn('dailySignIn').includes('500金币'));
  await press('dailySignIn', '签到');
  await press('awardBox', 'btnTake');
  await press('dailySignIn', '补签');
}

it('signs today, and the missed day with the one card that a double tap buys', async () => {
  const before = lobby.player.gold;
  await openAndSign();
  await press('reSignInCard', '补签');
  expect(textsIn('messageSimpleBox')).toContain('你没有补签卡，请先去获得');

  const cards = ui('reSignInCard').getComponent(ReSignInCard)!;
  cards.onGetBtn();
  cards.onGetBtn();
  await play(3000);
  expect(cards.tipNum.text).toBe('1');
  await press('reSignInCard', '补签');
  await until(() => textsIn('dailySignIn').includes('明日再来'));
  expect(lobby.awards).toEqual([{ gold: 500 }, { gold: 1000 }]);
  expect([isOpen('reSignInCard'), Number(UserData.sr)]).toEqual([false, before + 1500 - 3000]);
});

it('offers gold to a player who cannot pay a card', async () => {
  lobby.player.gold = 2499;
  await openAndSign();
  await press('reSignInCard', '获得');
  expect(textIn('messageBox2')).toBe('您的金币不足，是否立刻补充？');
});

it('opens on the week that is being signed, and turns to that of a milestone', async () => {
  openFeature('dailySignIn');
  await play();
  const signList = Array.from({ length: 30 }, (_, i) => ({ award: { name: `奖${i + 1}` } }));
  const screen = ui('dailySignIn').getComponent(DailySignIn)!;
  screen.setData(readPage({ signList, signDays: 28 }));
  const leaves = () =>
    textsIn('dailySignIn')
      .filter(text => text.startsWith('奖'))
      .slice(0, -4);
  await play();
  expect(leaves()).toEqual(['奖29', '奖30']);
  await press('dailySignIn', 'milestone21');
  await play();
  const third = ['奖15', '奖16', '奖17', '奖18', '奖19', '奖20', '奖21'];
  expect(leaves()).toEqual(third);
  // A short month ends with its fourth week.
  screen.setData(readPage({ signList: signList.slice(0, 28), signDays: 28 }));
  await play();
  expect(leaves()).toEqual(third);
});

it('knows the weeks, states, pictures and sums of a month', () => {
  const month = (days: number) =>
    weeksOf(readPage({ signList: Array(days).fill({}) })).map(week => week.length);
  expect([month(28), month(29)]).toEqual([
    [7, 7, 7, 7],
    [7, 7, 7, 7, 1],
  ]);

  const next = (canReSignDays: number) => stateOfDay(4, { signDays: 3, todayIsSign: 1, canReSignDays });
  expect([next(0), next(3)]).toEqual([GetState.UNCLAIMED, GetState.AVAILABLE]);

  const awards = (...vip: object[]) => readSigned({ vip }).vip;
  const heaps = awards(...[999, 1000, 3999, 4000, 9999, 10_000].map(count => ({ type: 'gold', count })));
  expect(heaps.map(award => lookOf(award).picture?.at(-1)).join('')).toBe('124556');

  const mixed = awards(
    { type: 'gold', count: 100 },
    { type: 'gold', count: 50 },
    { type: 'sdiamond', count: 20 },
    { type: 'card', count: 1 },
    { id: 120199, count: 7 },
  );
  expect(signAwardMap(mixed)).toEqual({ gold: 150, zuanshi: 20, 120199: 7 });
});
