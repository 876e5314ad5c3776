import { it } from 'vitest';
import { useBrowser } from './browser';
import { enterLobby } from './enterLobby';
import { reads } from './loggingIn';
import { useServers } from './servers';

useBrowser();
useServers();

it('tells the news of the place', async () => {
  const player = await enterLobby();
  await reads(player, '欢迎尊贵的会员3玩家');
});

it('asks the player who wants to leave', async () => {
  const player = await enterLobby();
  await player.taps('settingBtn');
  await player.taps('切换账号');
  await player.taps('我再想想');
  await player.seesNo('messageBox2');
  await player.taps('切换账号');
  await player.taps('确认退出');
  await player.isInScene('loading');
  await player.sees('游客登录');
});
