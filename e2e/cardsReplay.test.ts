import { expect, it } from 'vitest';
import { dealNext, SURE_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock } from './atTable';
import { useBrowser } from './browser';
import { newCardPlayer } from './cardTable';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

it('shows a hand again that was played from another seat than the first', async () => {
  const { world } = servers.gateway;
  const guest = await newCardPlayer(world);
  const { player } = guest;
  dealNext(world, SURE_WIN, { shown: { card: 13, first: 3, second: 0 }, swap: [0, 1], leader: 3 });
  await player.taps('快速开始');
  await guest.isOnTurnWith(27);
  expect(guest.seat).toBe(1);
  await guest.playsOutByHints();
  await player.sees('胜 利');
  await player.taps('btnQuit');
  await guest.isBackInLobby();

  await player.taps('headSprite');
  await player.taps('recordToggle');
  await player.taps('回放');
  for (const seat of [0, 1, 2, 3]) await guest.seesCards(27, `HandCardsPos${seat}`);

  await player.taps('playBtn');
  await player.page.waitForFunction(() => window.inspector.findAll('card', 'outCardsPosArr0').length);
  const fastest = player.sees('speed-8x');
  for (let i = 0; i < 3; i++) await player.taps('Button_Right');
  await fastest;
  await player.sees('playerScore');
  await player.sees('playBtn');
  await guest.seesCards(0);

  for (let i = 0; i < 3; i++) await player.taps('Button_Left');
  await player.taps('Button_Replay');
  await player.taps('puaseBtn');
  await player.seesNo('resultLayer');
  expect((await guest.cardsAt()).length).toBeGreaterThan(0);

  await player.taps('Button_Close');
  await guest.isBackInLobby();
});
