import { describe, expect, it } from 'vitest';
import { signUrl } from '#framework/util/signedQuery';
import { readBox } from '#lobby/features/activities/luckyBox/box';
import { LOBBY_ADS } from '#lobby/features/activities/notices/ads';
import { readShakeAct } from '#lobby/features/activities/shake/shakeAct';
import { type DaySale, DaySaleRequest, DaySaleState } from '#lobby/features/shop/offers/daily/daySale';
import { DAY } from '../../gateway/clock';
import { goodsWithId } from '../../gateway/goods/sell';
import { type Servers, serversWith } from './servers.fixture';

const first = <T>([one]: readonly T[]): T => one;

const answer = ({ ask }: Servers, page: string) =>
  ask(page) as { code: number; data?: unknown; msg?: string };
const isSold = ({ player }: Servers, id: number, ext = {}) => !goodsWithId(id)!.refusal!(player, ext);

describe('the lucky box', () => {
  const open = (servers: Servers) => readBox(answer(servers, 'POST /202303/skluckybox/lottery').data);

  it('draws by the odds of its rules', () => {
    const servers = serversWith('anna');
    const boxes = Array.from({ length: 4000 }, () => open(servers));
    const share = (least: number) =>
      boxes.filter(({ scale }) => scale >= least && scale < least + 100).length / 40;
    for (const [least, percent] of [
      [300, 45],
      [400, 35],
      [500, 15],
      [600, 5],
    ])
      expect(Math.abs(share(least) - percent)).toBeLessThan(2.5);
    expect(boxes.every(({ price, ext }) => ext.flag === Number(price === 648))).toBe(true);
  });

  it('is advertised only until it is bought, like the tasks until they end', () => {
    const { ask, clock, player } = serversWith('anna');
    const signed = new URLSearchParams(signUrl({ adclass: LOBBY_ADS, numid: player.numid }, 1, 'param'));
    const shown = () =>
      JSON.stringify(ask('GET /ads/get', Object.fromEntries(signed))).match(/luckyBoxLayer|attractTask/g);
    expect(shown()).toEqual(['luckyBoxLayer', 'attractTask']);
    goodsWithId(2801)!.bought!(player, {});
    expect(shown()).toEqual(['attractTask']);
    clock.advance(14 * DAY);
    expect(shown()).toBeNull();
  });

  it('sells the open box alone, for three minutes, and ends after a week', () => {
    const servers = serversWith('anna');
    const { pid } = open(servers);
    expect([2801, 2802, 2803, 2804].filter(id => isSold(servers, id))).toEqual([pid]);
    servers.clock.advance(180);
    expect(isSold(servers, pid)).toBe(false);
    servers.clock.advance(7 * DAY);
    expect(answer(servers, 'GET /202303/skluckybox/show').code).not.toBe(0);
  });
});

describe('the shake', () => {
  const act = (servers: Servers) => readShakeAct(answer(servers, 'GET /api/696').data);
  const shake = (servers: Servers) => answer(servers, 'POST /api/697');

  it('is free three times a day, and once more for three hands', () => {
    const servers = serversWith('anna');
    expect([1, 2, 3, 4].map(() => shake(servers).code)).toEqual([0, 0, 0, 1]);
    servers.play(1, { ranAway: true });
    servers.play(4);
    expect(act(servers)).toMatchObject({ freeLeft: 0, taskLeft: 1, taskNum: 1 });
    expect([shake(servers).code, shake(servers).msg]).toEqual([0, expect.stringContaining('用完')]);
    servers.clock.advance(DAY);
    expect(act(servers)).toMatchObject({ freeLeft: 3, taskLeft: 0, countdown: 0 });
  });

  it('sells the running prize alone', () => {
    const servers = serversWith('anna');
    const [former, running] = [1, 2].map(() => shake(servers) && act(servers));
    expect(isSold(servers, running.productId, { prizeId: former.prizeId })).toBe(false);
    expect(isSold(servers, running.productId, { prizeId: running.prizeId })).toBe(true);
    servers.clock.advance(300);
    expect(isSold(servers, running.productId, { prizeId: running.prizeId })).toBe(false);
  });
});

it("gives the day sale's free draw also when the prizes have been renewed since it was won", () => {
  const servers = serversWith('anna');
  Object.assign(servers.world, { random: Object.assign(() => 0, servers.world.random, { weighted: first }) });
  const stateAfter = (days: number) => {
    servers.clock.advance(days * DAY);
    return (servers.ask('GET /api/1', { typeid: DaySaleRequest.getActInfo }) as { data: DaySale }).data.state;
  };
  expect([stateAfter(0), stateAfter(6)]).toEqual([DaySaleState.forSale, DaySaleState.forSale]);
  goodsWithId(3201)!.boughtToday!(servers.player, {});
  expect(stateAfter(1)).toBe(DaySaleState.free);
});

it('holds back what would force a popup while popups are off', () => {
  const servers = serversWith('back1');
  const offered = () => [servers.script(7833, { cmdid: 1 }), answer(servers, 'POST /api/720')];
  servers.world.options.popups = false;
  expect(offered()).toMatchObject([{ flag: 0 }, { code: 1 }]);
  servers.world.options.popups = true;
  expect(offered()).toMatchObject([{ flag: 1 }, { code: 0 }]);
});
