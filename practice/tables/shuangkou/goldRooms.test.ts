import { expect, it } from 'vitest';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { EndType } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { cardsOf } from '#games/shuangkou/model/rules/cards.fixture';
import { DressType, NEVER } from '#lobby/base/props/catalogue/prop';
import { GameProtocol } from '#net/game/GameProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { vipOf } from '../../gateway/charges';
import type { HandEnded } from '../../gateway/notices';
import { countOf, DOUBLE_BUFF, DOUBLE_CARD, give, NO_LOSS_CARD, propsOf } from '../../gateway/props';
import { TestServers } from '../common/servers.fixture';
import { fixDeals } from './fixedDeals';
import { onOneSide, sum } from './rules/seats';
import { CardGuest, Server } from './table.fixture';

const { ReqLeaveRoom, ReqPlayerAct, ReqPlayerLeave, ReqUseProps } = GameProtocol;
const { RespLeaveRoom, RespPlayerAct, RespPlayerLeave, RespUseProps } = GameProtocol;
const { kForceLeave, kWillLeave } = ReqPlayerLeave.TYPE;

/** In the game without wilds or multiples, these two go out at once: a double win, of 4 × 50. */
const WINNERS = ['333 444 555 666 777 888 999 TTT JJJ', 'QQQQQQQQ KKKKKKKK AAAAAAAA 222'].map(cardsOf);
const WON = { cards: [WINNERS[0], [], WINNERS[1]] };
const LOST = { cards: [[], WINNERS[0], [], WINNERS[1]], leader: 1 };

function seated(server = Server.plain, gold = 2000) {
  const servers = new TestServers();
  const guest = new CardGuest(servers).sitDown(server, 0, gold).connect();
  const ended: HandEnded[] = [];
  servers.world.notices.handEnded.on(facts => ended.push(facts));
  return { servers, guest, ended, player: guest.player, world: servers.world };
}

const changeTable = () => new ReqPlayerAct({ action: ReqPlayerAct.Action.kChange2Start, askid: 9 });

it('takes the fee, pays the win with what the house adds, and tells the world once', () => {
  const { guest, ended, player, world } = seated();
  propsOf(player).worn[DressType.headFrame] = 120182;
  const useCard = () => new ToolProtocol.ReqNewUseProps({ propid: DOUBLE_CARD, count: 1 });
  guest.send(useCard(), useCard());
  expect(guest.all(ToolProtocol.RespNewUserProps).map(({ flag }) => flag)).toEqual([0, 1]);
  expect(guest.last(GL.msgPayProp)).toMatchObject({ nDoublePayProp: 1 });

  fixDeals(world, WON, WON);
  expect(guest.playHand().iScore).toEqual([200 + 200 + 10, -200, 200, -200]);
  expect(guest.last(GL.msgUsePayProp)?.nUseDoublePayProp).toEqual([200, 0, 0, 0]);
  expect([player.gold, player.record.win]).toEqual([2000 - 50 + 410, 1]);
  expect(guest.last(FW.msgPlayerData, ({ nSeat }) => nSeat === 0)?.nGameMoney).toBe(player.gold);
  expect(ended).toMatchObject([{ game: 42059, won: true, goldWon: 410, ranAway: false }]);
  expect([DOUBLE_CARD, DOUBLE_BUFF].map(id => countOf(propsOf(player), id))).toEqual([2, 0]);

  propsOf(player).dresses[120182].end = world.clock.now();
  expect(guest.playHand().iScore[0]).toBe(200);
});

