import { expect, it } from 'vitest';
import { shortAmount } from '#framework/format/amounts';
import { COMEBACK_SCRIPT } from '#lobby/features/activities/comeback/wire';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { LeakWatch } from './leaks';
import { logIn, openLogin } from './loggingIn';
import { closes, pays, presses } from './offers';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

it('follows a poster to the lucky box, opens the box and buys it', async () => {
  const player = await enterLobby();
  const account = await accountOf(player, servers.gateway.world);
  const before = account.gold;
  await player.taps('actNode');
  await presses(player, 'activityLayer', '幸运宝盒');
  await player.sees('限时');
  await presses(player, 'activityLayer', 'wall');
  await player.sees('btnShake');
  await player.seesNo('waitingLayer');
  await player.taps('btnShake');
  await player.sees('再开一次');
  await pays(player, 'luckyBoxLayer');
  await player.seesNo('luckyBoxLayer');
  await player.seesNo('luckyBoxBtn');
  expect(account.gold).toBeGreaterThan(before);
  await player.sees(shortAmount(account.gold, 2));
});

it('welcomes a player back with a letter, and leads him to his tasks', async () => {
  const { world } = servers.gateway;
  // The letter is the only popup that may open.
  world.intercept = message => {
    world.options.popups = message instanceof ToolProtocol.ReqAwardInfo && message.type === COMEBACK_SCRIPT;
    queueMicrotask(() => Object.assign(world.options, { popups: false }));
    return false;
  };
  const leaks = new LeakWatch(world);
  const player = await openLogin('账号登录');
  await logIn(player, 'backagain', 'secret123');
  await player.sees('btnOpen');
  const account = world.players.named('backagain')!;
  const before = account.gold;
  await presses(player, 'natureBackGift', 'btnOpen');
  await presses(player, 'natureBackGift', 'btnGetAward');
  await closes(player, 'awardBox', '开心收下');
  await player.sees('原价:18元');
  await closes(player, 'natureBackTask');
  await player.sees('natureBackBtn');
  expect(account.gold).toBe(before + 20_000);
  await player.sees(shortAmount(account.gold, 2));
  await leaks.expectNoneOf('secret123');
});
