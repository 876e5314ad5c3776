import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { endOnlineMatch } from '../practice/features/contests/online/period';
import { entrantOf } from '../practice/features/contests/online/standings';
import { dealNext, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock, until } from './atTable';
import { useBrowser } from './browser';
import { newCardPlayer } from './cardTable';
import { LeakWatch } from './leaks';
import { fill } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

const [NAME, MOBILE, STREET] = ['林小湖', '13812345678', '湖滨路1号'];

it('signs up, wins a hand, registers and fetches both certificates', async () => {
  const { world } = servers.gateway;
  const leaks = new LeakWatch(world);
  const guest = await newCardPlayer(world);
  const { player, account } = guest;
  const openMatch = () => player.taps('gameBtn1', 'Toggle42059', 'xianShangSai');
  const saves = async () => {
    const download = player.page.waitForEvent('download');
    await player.taps('保存证书');
    return readFileSync(await (await download).path(), 'utf8');
  };

  await openMatch();
  await player.sees('三步参赛');
  await player.taps('btnBack');
  await player.sees('未报名');
  dealNext(world, QUICK_WIN);
  await player.taps('立即报名', '前往对局');
  await guest.isOnTurnWith(27);
  expect(guest.table!.room.name).toBe('线上赛房');
  await player.sees('10000');
  await guest.playsOutByHints();
  await player.sees('+400');
  await player.sees('10400');
  await player.taps('btnQuit');
  await guest.isBackInLobby();

  endOnlineMatch(world);
  await openMatch();
  await player.sees('10400');
  await player.sees('已结束');
  await player.page.waitForFunction(() => localStorage._localData_.includes('HAD_PLAY_GAME":1'));
  await player.taps('领取证书', '前往登记', 'province', 'item_3');
  await fill(player, 'EditName', NAME, MOBILE, STREET);
  await player.taps('提交信息');
  await until(() => entrantOf(account).details.name);
  await player.page.waitForFunction(() => localStorage._localData_.includes('WRITE_PERSON_INFO'));
  await player.taps('btnBack', '领取证书');
  await player.sees(NAME);
  expect(await saves()).toContain(NAME);
  await player.taps('Toggle2');
  expect(await saves()).toContain('双扣王者');
  await leaks.expectNoneOf(NAME, MOBILE, STREET);
});
