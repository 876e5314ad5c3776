import { it } from 'vitest';
import { Player, useBrowser } from './browser';

useBrowser();

it('opens screens over each other, closes them and switches scenes', async () => {
  const player = await Player.open('&scene=demo');
  await player.taps('叠起来');
  await player.taps('确认');
  await player.seesNo('demoMessage');
  await player.taps('btnClose');
  await player.seesNo('demoSetting');
  await player.taps('换场景');
  await player.isInScene('demo2');
});
