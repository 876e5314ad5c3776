/*
 * Runs the grand prize match through its pages, played hands and messages on practice servers
 * whose clock the tests move. aMatch sets up fresh servers with one player and gathers the
 * helpers. Most tests sign up, play some hands and then compare reports, pages or mails. The
 * expected numbers also pin down rules kept elsewhere, such as three hands to an entry.
 */
import { expect, it } from 'vitest';
import { readMatchRecord, readReport } from '#lobby/features/contests/prizeMatch/record';
import { readMatchInfo, readRanking } from '#lobby/features/contests/prizeMatch/replies';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { untilMidnight } from '../../../gateway/calendar';
import { DAY } from '../../../gateway/clock';
import { gold, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { roomTable } from '../../../gateway/rooms/roomTable';
import type { PracticeLink } from '../../../link/PracticeLink';
import type { Content, HttpRequest } from '../../../serveHttp';
import { serversWith } from '../../activities/servers.fixture';
import { mailsOf } from '../../profile/mail/mailbox';
import { shortcutsPage } from '../common/shortcutsPage';
import { prizeMatch } from '.';
import { bonusesOf } from './bonuses';
import { awaitNextMatch, beginMatchIn, endMatchDay } from './days';
import { setEntrant } from './match';
import { smsOf } from './reminder';
import { greetings, recordMessage } from './reports';

const roomOf = (game: number, level: number) =>
  roomTable.flatMap(({ rooms }) => rooms).find(room => room.game === game && room.level === level)!;

/** What reaches the player's links from now on. */
function listenTo(player: Player) {
  const heard: object[] = [];
  // Both links share one list, so the order between lobby messages and pop-ups is kept and
  // `heard.at(-1)` is the latest of either.
  player.links.lobby = player.links.im = {
    send: (message: object) => heard.push(message),
  } as unknown as PracticeLink;
  // Filters at each call, so it also covers what arrives after listenTo has returned.
  const reports = () => heard.filter(one => one instanceof CustomProtocol.ReportMatchInfo).map(readReport);
  return { heard, reports };
}

function aMatch() {
  const servers = serversWith('someone');
  const ask = (method: string, page: string, fields = {}) =>
    servers.ask(`${method} /202208/skmatch/${page}`, fields) as { code: number; data?: unknown };
  return {
    ...servers,
    ...listenTo(servers.player),
    ask,
    signUp: () => ask('POST', 'signup').code,
    info: () => readMatchInfo(ask('GET', 'info').data),
    play: (hands: number, facts = {}, room = roomOf(42038, 2)) =>
      servers.play(hands, { room, level: room.level, ...facts }),
    prizes: () => mailsOf(servers.player).filter(({ subject }) => subject === '大奖赛奖励'),
  };
}

// A win is worth 100 times the multiplier, so 4 gives 400. A loss or running away gives 10
// whatever the multiplier, and hands outside the counting rooms give nothing.
it.each([
  ['a win', { multiplier: 4 }, roomOf(42038, 2), 400],
  ['a win in a higher room of another game', {}, roomOf(42228, 5), 300],
  ['a loss', { won: false, multiplier: 8 }, roomOf(42038, 3), 10],
  ['running away', { ranAway: true }, roomOf(42038, 2), 10],
  ['a low room', {}, roomOf(42038, 1), 0],
  ['mahjong', {}, roomOf(42092, 2), 0],
])('scores %s', (_, facts, room, points) => {
  const match = aMatch();
  // Played before signing up, so it must not count: otherwise the first row would come to 500.
  match.play(1);
  match.signUp();
  match.play(1, facts, room);
  expect(match.info().person?.count).toBe(points);
});

it('charges for each entry but the first, adds the bonuses and ranks the best', () => {
  const { player, signUp, play, info, reports } = aMatch();
  player.diamonds = 39;
  // The second call is refused because the first entry still has hands to play. The diamonds are
  // read last, and show that neither call took any.
  expect([signUp(), signUp(), player.diamonds]).toEqual([0, 1, 39]);
  // One hand more than an entry holds: the fourth brings no report.
  play(4);
  expect(reports()).toMatchObject([
    { state: 1, score: 100, index: 1, oldrank: 0, rank: 50 },
    { state: 1, score: 200, index: 2 },
    { state: 2, score: 300, oldscore: 0, rank: 30, data: { register: 1 } },
  ]);

  // The second entry costs 20, which leaves 19 of the 39.
  expect([signUp(), player.diamonds]).toEqual([0, 19]);
  bonusesOf(player).hasGift = true;
  play(1);
  // The paid entry and the gift together add 15 percent, so a win of 100 becomes 115.
  expect(greetings(player).map(readReport)).toMatchObject([{ state: 1, data: { score: 115, index: 1 } }]);
  play(2, { won: false });
  // Each loss gives 12, which is 10 with the bonus, rounded: 115 + 12 + 12 = 139. The rank stays
  // at 30 because the earlier 300 still counts.
  expect(reports().at(-1)).toMatchObject({ state: 2, score: 139, oldscore: 300, rank: 30 });
  expect(info().ranklist[29]).toMatchObject({ nickname: player.nickname, count: 300 });
  // 19 diamonds are one too few, and the failed payment must leave them untouched.
  expect([signUp(), player.diamonds]).toEqual([-7, 19]);
});

it('takes no diamonds for an entry that could not be played: without gold, or before midnight', () => {
  const { clock, play, player, signUp } = aMatch();
  signUp();
  play(3);
  const { gold } = player;
  // Below the least gold that lets a player into a counting room. The first entry is used up, so
  // this one would cost a fee.
  player.gold = 7999;
  expect([signUp(), player.diamonds]).toEqual([1, 388]);
  // With the gold back, the next refusal can only come from the time, 300 seconds before midnight.
  player.gold = gold;
  clock.advance(untilMidnight(player.world) - 300);
  expect([signUp(), player.diamonds]).toEqual([1, 388]);
});

it('tells a player who is overtaken', () => {
  const { world, signUp, play, reports } = aMatch();
  const other = world.players.known('other');
  signUp();
  play(1);
  // Enters the other player directly, as the page helper signs up only the servers' own player.
  setEntrant(other, { signtimes: 1, gamenum: 0, count: 0, best: 0 });
  play(1, { player: other, won: false });
  // The single report is for the player's own hand: the other's 10 points do not pass his 100.
  expect(reports()).toHaveLength(1);
  play(1, { player: other, multiplier: 9 });
  // The other now has 10 + 900 points and moves ahead, which pushes the player from 50 to 51.
  expect(reports().at(-1)).toMatchObject({ state: 0, oldrank: 50, rank: 51 });
});

it('invites once a day at a counting table, and nowhere without popups', () => {
  const { world, player } = aMatch();
  const window = () => readMatchRecord(JSON.parse(recordMessage(player).data));
  // He sits at no table yet, so there is nothing to invite him to.
  expect(greetings(player)).toEqual([]);
  world.rooms.open(roomOf(42038, 2), 4102, player);
  world.options.popups = false;
  // Without popups the invitation is held back and not used up, so it still comes once they are on
  // again.
  expect([greetings(player), window().begin]).toEqual([[], 0]);
  world.options.popups = true;
  expect(greetings(player).map(readReport)).toMatchObject([{ state: 0, data: { register: 0 } }]);
  expect(greetings(player)).toEqual([]);
  // Months count from zero in Date, so 5 is June. The end is the last second before the next
  // midnight.
  expect(window()).toMatchObject({
    begin: +new Date(2025, 5, 10) / 1000,
    end: +new Date(2025, 5, 11) / 1000 - 1,
  });
});

it('mails the prize once at midnight, keeps the ranking and begins anew', () => {
  const { world, clock, heard, signUp, play, info, ask, prizes } = aMatch();
  signUp();
  // 100 times 100 gives 10,000 points, enough for first place.
  play(1, { multiplier: 100 });
  awaitNextMatch(world);
  // Passing midnight sets off the alarm. It sends the records first and the pop-up after them, so
  // the pop-up is heard last.
  clock.advance(DAY);
  expect(heard.at(-1)).toMatchObject({ msg: expect.stringContaining('skdajiangsai') });
  const { state, person, history } = info();
  // The new match runs without an entry, and the history has seven days although only one was
  // played, since the others are filled in.
  expect([state, person?.signtimes, history.length]).toEqual([1, 0, 7]);
  // Both the alarm and the info page ask for the match after midnight, yet only one mail may
  // arrive.
  expect(prizes()).toMatchObject([{ items: [gold(3_000_000), timed(120184, 7)] }]);
  expect(readRanking(ask('GET', 'rank', { date: history[0].date }).data).person).toMatchObject({
    rank: 1,
    count: 10_000,
  });
});

it('keeps the ranking of each day that it lists', () => {
  const { clock, signUp, play, info, ask } = aMatch();
  const listed = () => info().history.map(({ date }) => date);
  // The clock moves after each round, so the loop leaves off on the ninth day with eight ended
  // matches, worth 100 to 800 points.
  for (let day = 1; day <= 8; day++, clock.advance(DAY)) {
    signUp();
    play(1, { multiplier: day });
  }
  const points = listed().map(date => readRanking(ask('GET', 'rank', { date }).data).person?.count);
  // Seven are listed, the latest first, so the first day's 100 is gone.
  expect(points).toEqual([800, 700, 600, 500, 400, 300, 200]);
  const [oldest] = listed().slice(-1);
  // One more day pushes out the match with 200 points, and its key is no longer found.
  clock.advance(DAY);
  expect(ask('GET', 'rank', { date: oldest }).code).toBe(-3);
});

it('is ended and begun by the shortcuts', () => {
  const { world, clock, signUp, play, info, prizes } = aMatch();
  signUp();
  play(3);
  endMatchDay(world);
  // Ending it twice must not send the prize twice, which the mail count below checks.
  endMatchDay(world);
  expect([info().state, signUp(), info().history[0].date2]).toEqual([2, 1, '06月10日']);
  beginMatchIn(world, 60);
  // The new match is a round of its own, so the player may enter again, even before it begins.
  expect([signUp(), prizes().length]).toEqual([0, 1]);
  // This hand comes before the beginning, so `gamenum` stays 0. The one after the 60 seconds
  // counts.
  play(1);
  expect(info()).toMatchObject({ state: 0, countdown: 60, person: { gamenum: 0 } });
  clock.advance(60);
  play(1);
  expect(info()).toMatchObject({ state: 1, person: { gamenum: 1 } });
});

it('takes a code once, for its number and for five minutes', () => {
  const { world, player, clock, ask } = aMatch();
  const page = () =>
    (
      shortcutsPage([prizeMatch]).pages!['GET /contests'](
        new URLSearchParams(),
        world,
        {} as HttpRequest,
      ) as Content
    ).body;
  const mobile = '13800138000';
  const send = (to = mobile) => ask('POST', 'sendcode', { mobile: to }).code;
  const bind = (to = mobile, { code } = smsOf(player)) =>
    ask('POST', 'bindmobile', { mobile: to, code }).code;
  // The calls run in order: binding before a code was sent, a number that is not accepted, a first
  // code, and a second one asked for too soon.
  expect([bind(''), send('12345678901'), send(), send()]).toEqual([1, 1, 0, 1]);
  clock.advance(301);
  expect([bind(), send()]).toEqual([1, 0]);
  // Copied so that the same code can be tried again after binding has used it up.
  const sms = { ...smsOf(player) };
  expect(sms.code).toMatch(/^\d{6}$/);
  expect(page()).toContain(`${mobile.slice(-4)}: ${sms.code}`);
  // The right code fails for another number without being spent, then works once for its own.
  expect([bind('13900139000'), bind(mobile, sms), bind(mobile, sms)]).toEqual([1, 0, 1]);
  expect(page()).not.toContain(mobile);
});

it('lets nobody try all codes', () => {
  const { player, clock, ask } = aMatch();
  const mobile = '13800138000';
  ask('POST', 'sendcode', { mobile });
  const bind = (code: string) => ask('POST', 'bindmobile', { mobile, code });
  // Five wrong guesses are each told so. After them even the right code is turned away.
  for (let guess = 0; guess < 5; guess++) expect(bind('none')).toMatchObject({ message: '验证码不正确' });
  const { code } = smsOf(player);
  expect(bind(code)).toMatchObject({ code: 1, message: '尝试次数过多，请稍后再试！' });
  // The lock has passed after 61 seconds, while the code itself is still within its five minutes.
  clock.advance(61);
  expect(bind(code).code).toBe(0);
});
