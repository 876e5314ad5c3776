import { describe, expect, it } from 'vitest';
import { TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import { DressType, type Prop } from '#lobby/base/props/catalogue/prop';
import { GameProtocol } from '#net/game/GameProtocol';
import { VIP_GROWTH, vipLevel, vipOf } from '../../gateway/charges';
import { TestClient, useGateway } from '../../gateway/client.fixture';
import { DAY, HOUR } from '../../gateway/clock';
import { goodsWithId } from '../../gateway/goods/sell';
import { roomTable } from '../../gateway/rooms/roomTable';
import { visitOf } from '../../gateway/rooms/visits';
import { TIERS } from './playPass/pass';
import { serversWith } from './servers.fixture';

type SignDay = { awards: { plist?: { id: number }[] }[] };

const SUBSIDY = { cmdid: 'reqXinRenBuZhuAward', reqType: 0 };

it.each([
  ['new1', 286_500, 3, 0, true],
  ['newbroke1', 620, 0, 0, true],
  ['broke1', 620, 0, 412, false],
  ['back1', 286_500, 0, 412, false],
  ['oldhand', 286_500, 3, 412, false],
  ['anna', 286_500, 3, 0, false],
])('%s has %i gold, VIP level %i and %i wins; new: %s', (account, gold, level, wins, isNew) => {
  const { player, ask, script } = serversWith(account);
  const { nCountDown } = script(7851, { cmdid: 'reqXinRenBuZhuInfo' }) as { nCountDown: number };
  const { win } = player.record;
  expect([player.gold, vipLevel(player), win, nCountDown > 0]).toEqual([gold, level, wins, isNew]);
  expect(ask('GET /api/701')).toMatchObject({ code: isNew ? 0 : 1 });
});

it.each<[string, string, number, Record<string, string | number>, number[]]>([
  ['the relief', 'broke', 7763, {}, [3000, 3000, 3000, 0]],
  ['the subsidy', 'new', 7851, SUBSIDY, [4000, 4000, 4000, 0]],
  ['the subsidy of a regular', 'anna', 7851, SUBSIDY, [0]],
  ['the paid subsidy before its activation', 'new', 7851, { ...SUBSIDY, reqType: 1 }, [0]],
  ['videos', 'anna', 7755, { awardType: 1, reqType: 'getAward' }, [500, 800, 1000, 0]],
  ['a look at the videos', 'anna', 7755, { awardType: 1, reqType: 'getInfo' }, [0]],
])('%s: what a day pays, and the next again', (_, account, type, fields, amounts) => {
  const { player, script, clock } = serversWith(account);
  const claim = () => {
    player.gold = 0;
    script(type, fields);
    return player.gold;
  };
  expect(amounts.map(claim)).toEqual(amounts);
  clock.advance(DAY);
  expect(amounts.map(claim)).toEqual(amounts);
});

it.each<[string, string, number, Record<string, string | number>]>([
  ['relief', 'anna', 7763, {}],
  ['subsidy', 'new', 7851, SUBSIDY],
])('pays the %s to who can not afford his room, and to nobody who is rich', (_, account, type, fields) => {
  const { player, script } = serversWith(account);
  const isPaidAt = (gold: number) => {
    player.gold = gold;
    script(type, fields);
    return player.gold > gold;
  };
  expect([50_000_000, 1000].map(isPaidAt)).toEqual([false, true]);
  const room = roomTable[0].rooms[2];
  visitOf(player).room = room;
  expect([room.entry[0], room.entry[0] - 1].map(isPaidAt)).toEqual([false, true]);
});

it('helps on whom a hand has ruined until he plays again, so that no table waits in vain', () => {
  const { player, script, play } = serversWith('new');
  [visitOf(player).room] = roomTable[0].rooms;
  goodsWithId(3301)?.bought?.(player, {});
  player.gold = 0;
  play(1);
  const helps = () => {
    const subsidies = [0, 1].map(reqType => script(7851, { ...SUBSIDY, reqType }));
    return [...subsidies, script(7763, {})];
  };
  expect(helps()).toMatchObject([{ nGoldAdd: 4000 }, { nGoldAdd: 10_000 }, { flag: 0 }]);
  play(1);
  expect(helps()).toMatchObject([{ code: 1 }, { code: 1 }, { flag: 1 }]);
});

it('pays for the subsidy of one yuan, in a day, 4.2 times what is free', () => {
  const terms = serversWith('new').script(7851, { cmdid: 'reqXinRenBuZhuInfo' }) as Record<string, number>;
  const dayOf = (purse: string) => terms[`nGoldAdd${purse}`] * terms[`nMaxGot${purse}`];
  expect((dayOf('Payed') / dayOf('Free')).toFixed(1)).toBe('4.2');
});

it('pays the relief that it has promised for the next level, and promises none at the top', () => {
  const { player, script, clock } = serversWith('broke');
  let promised = 3000;
  for (const growth of [0, ...VIP_GROWTH]) {
    vipOf(player).growth = growth;
    player.gold = 0;
    expect(script(7757, { cmdid: 1 })).toMatchObject({ nBAward: promised });
    const { info } = script(7763, {}) as { info: { award: number; awardNext: number } };
    expect([info.award, player.gold]).toEqual([promised, promised]);
    promised = info.awardNext;
    clock.advance(DAY);
  }
  expect(promised).toBe(0);
});

it('offers the bankrupt gift three times a day, where there are goods, and sells none unoffered', () => {
  const { player, script } = serversWith('broke');
  const refusal = () => goodsWithId(1496)?.refusal?.(player, {});
  expect(refusal()).toBe('转运礼包已失效');
  const { gold } = player;
  player.gold = 50_000_000;
  expect(script(7836, { roomLevel: 0 })).toEqual({ flag: 1 });
  player.gold = gold;
  const offers = [6, 0, 5, 0, 0].map(roomLevel => script(7836, { roomLevel }));
  expect(offers).toEqual([1, 0, 0, 0, 1].map(flag => ({ flag })));
  expect(refusal()).toBeUndefined();
});

it('offers the double gift after the first three wins of a day', () => {
  const { play, script, clock } = serversWith('anna');
  const offers = () =>
    Array.from({ length: 5 }, () => {
      play(1);
      return script(7808, {});
    });
  const flags = [0, 0, 0, 1, 1].map(flag => ({ flag }));
  expect(offers()).toMatchObject(flags);
  clock.advance(DAY);
  expect(offers()).toMatchObject(flags);
});

it('sells in a room only the gift of that room, whatever level he names', () => {
  const { player, script } = serversWith('broke');
  visitOf(player).room = roomTable[0].rooms[2];
  expect(script(7836, { roomLevel: 5 })).toEqual({ flag: 0 });
  const refusals = [1619, 1498].map(id => goodsWithId(id)?.refusal?.(player, {}));
  expect(refusals).toEqual(['转运礼包已失效', undefined]);
});

it.each([
  '',
  '[120204,120205]',
  '[120204,120204,120205]',
  '[120204,120205,120312]',
  '[120204,120205,120206,120403]',
])('gives nothing to wear for the choice "%s"', ids => {
  const { ask, wealth } = serversWith('newbroke');
  const before = wealth();
  expect(ask('POST /api/705', { sort: 2, ids })).toMatchObject({ code: 1 });
  expect(wealth()).toBe(before);
});

it('lets a newcomer choose among what every edition has a place for, and no level lends him', () => {
  const { ask, player } = serversWith('new');
  const { data } = ask('GET /api/701') as { data: { pageSign: { signList: SignDay[] } } };
  const offered = data.pageSign.signList.flatMap(({ awards }) => awards.flatMap(({ plist = [] }) => plist));
  const isFree = ({ local, vip = 99 }: Prop) => local || vip <= vipLevel(player);
  const props = offered.map(({ id }) => findProp(id)!);
  expect(props).toHaveLength(6);
  expect(props.filter(prop => isFree(prop) || prop.type === DressType.lobbyBackground)).toEqual([]);
});

it('counts no hand for a day that has not begun', () => {
  const { ask, play, clock } = serversWith('new');
  play(5);
  clock.advance(DAY);
  expect(ask('POST /api/703', { sort: 2, id: 2 })).toMatchObject({ code: 1 });
});

describe('the play pass', () => {
  const test = useGateway();

  it.each([GameIDList.VQSK, GameIDList.DVSK, GameIDList.MWSK, GameIDList.SKRVD])(
    'refills enough for the rooms that its offer names, in game %i',
    game => {
      const { rooms } = roomTable.find(one => one.game === game)!;
      // From 普通房 on, a room for each tier.
      const least = TIERS.map((_, i) => rooms.find(({ level }) => level === i + 1)?.entry[0] ?? 0);
      expect(TIERS.filter(({ level }, i) => level < least[i]).map(({ name }) => name)).toEqual([]);
    },
  );

  it('holds for a day, and cannot be had for nothing', () => {
    const { player, script, clock } = serversWith('anna');
    const power = () => script(7812, { reqPlayAwardPower: 1 });
    expect(script(7812, { reqPlayAwardTest: 1, cnt: 50 })).toEqual({ flag: 1 });
    goodsWithId(1830)?.bought?.(player, {});
    clock.advance(DAY - 1);
    expect(power()).toEqual({ flag: 0, info: { cnt: 25, sr: 20_000, countdown: 1 } });
    expect(goodsWithId(1829)?.refusal?.(player, {})).toBeDefined();
    clock.advance(1);
    expect(power()).toEqual({ flag: 0, info: { cnt: 0, sr: 0, countdown: 0 } });
  });

  it('is sold once a day, also to who has used one up in the evening', () => {
    const { player, play, clock } = serversWith('anna', new Date(2025, 5, 10, 20));
    const isSold = () => !goodsWithId(1829)?.refusal?.(player, {});
    goodsWithId(1831)?.bought?.(player, {});
    for (let use = 0; use < 20; use++) {
      player.gold = 0;
      play(1);
    }
    const onThatEvening = isSold();
    clock.advance(4 * HOUR);
    expect([onThatEvening, isSold()]).toEqual([false, true]);
  });

  it('tops the gold up over the game link, only while it is below the level', async () => {
    const client = new TestClient(test.gateway.urls.lobby);
    await client.enter('phone');
    const [player] = test.gateway.world.players.present;
    const topUp = async () => {
      const data = TextEncoderGBK('stype=7812;reqPlayAwardGet=1;lobbygameid=42108;');
      const chat = await client.ask(new GameProtocol.ReqClientAward({ data }), GameProtocol.ChatMsg);
      return TextDecoderGBK(chat.msg);
    };
    player.gold = 700;
    expect(await topUp()).toBe('respPlayAwardGet|"flag":1');
    goodsWithId(1829)?.bought?.(player, {});
    expect(await topUp()).toBe('respPlayAwardGet|"flag":0,"info":{"cnt":49,"oldsr":700,"newsr":4000}');
    expect([await topUp(), player.gold]).toEqual(['respPlayAwardGet|"flag":1', 4000]);
  });

  it('tops up at the deal who has not asked for it, so that he can lose', () => {
    const { player, play } = serversWith('anna');
    goodsWithId(1829)?.bought?.(player, {});
    player.gold = 0;
    play(1);
    expect(player.gold).toBe(4000);
  });
});