it.each([
  ['the frame 大奖赛宗师', 120186, 0, 6, 0],
  ['the frame 小财神', 120188, 0, 10, 0],
  ['a frame that promises nothing', 120189, 0, 0, 0],
  ['the highest VIP level', 120189, 50_000, 0, 10],
  ["that level and the VIPs' frame", 120182, 50_000, 0, 20],
])('adds to a win, and to no loss, what is due for %s', (_, frame, growth, head, vip) => {
  const { guest, player, world } = seated();
  propsOf(player).dresses[frame] = { end: NEVER };
  propsOf(player).worn[DressType.headFrame] = frame;
  vipOf(player).growth = growth;
  fixDeals(world, WON, LOST);
  expect(guest.playHand().iScore).toEqual([200 + head + vip, -200, 200, -200]);
  expect(guest.last(GL.msgExtraBonus)).toMatchObject({
    nHeadBonus: [head, 0, 0, 0],
    nVipBonus: [vip, 0, 0, 0],
  });
  expect(guest.playHand().iScore[0]).toBe(-200);
});

it('counts a hand for the side that is out first, whatever the bombs of the others have cost it', () => {
  const { guest, ended, player } = seated(Server.fenka);
  const hands = Array.from({ length: 30 }, () => {
    player.gold = 3000;
    const { iScore, sWinOrder } = guest.playHand();
    const isFirst = onOneSide(guest.seat, sWinOrder.indexOf(1));
    return { isFirst, hasGained: iScore[guest.seat] > 0 };
  });
  expect(ended.map(({ won }) => won)).toEqual(hands.map(({ isFirst }) => isFirst));
  expect(player.record.win).toBe(hands.filter(({ isFirst }) => isFirst).length);
  expect(hands).toContainEqual({ isFirst: true, hasGained: false });
});

it('gives a loss back for the card against it', () => {
  const { guest, player, world } = seated();
  give(propsOf(player), NO_LOSS_CARD, 2);
  fixDeals(world, LOST);
  expect(guest.playHand().iScore).toEqual([0, 200, -200, 200]);
  expect([player.gold, player.record.lost, countOf(propsOf(player), NO_LOSS_CARD)]).toEqual([1950, 1, 1]);
});

it('keeps the card for a double win when he loses, though his bombs bring him gold', () => {
  const guest = new CardGuest(new TestServers({ seed: 18 })).sitDown(Server.fenka, 0, 5000).connect();
  give(propsOf(guest.player), DOUBLE_BUFF, 1);
  const { iScore, sWinOrder } = guest.playHand();
  const hasWon = onOneSide(guest.seat, sWinOrder.indexOf(1));
  expect([hasWon, iScore[guest.seat], countOf(propsOf(guest.player), DOUBLE_BUFF)]).toEqual([false, 300, 1]);
});

it('takes no more than a computer has, and replaces him only when the player goes on', () => {
  const { guest, world } = seated();
  const poor = guest.table.seats[1]!;
  poor.gold = 100;
  fixDeals(world, WON);
  expect(guest.playHand().iScore.slice(1)).toEqual([-50, 125, -200]);
  expect([poor.gold, guest.table.seats[1]]).toEqual([0, undefined]);
  expect(guest.last(FW.msgPlayerLeave)?.nNumberID).toBe(poor.numid);
  guest.beginHand();
  expect(guest.last(FW.msgPlayerEnter)?.nNumberID).toBe(guest.table.seats[1]?.numid);
  expect(new Set([poor, ...guest.table.seats].map(sitter => sitter?.numid)).size).toBe(5);
});

it.each([
  ['too little', 600, LOST, 2],
  ['too much', 1_999_990, WON, 3],
])('sends a player away with %s gold, and gives him no other table', (_, gold, fixed, nReason) => {
  const { guest, player, servers, world } = seated(Server.plain, gold);
  fixDeals(world, fixed);
  guest.playHand();
  expect(guest.last(GL.msgKickReason)).toMatchObject({ nSeat: 0, nReason });
  expect(guest.heard.at(-1)).toMatchObject({ cmdid: FW.msgPlayerLeave.cmdid, nNumberID: player.numid });
  guest.send(changeTable());
  expect([guest.last(RespPlayerAct)?.flag, guest.table, servers.clock.next()]).toEqual([1, undefined, false]);
});

