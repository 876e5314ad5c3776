import { expect, it, vi } from 'vitest';
import { UIEmit } from '#framework/uibus/uiEmit';
import { HallData } from '#lobby/base/data/hallData';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textIn, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import { endSessions } from '../../../../../practice/gateway/sessions';
import playAwardInGameLayer from './PlayAwardInGameLayerScreen';
import playAwardLayer from './PlayAwardLayerScreen';
import { passRules } from './passTexts';
import { readPassPage } from './playAwardController';

const lobby = useLobby({ playAwardLayer, playAwardInGameLayer });

it('sells one tier a day, shows its reward once, and closes when its time is over', async () => {
  const before = lobby.player.gold;
  openFeature('playAwardLayer');
  await until(() => isOpen('playAwardLayer'));
  await play(1000);
  await press('playAwardLayer', '18元抢购');
  await press('awardBox', 'btnTake');
  await play(3000);
  expect(lobby.awards).toEqual([
    {
      isOrder: true,
      0: { key: 10000002, value: 25 },
      1: { key: 120368, value: 1 },
      2: { key: 'gold', value: 180_000 },
    },
  ]);
  expect([HallData.getPlayAwardData(), Number(UserData.sr)]).toEqual([
    { cnt: 25, sr: 20_000 },
    before + 180_000,
  ]);
  expect(textsIn('playAwardLayer')).toEqual(
    expect.arrayContaining(['已购买', '畅玩生效中', ' 23小时59分钟']),
  );

  await press('playAwardLayer', '6元抢购');
  expect([textIn('messageBox1'), lobby.orders.length]).toEqual(['每次只能购买一种畅玩礼包哦~', 1]);

  vi.setSystemTime(Date.now() + 86_400_000);
  await play(1500);
  expect(textIn('messageBox1')).toBe('超值畅玩活动已结束');
});

it('hands the store its own id of a tier', () => {
  const goods = { id: 1829, parprice: 600, extID: 'pass.6', gameid: 42108 };
  expect(readPassPage({ goods: [goods] }).goods[0].goods).toMatchObject(goods);
});

it('offers a table the tier that suits its room', async () => {
  const closed = vi.fn();
  openFeature('playAwardInGameLayer').callFun('reqActiveInfo', 3);
  await play(1000);
  UIEmit.emit('playAwardInGameLayer', 'setCloseCallback', closed);
  expect(textsIn('playAwardInGameLayer')).toEqual(
    expect.arrayContaining(['25次', 'x20000', '3.6折', '18元']),
  );
  await press('playAwardInGameLayer', 'btnClose');
  expect([isOpen('playAwardInGameLayer'), closed.mock.calls.length]).toEqual([false, 1]);
});

it('closes with the service’s words when there is no page', async () => {
  endSessions(lobby.player);
  openFeature('playAwardLayer');
  await play(1000);
  expect([isOpen('playAwardLayer'), isOpen('waitingLayer'), textIn('messageBox1')]).toEqual([
    false,
    false,
    '登录信息已失效',
  ]);
});

it('names the games in its rules', () => {
  const gamesOf = (...games: number[]) => passRules(game => games.includes(game))[1].slice(12, -4);
  expect(gamesOf(42092, 42083)).toBe('TupaloTresmo');
  expect(gamesOf(42038, 42205, 42208)).toBe('Fenka双扣、Drova双扣、Mesrin双扣、双扣Wetbo牌和GorvaTupal');
});
