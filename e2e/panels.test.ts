import { it } from 'vitest';
import { useBrowser } from './browser';
import { enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
useServers();

it('tells the news of the place', async () => {
  const player = await enterLobby();
  await player.sees('恭喜玩家西溪渔夫升级为会员7，享受更多特权！');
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
