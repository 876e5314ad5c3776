import { expect, it } from 'vitest';
import { Label } from '#engine';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textsIn, ui, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import hourLoginAward from '../loginAwards/HourLoginAwardScreen';
import { HOUR_SCRIPT } from '../loginAwards/hourSlots';
import dibaoLayer from '../rescue/DibaoLayerScreen';
import { dailySignInController } from '../signIn/dailySignInController';
import { SignInType } from '../signIn/dailySignInData';
import { hourlyCard, reliefCard, returnCard, signInCard, subsidyCard, videoCard } from './cards';
import fuLiLayer from './FuLiLayerScreen';

const lobby = useLobby({ fuLiLayer, dibaoLayer, hourLoginAward });

async function open(): Promise<string[]> {
  HallData.setUIInfo({ videoAd: 1 });
  HallData.setBrokenData({ nBAward: 3000, nApplyCount: 3 });
  openFeature('fuLiLayer');
  await play(1000);
  return textsIn('fuLiLayer');
}

it("shows a new player the day's videos and his subsidy, but no relief beside the lucky sign", async () => {
  const texts = await open();
  expect(texts).toEqual(expect.arrayContaining(['每日签到', '金币x500', '可领3次', '今天可领3次']));
  expect(texts.filter(text => ['救济金', '免费钻石', '回馈礼包'].includes(text))).toEqual([]);
});

it('pays the relief to a player without a lucky sign', async () => {
  Object.assign(lobby.player, { account: 'broke', gold: 620 });
  await lobby.sync();
  await open();
  await press('fuLiLayer', 'relief');
  expect([isOpen('dibaoLayer'), Number(UserData.sr)]).toEqual([true, 7620]);
  expect(textsIn('fuLiLayer')).toContain('今日可领3次');
});

const caption = (card: string) => ui('fuLiLayer').find(card)!.getComponentsInChildren(Label).at(-1)?.text;

it('says what a tap will do, also after the sign-in on top of it', async () => {
  await open();
  expect(['sign-in', 'video-gold', 'subsidy'].map(caption)).toEqual(['领取', '观看', '说明']);
  const ask = dailySignInController;
  ask.getBuySignInAndReSignInInfo(SignInType.signIn, () => ask.getActivePageInfo(() => {}));
  await play();
  expect(caption('sign-in')).toBe('补签');
  const page = { signDays: 1, todayIsSign: 1, canReSignDays: 0 };
  expect([signInCard(page), returnCard(0)]).toEqual([{ isDone: true }, { action: '前往' }]);
});

it('offers the hourly gold until it is claimed, also to a player who has only looked', async () => {
  lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, HOUR_SCRIPT);
  await open();
  await press('fuLiLayer', 'hourly');
  await press('hourLoginAward', 'btnClose');
  expect(caption('hourly')).toBe('领取');
  await press('fuLiLayer', 'hourly');
  await press('hourLoginAward', '领取');
  await play();
  expect(caption('hourly')).toBe('已领取');
});

const help = { nCountDown: 9, nMaxGotFree: 3, nCntGotFree: 1, nMaxGotPayed: 3 };
const videos = { awardType: 1, awardList: [500, 800, 1000] };

it('tells on each card what is left', () => {
  expect([2, 0].map(awardCnt => videoCard('金币', { ...videos, awardCnt }))).toEqual([
    { amount: '金币x800', count: '可领2次' },
    { isDone: true, count: '可领0次' },
  ]);
  expect([1, 0].map(left => reliefCard(3000, left).isDone)).toEqual([false, true]);
  expect([help, { ...help, nIsPayed: 1 }, { ...help, nCountDown: 0 }].map(subsidyCard)).toEqual([
    { count: '今天可领2次' },
    { count: '今天可领5次' },
    false,
  ]);
  const slots = (...states: number[]) => states.map(state => ({ state }));
  expect([{ open: 0 }, [], null, slots(1, 2, 0), slots(2, 0)].map(hourlyCard)).toEqual([
    false,
    false,
    { isDone: true },
    { isDone: true },
    { isDone: false },
  ]);
});
