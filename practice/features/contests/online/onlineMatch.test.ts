/*
 * Plays the online match through its pages and through the notices of hands, with a clock that the
 * cases move. `match` sets up servers with one player, and helpers that ask a page, play hands in
 * the match's room and collect the prizes from the mail. The cases cover scoring, the end of a
 * match, its rivals, the shortcuts, refused details and certificates.
 */
import { expect, it } from 'vitest';
import { MATCH_PATH } from '#lobby/features/contests/online/certificates';
import { BoardType, readBoard } from '#lobby/features/contests/online/replies';
import { DAY } from '../../../gateway/clock';
import { gold } from '../../../gateway/goods';
import type { HandEnded } from '../../../gateway/notices';
import type { HttpRequest } from '../../../serveHttp';
import { serversWith } from '../../activities/servers.fixture';
import { mailsOf } from '../../profile/mail/mailbox';
import { shortcutsPage } from '../common/shortcutsPage';
import { onlineMatch } from '.';
import { beginOnlineMatch, endOnlineMatch } from './period';

const MATCH_SERVER = 4127;
const AUDITION_SERVER = 4121;
/**
 * The name holds a tag, so that the certificate shows whether it is escaped.
 */
const DETAILS = {
  name: '林<b>',
  mobile: '13812345678',
  province: '浙江省',
  city: '杭州市',
  addr: '湖滨路1号',
};

function match() {
  const servers = serversWith('player');
  const { world, player } = servers;
  const room = world.rooms.find(MATCH_SERVER, 0)!;
  const get = (page: string, fields = {}) => servers.ask(`GET /${MATCH_PATH}/${page}`, fields);
  const board = () => readBoard((get('getrank', { type: 0 }) as { data: unknown }).data);
  return {
    ...servers,
    room,
    get,
    board,
    post: (page: string, fields = {}) => servers.ask(`POST /${MATCH_PATH}/${page}`, fields),
    // The facts of a case come last, so they can replace even the room.
    play: (hands: number, facts: Partial<HandEnded> = {}) => servers.play(hands, { room, ...facts }),
    prizes: () =>
      mailsOf(player).flatMap(mail => (mail.subject.startsWith('线上赛') ? (mail.items ?? []) : [])),
  };
}

// A hand is worth 100 times its end value: 4 makes 10,400, and the multiplier of 8 has no part in
// it. Running away turns a hand that is otherwise won into a loss, hence 9900.
it.each([
  [1, {}, 10_100, 50],
  [3, {}, 10_300, 30],
  [1, { endValue: 4, multiplier: 8 }, 10_400, 30],
  [1, { won: false, endValue: 2 }, 9800, 60],
  [1, { ranAway: true }, 9900, 60],
])('scores %i hands like %o', (hands, facts, count, lastPlace) => {
  const { post, play, board } = match();
  post('apply');
  play(hands, facts);
  const { person, list } = board();
  expect(person!.rank).toBeLessThanOrEqual(lastPlace);
  // Places count from 1, so his row is at `rank - 1`. The rivals fill the list up to 100.
  expect([person!.count, list[person!.rank - 1], list.length]).toEqual([
    count,
    { nickname: 'player', count },
    100,
  ]);
});

it('counts neither a hand that was dealt before the sign-up, nor one of another room', () => {
  const { world, player, room, post, play, board, get } = match();
  const hand = { player, room, game: room.game, level: 0, won: true, goldWon: 50, multiplier: 1 };
  // Dealt while he is not signed up, which marks him; the end of this hand is then skipped
  // although he has signed up by that time.
  world.notices.handBegun.tell(hand);
  post('apply');
  world.notices.handEnded.tell({ ...hand, bombs: {}, ranAway: false });
  // He is signed up now, so it is the room that keeps this hand from counting.
  play(1, { room: world.rooms.find(AUDITION_SERVER, 1) });
  // There is no place without a counted hand, yet the count shows the starting score, since he has
  // signed up.
  expect(board().person).toEqual({ rank: 0, count: 10_000 });
  expect(get('checkplaygame')).toMatchObject({ data: { status: 0 } });
});

it('ends by the clock, pays once and then stands still', () => {
  const { world, clock, post, play, board, prizes } = match();
  post('apply');
  play(1);
  // A match lasts until the start of a day 15 days on, so by now it is over and the next hand must
  // add nothing.
  clock.advance(15 * DAY);
  play(1);
  // Ending a match that the clock has already ended must not pay a second time.
  endOnlineMatch(world);
  expect(board()).toMatchObject({ lifetime: 0, person: { count: 10_100 } });
  expect(prizes()).toEqual([gold(40_000), gold(15_000)]);
});

it('has the same rivals on both of its boards, and others in the next match', () => {
  const { world, get } = match();
  // The player has not signed up, so these rows are all rivals.
  const best = (type: number) =>
    readBoard((get('getrank', { type }) as { data: unknown }).data).list.slice(0, 50);
  const before = best(BoardType.month);
  expect(best(BoardType.halfMonth)).toEqual(before);
  beginOnlineMatch(world);
  expect(best(BoardType.month)).not.toEqual(before);
});

it('is ended and begun anew by the buttons of the page', () => {
  const { world, post, get } = match();
  const page = shortcutsPage([onlineMatch]).pages!['POST /contests'];
  const push = (text: string) => page(new URLSearchParams({ do: text }), world, {} as HttpRequest);
  push('End the online match');
  expect([get('getinfo'), post('apply')]).toMatchObject([{ data: { applyend: 1 } }, { code: 1 }]);
  push('Begin a new online match');
  // A second sign-up is told apart by its own code, -2. A text that no button has runs nothing and
  // gives 404.
  expect([post('apply'), post('apply'), push('<script>')]).toMatchObject([{ code: 0 }, { code: -2 }, 404]);
});

// Each row spoils one field of otherwise valid details: a number that is no mobile's, a blank
// name, a comma in the city, and an address one sign over the limit of 100.
it.each([{ mobile: '12812345678' }, { name: ' ' }, { city: '杭州,市' }, { addr: '路'.repeat(101) }])(
  'refuses details with %o',
  fault => {
    const { post, get } = match();
    post('apply');
    expect(post('fillpersonalinfo', { ...DETAILS, ...fault })).toMatchObject({ code: 1 });
    // Refused details leave nothing behind, not even their valid fields.
    expect(get('getpersonalinfo')).toMatchObject({ data: { name: '', mobile: '', addr: '' } });
  },
);

it('makes a certificate only for who has earned it, with his name as a text', () => {
  const { world, post, get, play } = match();
  const made = (fields = {}) =>
    ['getjoincert', 'certthirty', 'certfifty'].filter(page => 'body' in (get(page, fields) as object));
  post('apply');
  expect(made()).toEqual([]);
  play(1);
  // A played hand is not enough while no name is registered.
  expect(made()).toEqual([]);
  post('fillpersonalinfo', DETAILS);
  expect(made()).toEqual(['getjoincert']);
  endOnlineMatch(world);
  // One win puts him among the first 50 but not the first 30, so the certificate for 30 is
  // refused. With another session value in the request there is no picture at all.
  expect([made(), made({ ssid: '{0}' })]).toEqual([['getjoincert', 'certfifty'], []]);
  expect(get('certfifty')).toMatchObject({ body: expect.stringContaining('>林&#60;b&#62;<') });
});
