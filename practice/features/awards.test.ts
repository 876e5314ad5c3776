/*
 * Asks the lobby's award scripts through lobbyAwardController as a logged-in player, and checks
 * the answers against the gold that he gains. The steps share one player, so their order matters.
 */
import { expect, it, vi } from 'vitest';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { useLoggedInPlayer } from '../gateway/player.fixture';

const test = useLoggedInPlayer();

/** What the client hears of a script's answer. */
const ask = (type: number, parameters: object) =>
  new Promise<unknown>(done => {
    // The handler has to be in place before the request, whose answer settles the promise.
    lobbyAwardController.onHandleMsgNew((_, data) => done(data));
    lobbyAwardController.onReqLobbyAward({ ...parameters }, type);
  });

it('pays for tasks, and for no video that was not offered', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { player } = test;
  const before = player.gold;
  const claim = () => ask(7827, { cmdid: 2, key: 'play' });
  expect(await ask(7827, { cmdid: 1 })).toMatchObject({ alive: 1, play: { cnt: 12, max: 5, lvl: 2 } });
  expect([await claim(), await claim(), await claim()]).toEqual([
    { flag: 1, award: 2000 },
    { flag: 1, award: 4000 },
    { flag: 2 },
  ]);
  expect(await ask(7827, { cmdid: 2, key: '__proto__' })).toEqual({ flag: 2 });
  expect(await ask(7755, { awardType: 2, reqType: 'getAwardEx' })).toMatchObject({ award: 0 });
  // 2000 and 4000 from the two paid claims; the refused ones add nothing.
  expect(player.gold).toBe(before + 6000);
});
