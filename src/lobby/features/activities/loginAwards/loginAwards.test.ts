import { expect, it, vi } from 'vitest';
import { allowsVideoBonus } from '#lobby/base/boxes/videoBonus';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textIn, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import { claimLuckySign } from '../../../../../practice/features/activities/loginAwards/luckySign';
import hourLoginAward from './HourLoginAwardScreen';
import { HOUR_SCRIPT } from './hourSlots';
import loginLuckAward from './LoginLuckAwardScreen';
import { vipHint } from './luckySign';

const lobby = useLobby({ hourLoginAward, loginLuckAward }, () => {
  vi.setSystemTime(new Date(2025, 5, 2, 9));
  return {};
});

it('pays the slot that is open', async () => {
  const before = lobby.player.gold;
  openFeature('hourLoginAward');
  await play(1000);
  // The slots are not told again, so the screen itself has marked the one that was paid.
  vi.spyOn(lobbyAwardController, 'onReqLobbyAward').mockImplementation(() => {});
  await press('hourLoginAward', '领取');
  expect(textsIn('hourLoginAward')).toEqual(
    expect.arrayContaining(['00:00-12:00', '已领取', '12:00-23:59', '未开启']),
  );
  expect([lobby.awards, Number(UserData.sr)]).toEqual([[{ gold: 2000 }], before + 2000]);
});

it('tells of a slot that has ended while the screen was open', async () => {
  openFeature('hourLoginAward');
  await play();
  await until(() => textsIn('hourLoginAward').includes('领取'));
  vi.spyOn(lobby.world.clock, 'now').mockReturnValue(new Date(2025, 5, 2, 12).getTime() / 1000);
  await press('hourLoginAward', '领取');
  expect(textsIn('messageSimpleBox')).toContain('福利已过期，请在规定时间内领取~');
  expect([lobby.awards, isOpen('waitingLayer')]).toEqual([[], false]);
});

it('tells of an activity that has ended, of which no slots are told', async () => {
  openFeature('hourLoginAward');
  await play(1000);
  vi.spyOn(lobbyAwardController, 'reqAwardInfo').mockImplementation((data, _type, _game, answer) =>
    answer([data.includes('cmdid=2') ? 'respSkHourLoginAward' : 'respSkHourLoginInfo', '']),
  );
  await press('hourLoginAward', '领取');
  expect([textIn('messageSimpleBox'), isOpen('waitingLayer')]).toEqual(['福利活动已结束', false]);
  lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, HOUR_SCRIPT);
  await play();
  expect(textIn('messageSimpleBox')).toBe('活动已结束');
});

it('pays the lucky sign also by its close button, and goes with the reward', async () => {
  openFeature('loginLuckAward');
  await press('loginLuckAward', 'btnClose');
  expect([lobby.awards, isOpen('loginLuckAward')]).toEqual([[{ gold: 3000 }], true]);
  expect(textsIn('loginLuckAward')).not.toContain('-1');
  await press('awardBox', 'btnTake');
  expect(isOpen('loginLuckAward')).toBe(false);
});

it('closes a lucky sign that was taken already', async () => {
  claimLuckySign(lobby.player);
  openFeature('loginLuckAward');
  await press('loginLuckAward', '领取');
  expect([lobby.awards, isOpen('loginLuckAward')]).toEqual([[], false]);
});

it('offers the video only to older accounts without a rank, and names the next rank', () => {
  const allows = (age: number, level: number) => {
    HallData.setLobbyUserAwardInfo({ registerTime: Math.ceil(Date.now() / 1000) - age });
    HallData.setUIInfo({ videoAd: 1 });
    HallData.setLobbyVipLv(level);
    return allowsVideoBonus();
  };
  expect([allows(691_200, 0), allows(691_201, 0), allows(691_201, 1)]).toEqual([false, true, false]);
  const hints = [3, 10].map(level => vipHint(level, 3000, 4000).replace(/<.*?>/g, ''));
  expect(hints).toEqual(['升级 会员4 每天可获得 4000 金币', ' 会员10 每天可获得 3000 金币']);
});
