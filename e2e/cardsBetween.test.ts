import { beforeEach, describe, expect, it } from 'vitest';
import { shortAmount } from '#framework/format/amounts';
import { FWProtocol } from '#games/common/model/frame/FWProtocol';
import type { Caller } from '../practice/gateway/answers';
import { countOf, propsOf } from '../practice/gateway/props';
import { dealNext, QUICK_LOSS, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock, until } from './atTable';
import { useBrowser } from './browser';
import { CardPlayer } from './cardTable';
import { LeakWatch } from './leaks';
import { logIn, openLogin, reads } from './loggingIn';
import { buys, closes, pays, presses } from './offers';
import { useServers } from './servers';

const QUICK = 0.05;
/** Seconds from a result until a player who has not gone on loses his seat. */
const TIME_TO_START = 62;

useBrowser();
const clock = new PatientClock();
const servers = useServers({ clock, options: { ticketPopups: true } });

beforeEach(() => {
  const { world } = servers.gateway;
  world.pace = QUICK;
  world.options.popups = false;
});

/** The list of rooms opens at the one that suits the gold, and others may be out of sight. */
function aGuest(gold: number): Promise<CardPlayer> {
  const { world } = servers.gateway;
  let isFirst = true;
  world.notices.loggingIn.on(({ player }) => {
    if (isFirst) player.gold = gold;
    isFirst = false;
  });
  return CardPlayer.inLobby(world);
}

async function aBrokeMan(name: string): Promise<CardPlayer> {
  const leaks = new LeakWatch(servers.gateway.world);
  const player = await openLogin('账号登录');
  await logIn(player, name, 'secret123');
  const me = new CardPlayer(player, await until(() => servers.gateway.world.players.named(name)));
  await me.isBackInLobby();
  await leaks.expectNoneOf('secret123');
  return me;
}

const enters = (me: CardPlayer, room: string) => async () => {
  await me.player.taps('gameBtn1');
  await me.player.taps(room);
};

/** Plays a hand with so much gold, from whatever begins it to its result. */
async function plays(me: CardPlayer, end: 'wins' | 'loses', gold: number, begin?: () => Promise<void>) {
  const { account, player } = me;
  if (end === 'wins') dealNext(account.world, QUICK_WIN);
  else dealNext(account.world, QUICK_LOSS, { leader: 1 });
  await (begin ? begin() : player.taps('继续游戏'));
  await until(() => me.hand);
  account.gold = gold;
  await me.playsOutByHints();
  await player.sees('resultLayerNew');
}

async function leavesWithServersGold(me: CardPlayer): Promise<void> {
  await me.player.taps('btnBack');
  await me.player.taps('btnQuit');
  await me.isBackInLobby();
  await me.player.sees(shortAmount(me.account.gold, 2));
}

