import { describe, expect, it } from 'vitest';
import { DAY, HOUR } from '../../gateway/clock';
import { type Servers, serversWith } from './servers.fixture';

interface Claim {
  name: string;
  /** A page, or the type of a script. */
  at: string | number;
  fields?: Record<string, string | number>;
  /** The kind of player; a regular one unless it is given. */
  account?: string;
  /** What has to be done for it. */
  earn?(servers: Servers): void;
  gold: number;
  isDaily?: boolean;
}

const claims: Claim[] = [
  { name: 'the upgrade gift', at: 'POST /api/720', account: 'back', gold: 2000 },
  { name: 'the gift for coming back', at: 7833, fields: { cmdid: 2 }, account: 'back', gold: 20_000 },
  {
    name: "a returning player's daily task",
    at: 7833,
    fields: { cmdid: 4, taskid: 1 },
    account: 'back',
    earn({ script, play }) {
      script(7833, { cmdid: 2 });
      play(3);
    },
    gold: 5000,
    isDaily: true,
  },
  {
    name: "a returning player's charges",
    at: 7833,
    fields: { cmdid: 4, taskid: 6 },
    account: 'back',
    earn({ script, pay }) {
      script(7833, { cmdid: 2 });
      pay(30);
    },
    gold: 100_000,
  },
  {
    name: 'a gift task that counts in one room only',
    at: 7835,
    fields: { reqReceiveTaskAwardeFromTaskId: 1, taskid: 3 },
    earn: ({ play }) => play(3, { level: 1 }),
    gold: 12_000,
  },
  {
    name: 'the grand prize of the gift tasks',
    at: 7835,
    fields: { reqReceiveTaskAwardeFromTaskId: 1, taskid: 9 },
    earn({ play, pay }) {
      play(5, { level: 1 });
      play(3, { game: 42092 });
      pay(1);
    },
    gold: 0,
  },
  { name: 'the meeting gift', at: 'POST /api/702', account: 'new', gold: 8888 },
  {
    name: "a new player's task",
    at: 'POST /api/703',
    fields: { sort: 1, id: 2 },
    account: 'new',
    earn: ({ play }) => play(1),
    gold: 2000,
  },
  {
    name: 'a chest of fortune',
    at: 'POST /api/704',
    fields: { id: 1 },
    account: 'new',
    earn: ({ ask }) => ask('POST /api/703', { sort: 1, id: 1 }),
    gold: 0,
  },
  { name: "a new player's day", at: 'POST /api/705', fields: { sort: 1 }, account: 'new', gold: 3000 },
  {
    name: 'the free week card',
    at: 'POST /api/706',
    fields: { type: 1 },
    account: 'new',
    gold: 2000,
    isDaily: true,
  },
  {
    name: 'a daily task',
    at: 'POST /skdailytask/gettaskawards',
    fields: { index: 1 },
    earn: ({ play }) => play(3),
    gold: 3000,
    isDaily: true,
  },
  {
    name: 'the task of buying',
    at: 'POST /skdailytask/gettaskawards',
    fields: { index: 4 },
    earn: ({ pay }) => pay(6),
    gold: 12_000,
    isDaily: true,
  },
  { name: 'the sign-in', at: 'POST /api/710', fields: { type: 1 }, gold: 500, isDaily: true },
  {
    name: 'a missed day',
    at: 'POST /api/710',
    fields: { type: 2 },
    earn: ({ ask }) => ask('POST /api/709'),
    gold: 500,
  },
  { name: 'the hourly award', at: 7815, fields: { cmdid: 2, tag: 1 }, gold: 2000, isDaily: true },
  { name: 'the lucky sign', at: 7757, fields: { cmdid: 2 }, gold: 3000, isDaily: true },
  {
    name: "the lucky sign's video",
    at: 7755,
    fields: { reqType: 'getAwardEx' },
    account: 'back',
    earn: ({ script }) => script(7757, { cmdid: 2 }),
    gold: 1000,
    isDaily: true,
  },
  { name: 'a login day', at: 'GET /y22/q2/fb/alb/ra', fields: { awardid: 1 }, gold: 1000 },
  {
    name: 'a tier of charges',
    at: 'GET /y22/q2/fb/acb/ra',
    fields: { awardid: 30 },
    earn: ({ pay }) => pay(30),
    gold: 60_000,
  },
  {
    name: 'all tasks of bombs',
    at: 'GET /y22/q2/fb/dtb/ra',
    fields: { awardid: 0, receiveType: 'onekey' },
    earn: ({ play }) => play(3, { bombs: { 4: 1, 5: 1, 7: 1 } }),
    gold: 14_000,
    isDaily: true,
  },
];

describe.each(claims)('$name', ({ at, fields = {}, account = 'anna', earn, gold, isDaily = false }) => {
  /** Whether it has changed what the player owns. */
  function pays(servers: Servers, more = {}): boolean {
    const before = servers.wealth();
    if (typeof at === 'number') servers.script(at, fields);
    else servers.ask(at, { ...fields, ...more });
    return servers.wealth() !== before;
  }

  it('pays once, when it is earned, and to no stranger', () => {
    const servers = serversWith(account);
    if (earn) expect(pays(servers)).toBe(false);
    earn?.(servers);
    if (typeof at === 'string') expect(pays(servers, { ssid: `{${'0'.repeat(32)}}` })).toBe(false);
    const before = servers.player.gold;
    expect([pays(servers), pays(servers)]).toEqual([true, false]);
    expect(servers.player.gold - before).toBe(gold);
  });

  it(isDaily ? 'returns after midnight' : 'is gone for good', () => {
    const servers = serversWith(account);
    earn?.(servers);
    pays(servers);
    servers.clock.advance(DAY - HOUR);
    if (earn) expect(pays(servers)).toBe(false);
    if (isDaily) earn?.(servers);
    expect(pays(servers)).toBe(isDaily);
  });
});
