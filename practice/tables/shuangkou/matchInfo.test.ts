import { expect, it, vi } from 'vitest';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { enlist, tallyOf } from '../../features/contests/audition/entrant';
import { entrantOf, scoreOf } from '../../features/contests/online/standings';
import { entrantOf as entryOf, setEntrant } from '../../features/contests/prizeMatch/match';
import { VIP_GROWTH, vipOf } from '../../gateway/charges';
import type { Player } from '../../gateway/Player';
import { TestServers } from '../common/servers.fixture';
import { dealNext, QUICK_LOSS, QUICK_WIN } from './deals.fixture';
import { CardGuest, Server } from './table.fixture';

// No hand is to meet the end of a contest's period.
vi.setSystemTime(new Date(2025, 5, 10, 12));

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

const contests = {
  audition: {
    room: [Server.plain, 0, 2000],
    signUp: enlist,
    pointsOf: (player: Player) => tallyOf(player, 'year')!.score - 10_000,
  },
  'online match': {
    room: [Server.onlineMatch, 0, 2000],
    signUp: (player: Player) => (entrantOf(player).isSignedUp = true),
    pointsOf: (player: Player) => scoreOf(player) - 10_000,
  },
  'grand prize match': {
    room: [Server.fenka + 2, 2, 80_000],
    signUp: (player: Player) => setEntrant(player, { signtimes: 1, gamenum: 0, count: 0, best: 0 }),
    pointsOf: (player: Player) => entryOf(player).count,
  },
} as const;

function seatedFor(name: keyof typeof contests): CardGuest {
  const [server, level, gold] = contests[name].room;
  const guest = new CardGuest(new TestServers()).sitDown(server, level, gold).connect();
  contests[name].signUp(guest.player);
  dealNext(guest.servers.world, QUICK_WIN);
  return guest;
}

it.each(['audition', 'online match', 'grand prize match'] as const)(
  'gives a hand of the %s its points although the link is cut, whether or not the player comes back',
  name => {
    const [steady, back, gone] = [seatedFor(name), seatedFor(name), seatedFor(name)];
    steady.playHand();
    for (const guest of [back, gone]) {
      guest.beginHand().move();
      guest.loseLink();
    }
    back.logIn();
    back.connect().playHand();
    gone.servers.passUntil(() => gone.player.record.win === steady.player.record.win);

    const [points, ...others] = [steady, back, gone].map(({ player }) => contests[name].pointsOf(player));
    expect(points).toBeGreaterThanOrEqual(100);
    expect(others).toEqual([points, points]);
    expect(told(back).at(-1)).toEqual(told(steady).at(-1));
  },
);

it.each(['audition', 'online match'] as const)('pays the gold of the %s as its points, 4-2-1', name => {
  const guest = seatedFor(name);
  const { base } = guest.table.room;
  expect([guest.playHand().iScore[0], contests[name].pointsOf(guest.player)]).toEqual([4 * base, 400]);
});

it.each([
  ['audition', 3, 400, 0],
  ['audition', 5, 440, 40],
  ['online match', 5, 400, 0],
] as const)(
  'gives in the %s a VIP of level %i for a win %i points, and takes no more for a loss',
  (name, level, won, extra) => {
    const guest = seatedFor(name);
    vipOf(guest.player).growth = VIP_GROWTH[level - 1];
    dealNext(guest.servers.world, QUICK_LOSS, { leader: 1 });
    const results = [0, 1].map(() => {
      guest.playHand();
      const { nChangeScore, nMatchExtraScore } = guest.last(GL.msgGameMatchInfo)!;
      return [nChangeScore[0], nMatchExtraScore[0]];
    });
    expect(results).toEqual([
      [won, extra],
      [-400, 0],
    ]);
    expect(contests[name].pointsOf(guest.player)).toBe(extra);
  },
);