describe('between two hands of cards', () => {
  it('sells the gift that doubles the next win, and the pack that brings a loss back', async () => {
    const me = await aGuest(700_000);
    const { player, account } = me;
    account.world.options.popups = true;
    await plays(me, 'wins', 250_000, enters(me, '至尊房'));
    await buys(player, 'doubleGiftLayer');
    await plays(me, 'wins', 250_000);
    await reads(player, '翻倍已生效');
    await closes(player, 'doubleGiftLayer');

    await plays(me, 'loses', 4_000_000);
    const left = account.gold;
    await buys(player, 'revengePropLayer');
    expect(account.gold).toBe(left + Math.min(4_000_000 - left, 100_000) + 120_000);
  });

  it('leads through the rescue, and seats him again when he has bought the gift after all', async () => {
    const me = await aGuest(700_000);
    const { player, account } = me;
    account.world.options.popups = true;
    await plays(me, 'loses', 200_000, enters(me, '至尊房'));
    for (const dialog of ['revengePropLayer', 'bankruptLayerEx', 'xinRenBuZhu']) await closes(player, dialog);
    expect(me.table).toBeUndefined();

    await player.taps('btnBack');
    await player.taps('转运礼包');
    await buys(player, 'bankruptLayerEx');
    await player.seesNo('转运礼包');
    await player.taps('继续游戏');
    await until(() => me.hand);
    expect(me.table?.room.name).toBe('至尊房');
  });

  it('takes an open offer away when the next hand begins', async () => {
    const me = await aGuest(700_000);
    const { player, account } = me;
    account.world.options.popups = true;
    await plays(me, 'wins', 700_000, enters(me, '至尊房'));
    await player.sees('doubleGiftLayer');
    dealNext(account.world, QUICK_WIN);
    // As if he had tapped "continue" in the second before it opened.
    me.table!.play!.receive(new FWProtocol.msgPlayerStart(), { player: account } as Caller);
    await player.seesNo('doubleGiftLayer');
    await me.isOnTurnWith(27);
  });

  it('lets him play on at his table after his link was cut with an offer open', async () => {
    const me = await aGuest(700_000);
    const { player, account } = me;
    account.world.options.popups = true;
    await plays(me, 'wins', 700_000, enters(me, '至尊房'));
    await player.sees('doubleGiftLayer');
    account.world.options.popups = false;
    const { table } = me;
    account.links.lobby!.drop();
    await player.seesNo('doubleGiftLayer');
    await plays(me, 'wins', account.gold);
    expect(me.table).toBe(table);
  });

  it.each([
    ['新手房', 2000],
    ['至尊房', 700_000],
  ])('seats him anew in %s after he has missed a start', async (room, gold) => {
    const me = await aGuest(gold);
    await plays(me, 'wins', gold, enters(me, room));
    clock.runOut(TIME_TO_START);
    await me.player.sees('您在规定时间内未开始游戏，已经自动退出！');
    expect(me.table).toBeUndefined();
    await closes(me.player, 'messageBox1', '确定');
    await plays(me, 'wins', gold);
    expect(me.table?.room.name).toBe(room);
  });

  it('gives a broke player the relief, with which he plays on', async () => {
    const me = await aBrokeMan('broke1');
    await plays(me, 'loses', 620, enters(me, '新手房'));
    await closes(me.player, 'bankruptLayerEx');
    await me.player.sees('dibaoLayer');
    expect(me.account.gold).toBeGreaterThanOrEqual(3000);
    await plays(me, 'wins', me.account.gold, () => closes(me.player, 'dibaoLayer', 'btnStart'));
    await leavesWithServersGold(me);
  });

  it('tops up the holder of a pass, who keeps his seat', async () => {
    const me = await aBrokeMan('broke2');
    const { player, account } = me;
    await player.taps('playAwardLayout');
    // The dearest of the three.
    await pays(player, 'playAwardLayer');
    await closes(player, 'playAwardLayer');

    await plays(me, 'loses', 10_000, enters(me, '高级房'));
    await reads(player, '系统自动补足至 60000 金币，还剩余畅玩次数 19 次');
    expect([account.gold, me.seat]).toEqual([60_000, 0]);
    await player.taps('btnQuit');
    await presses(player, 'ticketActLayer', '残忍退出');
    await me.isBackInLobby();
    await player.sees(shortAmount(account.gold, 2));
  });

  it('advises a higher room again after a no, and greets him there', async () => {
    const me = await aGuest(700_000);
    const { player, account } = me;
    const answers = (button: string) => async () => {
      await player.taps('继续游戏');
      await closes(player, 'upTipsNode', button);
    };
    await plays(me, 'wins', 1_200_000, enters(me, '至尊房'));
    await plays(me, 'wins', 1_200_000);
    await plays(me, 'wins', 1_200_000, answers('btnStay'));
    // The coupons for three hands.
    await closes(player, 'awardBox', '开心收下');
    await plays(me, 'wins', 1_200_000);
    account.world.pace = 1;
    await answers('btnGo')();
    await player.sees('底分15000');
    await player.seesNo('notice');
    await until(() => me.hand);
    expect(me.table?.room.name).toBe('顶级房');
  });

  it('ends in the lobby when the higher room refuses him', async () => {
    const me = await aGuest(100_000);
    await plays(me, 'wins', 2_010_000, enters(me, '高级房'));
    await me.player.taps('btnBack');
    await me.player.sees('btnUpRoom');
    me.account.gold = 100;
    await me.player.taps('btnUpRoom');
    await reads(me.player, '您的金币已不足');
    await closes(me.player, 'messageBox1', '确定');
    await me.isBackInLobby();
  });

  it('asks him to stay for the coupons, and puts them into his bag', async () => {
    const me = await aGuest(200_000);
    const { player, account } = me;
    const coupons = () => countOf(propsOf(account), 130042);
    const before = coupons();
    await plays(me, 'wins', 200_000, enters(me, '大师房'));
    await plays(me, 'wins', 200_000);
    await player.taps('btnBack');
    await player.sees('2/3');
    await player.taps('btnQuit');
    await player.sees('1局');
    await closes(player, 'ticketActLayer', 'btnGetTicket');
    await plays(me, 'wins', 200_000);
    await closes(player, 'awardBox', '开心收下');
    expect(coupons()).toBe(before + 20);
    await leavesWithServersGold(me);
  });
});
