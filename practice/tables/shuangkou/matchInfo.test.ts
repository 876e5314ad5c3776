import { expect, it } from 'vitest';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { entrantOf } from '../../features/contests/online/standings';
import { TestServers } from '../common/servers.fixture';
import { dealNext, QUICK_LOSS, QUICK_WIN } from './deals.fixture';
import { CardGuest, Server } from './table.fixture';

const told = (guest: CardGuest) =>
  guest
    .all(GL.msgGameMatchInfo)
    .map(({ bResult, bSignUp, nChangeScore, nMatchScore }) => [
      bResult,
      bSignUp[0],
      nChangeScore[0],
      nMatchScore[0],
    ]);

it("tells the score in a contest's room, which counts from the first deal after the sign-up", () => {
  const servers = new TestServers();
  const guest = new CardGuest(servers).sitDown(Server.onlineMatch, 0, 2000).connect();
  dealNext(servers.world, QUICK_WIN);
  dealNext(servers.world, QUICK_WIN);
  dealNext(servers.world, QUICK_LOSS, { leader: 1 });

  guest.beginHand();
  entrantOf(guest.player).isSignedUp = true;
  for (let hand = 0; hand < 3; hand++) guest.playHand();
  expect(told(guest)).toEqual([
    [false, false, 0, 0],
    [true, true, 0, 10_000],
    [true, true, 400, 10_400],
    [true, true, -400, 10_000],
  ]);
});

it('tells none in other rooms', () => {
  const guest = new CardGuest(new TestServers()).sitDown(Server.fenka, 0, 2000).connect();
  guest.playHand();
  expect(told(guest)).toEqual([]);
});

it('counts a hand that is played out while the link is lost', () => {
  const servers = new TestServers();
  const guest = new CardGuest(servers).sitDown(Server.onlineMatch, 0, 2000).connect();
  const entrant = Object.assign(entrantOf(guest.player), { isSignedUp: true });
  dealNext(servers.world, QUICK_WIN);
  guest.beginHand().move();
  guest.loseLink();
  servers.passUntil(() => entrant.hasPlayed);
  expect(entrant.score).toBe(10_400);
});
