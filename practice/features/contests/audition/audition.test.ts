/*
 * Plays the audition contest through its web pages and follows score, boards, resets and prizes
 * over a month and a year. Each test gets its servers and its player from `audition`, which also
 * signs him up unless told not to. A plain won hand brings 100 points and a lost one takes 100,
 * both multiplied by endValue. Periods end either by the clock or by a call of endPeriod.
 */
import { expect, it } from 'vitest';
import { NEVER } from '#lobby/base/props/catalogue/prop';
import { readBoard } from '#lobby/features/contests/audition/records';
import { RoomFlag } from '#session/rooms/roomCodes';
import { DAY } from '../../../gateway/clock';
import { propsOf } from '../../../gateway/props';
import { roomTable } from '../../../gateway/rooms/roomTable';
import { serversWith } from '../../activities/servers.fixture';
import { endPeriod } from './periods';

const DETAILS = { name: '林小岚', mobile: '13800001234', addr: '浙江省,杭州市,湖滨路8号,2单元' };
/**
 * The bits by which the prize pages name a period.
 */
const [MONTH, YEAR] = [1, 2];
const room = roomTable.flatMap(game => game.rooms).find(({ flag }) => flag === RoomFlag.audition)!;

function audition(signedUp = true) {
  const servers = serversWith('entrant');
  const post = (page: string, fields = {}) =>
    servers.ask(`POST /tvmatch/${page}`, fields) as { code: number };
  const get = (page: string, fields = {}) =>
    (servers.ask(`GET /tvmatch/${page}`, fields) as { data: unknown }).data;
  const board = (period: string, history = 0) => readBoard(get(`get${period}rank`, { history }));
  const play = (hands: number, won = true, endValue = 1) => servers.play(hands, { room, won, endValue });
  if (signedUp) post('apply', DETAILS);
  return { ...servers, post, get, board, play };
}

it('signs up once, and then only changes the details', () => {
  const { post, get, play } = audition(false);
  // A hand played before signing up leaves no score, as the 0 below shows.
  play(1);
  expect([get('getapplyinfo'), get('beforereset')]).toEqual([null, { score: 0, lefttimes: 3 }]);
  for (const fault of [{ mobile: '12800001234' }, { name: '' }, { addr: '浙江省' }])
    expect(post('apply', { ...DETAILS, ...fault }).code).toBe(1);
  // The rejected details have not been stored, so this still counts as the first sign-up and
  // brings the starting score.
  expect(post('apply', DETAILS)).toMatchObject({ code: 0, data: { score: 10_000 } });
  play(1);
  expect(post('apply', { ...DETAILS, name: '林岚' })).toEqual({ code: 0, message: '' });
  expect([get('getapplyinfo'), get('beforereset')]).toMatchObject([
    { ...DETAILS, name: '林岚' },
    { score: 10_100 },
  ]);
});

it('lists a player for the month from his first hand, and lets him climb', () => {
  const { board, play, player } = audition();
  // Signing up puts him on the year's board, though below the 50 places shown. Rank 0 means that
  // he is not on the month's board at all.
  expect([board('year').person.rank > 50, board('month').person.rank]).toEqual([true, 0]);
  play(1);
  for (const period of ['year', 'month']) expect(board(period).person.rank).toBeLessThanOrEqual(50);
  play(1, true, 4);
  play(1, false, 2);
  const { list, person } = board('month');
  // 100 + 400 - 200 makes 300 for the month; the year adds them to the 10,000 of the start.
  expect([list.length, list[person.rank - 1]]).toEqual([50, { nickname: player.nickname, count: 300 }]);
  expect([person.rank <= 30, board('year').person.count]).toEqual([true, 10_300]);
});

it('puts a score below the first one back three times a year, and leaves the month alone', () => {
  const { post, get, board, play, world } = audition();
  const loseAndReset = () => {
    play(1, false);
    return post('reset').code;
  };
  // The first reset is refused, since 10,000 is not below the start. Three losses are then put
  // back from 9900, and the fourth stays. The month keeps all four, which makes -400.
  expect([post('reset').code, ...[1, 2, 3, 4].map(loseAndReset)]).toEqual([1, 0, 0, 0, 1]);
  expect([get('beforereset'), board('month').person.count]).toEqual([{ score: 9900, lefttimes: 0 }, -400]);
  endPeriod(world, 'year');
  expect(get('beforereset')).toEqual({ score: 10_000, lefttimes: 3 });
});

it("gives a board's new-star prize once", () => {
  const { post, get, play, player } = audition();
  const { gold } = player;
  play(1);
  expect([get('getawardred'), post('getaward', { type: YEAR }).code]).toEqual([{ red: MONTH }, 1]);
  expect([1, 2].map(() => post('getaward', { type: MONTH }).code)).toEqual([0, 1]);
  // The month falls to 0 and passes 100 again without a second prize. The year goes from 10,000 to
  // 10,300 and earns its own, which is not claimed here.
  play(1, false);
  play(3);
  expect([get('getawardred'), player.gold - gold]).toEqual([{ red: YEAR }, 8000]);
});

it('ends the month by the clock: the board becomes history, and its prize waits with the others', () => {
  const { post, board, play, clock } = audition();
  play(1);
  const running = board('month');
  expect([board('month', 1).person.rank, running.lifetime]).toEqual([0, 20 * DAY + 15 * 3600]);
  clock.advance(running.lifetime);
  expect(board('month', 1)).toMatchObject({ list: running.list, person: running.person });
  expect([board('month').person.rank, board('year').person.count]).toEqual([0, 10_100]);
  // 8000 gold for the new star and 60,000 for a place up to 50 arrive as one sum.
  expect(post('getaward', { type: MONTH })).toMatchObject({
    data: {
      awards: [{ type: 'gold', params: '68000' }, { params: '5' }, { type: 'prop', params: '130042,300' }],
    },
  });
});

it("crowns the year's winner for good", () => {
  const { post, play, player, world } = audition();
  // 25 hands at 400 points bring 10,000, enough for the first place.
  play(25, true, 4);
  endPeriod(world, 'year');
  post('getaward', { type: YEAR });
  expect(propsOf(player).dresses[120319]).toEqual({ end: NEVER });
});
