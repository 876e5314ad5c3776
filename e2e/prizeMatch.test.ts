import { afterAll, expect, it, vi } from 'vitest';
import { endMatchDay } from '../practice/features/contests/prizeMatch/days';
import { entrantOf } from '../practice/features/contests/prizeMatch/match';
import { mailsOf } from '../practice/features/profile/mail/mailbox';
import { dealNext, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock, until } from './atTable';
import { useBrowser } from './browser';
import { newCardPlayer } from './cardTable';
import { LeakWatch } from './leaks';
import { reads } from './loggingIn';
import { closes } from './offers';
import { useServers } from './servers';

/** The list of rooms opens at the one that suits the gold, and with more the table would advise a higher room. */
const GOLD = 80_000;

// It is about noon for the servers and the browser alike, so that no run meets the end of the match day.
const hoursBehind = new Date().getUTCHours() - 12;
vi.stubEnv('TZ', `Etc/GMT${hoursBehind < 0 ? '' : '+'}${hoursBehind}`);
afterAll(() => vi.unstubAllEnvs());

useBrowser();
const servers = useServers({ clock: new PatientClock(), pace: 0.05 });

it('plays an entry, pays for a second, buys the gift and wins a prize', async () => {
  const { world } = servers.gateway;
  world.notices.loggingIn.on(({ player }) => {
    if (!player.links.lobby) player.gold = GOLD;
  });
  const leaks = new LeakWatch(world);
  const me = await newCardPlayer(world);
  const { player, account } = me;
  const { diamonds } = account;

  await player.taps('gameBtn1', '大奖赛', '免费报名', '进入游戏');
  await player.seesNo('ZW_Act_Bg');
  for (const [played, begin] of ['高级房', '继续游戏', '继续游戏'].entries()) {
    dealNext(world, QUICK_WIN);
    await player.taps(begin);
    await until(() => me.hand);
    await player.sees(`${played}/3`);
    account.gold = GOLD;
    await me.playsOutByHints();
    await player.sees('resultLayerNew');
  }
  const { count } = entrantOf(account);
  expect(count).toBeGreaterThanOrEqual(300);
  await player.sees('第2次报名额外奖励10%的积分');
  await player.sees(String(count));

  await player.taps('再次报名');
  await player.sees('报名成功！');
  await closes(player, 'messageBox1', '确定');
  await player.sees('0/3');
  expect(account.diamonds).toBe(diamonds - 20);
  await player.taps('btnBack', 'btnQuit');
  await player.isInScene('hall');

  await player.taps('gameBtn1', '大奖赛', '6元');
  await closes(player, 'awardBox', '开心收下');
  await closes(player, 'messageBox1', '确定');
  expect(account.diamonds).toBe(diamonds + 80);
  await player.taps('我的位置');
  await player.sees(String(count));
  await player.taps('ZW_Button_Close', 'btnBack');

  endMatchDay(world);
  const { gold } = account;
  await player.taps('邮件');
  await reads(player, `以${count}积分`);
  await player.taps('领取附件', '开心收下');
  expect(account.gold).toBe(gold + mailsOf(account)[0].items![0].value);
  await leaks.expectNoneOf();
});