it('gives another table to a player who has come to exactly the most gold that may stay', () => {
  const { guest, player, servers, world } = seated(Server.plain, 1_999_850);
  fixDeals(world, WON);
  guest.playHand();
  guest.send(changeTable());
  servers.pass(10);
  expect([player.gold, guest.last(RespPlayerAct)?.flag, guest.table.players]).toEqual([
    2_000_000,
    0,
    [player],
  ]);
});

it('warns a player who is not ready, sends him away, and seats him anew when he asks', () => {
  const { guest, servers } = seated();
  guest.playHand();
  guest.takeNames();
  servers.pass(2);
  expect(guest.last(GL.msgClock)).toMatchObject({ nSeat: 0, nTime: 0, nTimeTotal: 60 });
  servers.pass(59);
  expect(guest.takeNames()).toEqual(['msgClock', 'msgMessageBox']);
  servers.pass(1);
  expect(guest.last(FW.msgMessageBox)?.szText).toBe('您在规定时间内未开始游戏，自动退出');
  expect(guest.takeNames()).toEqual(['msgMessageBox', 'msgKickReason', 'msgPlayerLeave']);
  guest.awaitNext(FW.msgTableData, () => guest.send(changeTable()));
  expect(guest.playHand()).toBeDefined();
});

it('changes tables between hands only, without opening the game anew', () => {
  const { guest, servers } = seated();
  const old = guest.ready().table;
  guest.takeNames();
  guest.send(changeTable());
  expect(guest.heard[0]).toMatchObject({ askid: 9, flag: 0 });
  expect(guest.takeNames()).toEqual(['RespPlayerAct', 'msgPlayerLeave']);
  servers.pass(10);
  expect(guest.table).not.toBe(old);
  expect(guest.last(FW.msgTableData)).toMatchObject({ nGameID: 42059, nRoomID: Server.plain });
  expect(guest.takeNames().filter(name => /Start/.test(name))).toEqual([]);
  guest.beginHand().send(changeTable());
  expect(guest.last(RespPlayerAct)?.flag).toBe(1);
});

it.each([
  ['in the play', GL.msgPower],
  ['before the deal', GL.msgGameStart],
])('lets a player escape %s, at a price', (_, moment) => {
  const { ended, guest, player, servers } = seated(Server.fenka);
  give(propsOf(player), NO_LOSS_CARD, 1);
  guest.awaitNext<unknown>(moment, () => guest.ready());
  const { seat } = guest;
  guest.send(new ReqPlayerLeave({ type: kWillLeave }), new ReqLeaveRoom());
  expect([guest.last(RespPlayerLeave)?.flag, guest.last(RespLeaveRoom)?.flag]).toEqual([1, 1]);

  guest.send(new ReqPlayerLeave({ type: kForceLeave }));
  const { iScore, sEndType, sEscapeSeat } = guest.last(GL.msgWinLost)!;
  expect([sEndType, sEscapeSeat, iScore[seat], sum(iScore)]).toEqual([EndType.EndType_TaoPao, seat, -540, 0]);
  expect(guest.heard.at(-1)).toMatchObject({ xyid: RespPlayerLeave.xyid, flag: 0 });
  expect(ended).toMatchObject([{ ranAway: true, goldWon: -540 }]);
  expect([player.gold, guest.table, servers.clock.next()]).toEqual([1460, undefined, false]);
});

it('keeps a player where nobody can escape', () => {
  const { guest } = seated();
  guest.beginHand().send(new ReqPlayerLeave({ type: kForceLeave }));
  expect(guest.last(RespPlayerLeave)?.flag).toBe(1);
});

it.each([
  ['between two hands', 'playHand'],
  ['before the end of a hand', 'beginHand'],
] as const)('keeps the seat of a player who loses his link %s as long as any other', (_, play) => {
  const { ended, guest, servers } = seated();
  guest[play]();
  const { table } = guest;
  guest.loseLink();
  servers.passUntil(() => ended.length);
  servers.pass(61);
  guest.logIn();
  expect(guest.connect().table).toBe(table);
  guest.loseLink();
  servers.pass(63);
  expect([guest.table, servers.clock.next()]).toEqual([undefined, false]);
});

