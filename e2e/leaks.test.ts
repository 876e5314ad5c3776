import { expect, it } from 'vitest';
import type { pfbm } from '#framework/ui/pfbm';
import { bonusesOf } from '../practice/features/contests/prizeMatch/bonuses';
import { smsOf } from '../practice/features/contests/prizeMatch/reminder';
import { until } from './atTable';
import { useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { LeakWatch } from './leaks';
import { fill } from './loggingIn';
import { useServers } from './servers';

declare global {
  interface Window {
    pfbm: typeof pfbm;
  }
}

useBrowser();
const servers = useServers();

async function aWatchedGuest() {
  const { world } = servers.gateway;
  const leaks = new LeakWatch(world);
  const player = await enterLobby();
  return { leaks, player, account: await accountOf(player, world) };
}

it('finds a secret in each of the places, however it is spelled', async () => {
  const { leaks, player } = await aWatchedGuest();
  await leaks.expectNoneOf();
  await player.page.evaluate(
    async session => {
      console.log('a form', { deep: { inside: { name: '王小明' } } });
      console.warn(Uint8Array.from(session));
      localStorage.setItem('kept', btoa('hunter2007'));
      sessionStorage.setItem('kept', encodeURIComponent('幸福路8号'));
      await cookieStore.set('kept', '11010519491231002X');
      const { receiver } = window.practiceSettings.analytics as { receiver: string };
      await fetch(receiver, { method: 'POST', mode: 'no-cors', body: '{"label":"13800000000"}' });
      const opening = indexedDB.open('plain');
      opening.onupgradeneeded = () =>
        opening.result.createObjectStore('cards').put(new TextEncoder().encode('1234-5678'), 'card');
      await new Promise(done => opening.addEventListener('success', done));
    },
    [...leaks.sessions[0]],
  );
  const secrets = ['王小明', 'hunter2007', '幸福路8号', '11010519491231002x', '13800000000', '1234-5678'];
  expect(await leaks.find(...secrets, 'never told')).toEqual([
    'console: 王小明',
    'stored log: 王小明',
    'local: hunter2007',
    'session: 幸福路8号',
    'cookies: 11010519491231002x',
    'analytics: 13800000000',
    'databases: 1234-5678',
    'console: a session',
  ]);
});

it('keeps the number and the code of a text message', async () => {
  const { leaks, player, account } = await aWatchedGuest();
  const [MOBILE, CODE] = ['13800138000', 'Q7W3ZK'];
  // No button leads to this dialog.
  await player.page.evaluate(() => void window.pfbm.async().ui('daJiangSaiBaoMing').show().autoTop());
  await fill(player, 'phone', MOBILE);
  await player.taps('获取验证码');
  await until(() => smsOf(account).code);
  // Six digits could stand in some time or amount by chance.
  smsOf(account).code = CODE;
  await fill(player, 'code', CODE);
  await player.taps('设置提醒');
  await player.seesNo('daJiangSaiBaoMing');
  expect(bonusesOf(account).hasReminder).toBe(true);
  await leaks.expectNoneOf(MOBILE, CODE);
});
