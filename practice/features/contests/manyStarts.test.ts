/*
 * Follows one player of the online match through several starts of the servers on the same file.
 * `startOn` sets the clock to a day, starts the contests and logs him in; `on` runs a visit and
 * closes the store, so that the next start finds what the last one left. Sign-up, score, details
 * and prizes thus have to outlast a restart.
 */
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { MATCH_PATH } from '#lobby/features/contests/online/certificates';
import { readBoard } from '#lobby/features/contests/online/replies';
import { testFolder } from '../../folder.fixture';
import { DAY, ManualClock } from '../../gateway/clock';
import { gold } from '../../gateway/goods';
import { Store } from '../../gateway/store/Store';
import { testWorld } from '../../gateway/world.fixture';
import { actsOf } from '../activities/servers.fixture';
import { mailsOf } from '../profile/mail/mailbox';
import { contests } from '.';

const MATCH_SERVER = 4127;
const DETAILS = {
  name: '林小岚',
  mobile: '13800001234',
  province: '浙江省',
  city: '杭州市',
  addr: '湖滨路8号',
};

/** A start of the servers on a day of June 2025, and what the player then finds. */
function startOn(day: number, file: string) {
  // Months count from 0, so 5 is June, and a day past 30 runs on into July: 33 is 3 July and 45 is
  // 15 July.
  const clock = new ManualClock(new Date(2025, 5, day, 9).getTime() / 1000);
  const world = testWorld({ clock, store: new Store(file) });
  // This has to come before the login is told, since `start` registers the listener that looks at
  // the time of the match.
  for (const feature of contests) feature.start?.(world);
  const player = world.players.known('player', 'player');
  const { ask, play } = actsOf(player);
  world.notices.loggingIn.tell({ player, ext: {} });
  const get = (page: string, fields = {}) => ask(`GET /${MATCH_PATH}/${page}`, fields);
  return {
    clock,
    world,
    get,
    post: (page: string, fields = {}) => ask(`POST /${MATCH_PATH}/${page}`, fields) as { code: number },
    play: (hands: number) => play(hands, { room: world.rooms.find(MATCH_SERVER, 0) }),
    match() {
      // Type 0 lets the server choose the board that is being held. `lifetime` is 0 once the match
      // is over.
      const { lifetime, person } = readBoard((get('getrank', { type: 0 }) as { data: unknown }).data);
      return { runs: lifetime! > 0, ...person };
    },
    // A picture comes as content with a `body`, a refusal without one.
    certificates: () => ['getjoincert', 'certthirty'].filter(page => 'body' in (get(page) as object)),
    prizes: () =>
      mailsOf(player)
        .filter(({ subject }) => subject.includes('线上赛'))
        .flatMap(({ items }) => items),
  };
}

it('lets winners fetch what the online match has brought them, and begins the next by the clock', () => {
  const file = join(testFolder(), 'world.db');
  const on = <T>(day: number, visit: (servers: ReturnType<typeof startOn>) => T): T => {
    const servers = startOn(day, file);
    const seen = visit(servers);
    servers.world.store.close();
    return seen;
  };

  on(10, ({ play, post }) => {
    post('apply');
    play(3);
    post('fillpersonalinfo', DETAILS);
  });
  // Three won hands of 100 points each on top of the starting 10,000.
  expect(on(20, ({ match }) => match())).toMatchObject({ runs: true, count: 10_300 });
  // Two starts after the end must find the same: the score stands still and the prizes are not
  // sent a second time.
  for (const day of [30, 33])
    expect(on(day, ({ certificates, match, prizes }) => [match(), certificates(), prizes()])).toEqual([
      { runs: false, count: 10_300, rank: expect.any(Number) },
      ['getjoincert', 'certthirty'],
      [gold(80_000), gold(30_000)],
    ]);

  // The next one, in which he doesn't play, ends while the servers stay up.
  on(45, ({ certificates, clock, match, prizes }) => {
    // A new match has begun, so the score is back at 10,000 and he has no place. His sign-up, his
    // played hand and his details still count, which leaves him the certificate for joining.
    expect([match(), certificates()]).toEqual([{ runs: true, count: 10_000, rank: 0 }, ['getjoincert']]);
    const weeks = Array.from({ length: 6 }, () => {
      clock.advance(7 * DAY);
      return match().runs;
    });
    // Both a running and an ended match were seen in the six weeks, and without a hand in it he
    // gets nothing beyond the two earlier prizes.
    expect([new Set(weeks).size, prizes().length]).toEqual([2, 2]);
  });
});