it('takes a cut once between hands, the first for nothing, and no gold for one that nobody has used', () => {
  const { guest, player, servers } = seated();
  const cut = () => guest.awaitNext(GL.msgRespMixCards, () => guest.send(new GL.msgReqMixCards())).flag;
  expect([cut(), cut(), player.gold, guest.last(GL.msgFreeMixCardsCount)?.count]).toEqual([0, 2, 2000, 0]);
  guest.beginHand();
  expect([guest.last(GL.msgMixCardsInfo)?.seat, cut()]).toEqual([[0], 1]);
  guest.playHand();
  player.gold = 549;
  expect(cut()).toBe(3);
  player.gold = 550;
  expect([cut(), player.gold]).toEqual([0, 500]);
  servers.pass(63);
  expect([guest.table, player.gold]).toEqual([undefined, 550]);
});

it('sells props to throw, within the limits', () => {
  const { guest, player } = seated(Server.plain, 5999);
  const buy = (nPropID: number, nTargetSeat = 2) =>
    guest.awaitNext(GL.msgRespUseProp, () => guest.send(new GL.msgReqUseProp({ nPropID, nTargetSeat })))
      .nFlag;
  const charm = () => guest.last(FW.msgPlayerData, ({ nSeat }) => nSeat === 2)!.nCharm;
  const before = charm();
  expect([buy(120266), buy(DOUBLE_CARD), buy(120267, 4), buy(120271), buy(120268)]).toEqual([3, 3, 4, 0, 2]);
  expect([player.gold, charm() - before]).toEqual([999, -10]);
  expect(guest.all(GL.msgPlayerUseProp)).toMatchObject([{ nSeat: 0, nTargetSeat: 2, nPropID: 120271 }]);

  guest.beginHand();
  player.gold = 50_000;
  expect(Array.from({ length: 11 }, () => buy(120265))).toEqual([...Array(10).fill(0), 1]);
});

it("throws a prop from the bag, and passes on nothing of the client's text", () => {
  const { guest, player } = seated();
  const use = (props_id: number, text: string) =>
    guest.awaitNext(RespUseProps, () =>
      guest.send(new ReqUseProps({ props_id, count: 1, param: Buffer.from(text) })),
    ).flag;
  const refused = [
    use(120265, 'toSeat=7;'),
    use(120265, ''),
    use(120267, 'toSeat=1;'),
    use(DOUBLE_CARD, 'toSeat=1;'),
  ];
  expect([refused, use(120265, 'toSeat=2;addcharm=99;]];evil')]).toEqual([[1, 1, 1, 1], 0]);
  expect(guest.all(GL.msgPlayerUseProps)).toMatchObject([
    { seat: 0, info: 'client_param=[[propsid=120265;addcharm=1;propId=120265;toSeat=2;]];' },
  ]);
  expect(countOf(propsOf(player), 120265)).toBe(11);
});

it('passes on known phrases under the true seat, one a second', () => {
  const { guest, player, servers, world } = seated();
  const say = (...indexes: number[]) => {
    for (const sIndex of indexes) guest.send(new GL.msgQiaoPiHua({ sSeat: 3, sIndex }));
    servers.pass(1);
  };
  say(18, -1, 414, 320, 420, 116, 117, 0);
  propsOf(player).dresses[120404] = { end: world.clock.now() + 60 };
  say(420, 320);
  for (let count = 0; count < 20; count++) say(400);
  const said = guest.all(GL.msgQiaoPiHua);
  expect(said.filter(({ sSeat }) => sSeat === 0).map(({ sIndex }) => sIndex)).toEqual([
    116,
    320,
    ...Array(20).fill(400),
  ]);
  expect(said.length).toBeGreaterThan(22);
});
