import { afterEach, expect, it, vi } from 'vitest';
import { engineEvents, getScene, inspector, Label, Sprite, startLoop, stopLoop } from '#engine';
import { enterScene, tapOn } from '#engine/testing';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { GlobalData } from '#framework/config/globalData';
import { sound } from '#framework/sound/sound';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { looksDuring, STEP_MS } from '#games/common/onScreen.fixture';
import { allScreens, useCardClient } from '#games/shuangkou/client.fixture';
import { ENUM_GAME_STEP as STEP } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { CardsType } from '#games/shuangkou/model/rules/cardType';
import { CardView } from '#games/shuangkou/views/cards/CardView';
import { callOut } from '#games/shuangkou/views/hand/playEffects';
import { isShown, nodeAt, textAt } from '#games/shuangkou/views/scene/onScreen.fixture';
import { textIn } from '#lobby/base/boxes/screens.fixture';
import { Sex } from '#lobby/base/identity/sex';
import { DressType } from '#lobby/base/props/catalogue/prop';
import { roomController } from '#lobby/features/rooms/controllers/roomController';
import { GameProtocol } from '#net/game/GameProtocol';
import {
  type BoxRoomRecord,
  boxRoomRecordsKey,
  type GoldRecord,
  goldRecordsKey,
  readRecords,
} from '#session/rooms/gameRecords';
import { TIERS } from '../../features/activities/playPass/pass';
import { putOn } from '../../features/inventory/wardrobe';
import { counted, grant, timed } from '../../gateway/goods';
import { goodsWithId } from '../../gateway/goods/sell';
import { NO_LOSS_CARD } from '../../gateway/props';
import { TestServers } from '../common/servers.fixture';
import { dealNext, QUICK_WIN, SURE_WIN } from './deals.fixture';
import type { FixedDeal } from './fixedDeals';
import { CardGuest, Server } from './table.fixture';

// The client with all its screens against the server, both on clocks that the test moves.

// Whole hands take their time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const BUBBLE = 120403;

const test = useCardClient(await allScreens());

let guest: CardGuest;

afterEach(() => expect(vi.mocked(console.error).mock.calls).toEqual([]));

async function pass(seconds: number): Promise<void> {
  for (let tenths = 0; tenths < seconds * 10; tenths++) {
    guest.servers.pass(0.1);
    await test.client.pass(100);
  }
}

async function passUntil(isReached: () => unknown): Promise<void> {
  for (let tenths = 0; !isReached(); tenths++) {
    if (tenths > 3000) throw new Error(`still not: ${isReached}`);
    await pass(0.1);
  }
}

async function sitDown(
  hands: string[],
  more?: FixedDeal,
  servers = new TestServers({ pace: 0.2 }),
): Promise<void> {
  guest = new CardGuest(servers).sitDown(Server.fenka, 0, 5000);
  guest.acknowledges = false;
  guest.standFor(test.client);
  dealNext(guest.servers.world, hands, more);
  await test.client.enter(guest.player);
}

async function comeBack(after: number): Promise<void> {
  guest.loseLink();
  await pass(after);
  guest.logIn();
  guest.send(new GameProtocol.ReqJoinRoom({ room_id: Server.fenka }));
  vi.spyOn(roomController, 'isReconncet').mockReturnValue(true);
  await test.client.enter(guest.player);
}

const tap = (...names: string[]) => tapOn(nodeAt(...names));
const awaitTurn = () => passUntil(() => isShown('btnTip'));
const lying = (anchor: string) => nodeAt(anchor).children.filter(({ active }) => active).length;
const sorted = (cards: readonly number[]) => [...cards].sort((a, b) => a - b);

function nodeCount(): number {
  let count = 0;
  getScene()?.walk(() => count++);
  return count;
}

async function playToResult(): Promise<void> {
  await awaitTurn();
  await passUntil(() => {
    if (isShown('btnTip')) for (const button of ['btnTip', 'btnOutCard']) tap(button);
    return isShown('resultLayerNew');
  });
  await pass(2);
}

function expectTableAsOnServer(): void {
  const { hand } = guest.round;
  const { ownHand } = getScene()!.getComponentInChildren(CardView)!;
  const others = [1, 2, 3];
  expect({
    own: sorted(ownHand.cards.filter(({ node }) => node.active).map(({ card }) => card)),
    counts: others.map(seat => Number(textAt(`playrInfos_${seat}`, 'cardNum') ?? 0)),
    isOnTurn: isShown('btnPass'),
  }).toEqual({
    own: sorted(hand.held[guest.seat]),
    counts: others.map(seat => hand.held[(guest.seat + seat) % 4].length),
    isOnTurn: hand.onTurn === guest.seat,
  });
}

it("calls out each opponent's plays in a man's voice if he is one, and else in a woman's", async () => {
  await sitDown(SURE_WIN);
  await awaitTurn();
  const others = [1, 2, 3];
  const { seats } = guest.table!;
  const voices = others.map(seat => {
    callOut(seat, { cards: [3], type: CardsType.CT_1_JUNKO_1_CONTINUOUS });
    return vi.mocked(sound.playEffect).mock.lastCall?.[0].split('/').at(-2);
  });
  const isMan = (seat: number) => seats[(guest.seat + seat) % 4]!.sex === Sex.man;
  expect(voices).toEqual(others.map(seat => (isMan(seat) ? 'Man' : 'Women')));
  expect(new Set(voices).size).toBe(2);
});

it('sends once for a double tap on play, pass and continue', async () => {
  await sitDown(SURE_WIN);
  const sent = vi.spyOn(guest, 'send');
  const twice = async (...names: string[]) => {
    sent.mockClear();
    tap(...names);
    tap(...names);
    await test.client.pass(0);
    return sent.mock.calls.map(([message]) => message.constructor);
  };
  await awaitTurn();
  tap('btnTip');
  expect(await twice('btnOutCard')).toEqual([GL.msgOutCards]);
  await awaitTurn();
  expect(await twice('btnPass')).toEqual([GL.msgOutCards]);
  await playToResult();
  expect(await twice('resultLayerNew', 'readyNode')).toEqual([FW.msgPlayerStart]);
});

it.each([
  ['the deal', () => lying('HandCardsPos0') > 5],
  ['the own turn', () => isShown('btnTip')],
])('has the right hand, counts and buttons after a link cut during %s', async (_, hasBegun) => {
  await sitDown(SURE_WIN, { shown: { card: 13, first: 3, second: 0 }, swap: [0, 1], leader: 3 });
  await passUntil(hasBegun);
  await comeBack(0.1);
  await awaitTurn();
  expectTableAsOnServer();
  await playToResult();
});

it('shows whose turn it is without an alarm, for as long as it takes, in a room without a time limit', async () => {
  guest = new CardGuest(new TestServers({ pace: 0.2 })).openPrivateTable(Server.private, 'PTL=0;');
  guest.acknowledges = false;
  guest.standFor(test.client);
  dealNext(guest.servers.world, SURE_WIN);
  await test.client.enter(guest.player);
  guest.ready();
  await awaitTurn();
  tap('btnTip');
  vi.mocked(sound.playEffect).mockClear();
  for (let seconds = 0; seconds < 200; seconds += 10) {
    expect(isShown('playrInfos_0', 'dial')).toBe(true);
    await pass(10);
  }
  expect(sound.playEffect).not.toHaveBeenCalled();
  tap('btnOutCard');
  await pass(0.1);
  expect(guest.round.hand.moves).toHaveLength(1);
});

it('goes on when the player wants it after a link cut between two hands', async () => {
  await sitDown(QUICK_WIN);
  await playToResult();
  const { table } = guest;
  await comeBack(3);
  await pass(10);
  expect([guest.table, guest.round]).toEqual([table, undefined]);
  tap('midLayer', 'readyNode');
  await awaitTurn();
});

it('refills by his pass a player who comes back after a hand that has ruined him', async () => {
  await sitDown(QUICK_WIN);
  const [{ id, level }] = TIERS;
  const { player } = guest;
  goodsWithId(id)?.bought?.(player, {});
  await awaitTurn();
  guest.loseLink();
  await passUntil(() => !guest.round);
  player.gold = 100;
  await comeBack(3);
  await pass(1);
  expect([player.gold, textAt('playrInfos_0', 'gold')]).toEqual([level, String(level)]);
});

it('counts auto-play on for who comes back to it, as its penalty does', async () => {
  await sitDown(SURE_WIN, {}, new TestServers());
  await awaitTurn();
  guest.send(new GL.msgTrust({ bTrust: true }));
  await pass(10);
  await comeBack(2);
  await passUntil(() => isShown('trustLayer'));
  expect(textAt('trustTime')).toBe('托管中…13秒');
});

it('keeps a hand that has ended while the link was lost, and tells of it, once', async () => {
  await sitDown(QUICK_WIN);
  await awaitTurn();
  const { player, table } = guest;
  const { gold } = player;
  guest.loseLink();
  await passUntil(() => !guest.round);
  const told = [];
  for (const seconds of [3, 1]) {
    await comeBack(seconds);
    await pass(1);
    told.push(textIn('messageBox1'));
  }
  const { base } = table.room;
  const winLost = player.gold - gold + base;
  expect(readRecords(goldRecordsKey())).toMatchObject([{ gameid: 42038, basescore: base, winLost }]);
  expect(told).toEqual([expect.stringContaining(`${winLost}金币`), undefined]);
});

it('lists a private room once, with the replays of all hands, though each has ended without him', async () => {
  guest = new CardGuest(new TestServers({ pace: 0.2 })).openPrivateTable(Server.private, 'PTL=1;MBR=4;');
  guest.acknowledges = false;
  guest.standFor(test.client);
  await test.client.enter(guest.player);
  for (let hand = 0; hand < 4; hand++) {
    dealNext(guest.servers.world, QUICK_WIN);
    guest.ready();
    await awaitTurn();
    guest.loseLink();
    await passUntil(() => !guest.round);
    for (const seconds of [3, 1]) await comeBack(seconds);
    await pass(1);
  }
  const [room, ...others] = readRecords<BoxRoomRecord>(boxRoomRecordsKey());
  expect([room.curRound, room.fpFile.filter(Boolean).length, others]).toEqual([4, 4, []]);
});

it('shows the own bubble and no-loss card in and after a hand, also after a link cut', async () => {
  await sitDown(QUICK_WIN);
  const { player } = guest;
  grant(player, [timed(BUBBLE, 1), counted(NO_LOSS_CARD)]);
  putOn(player, BUBBLE, DressType.bubble);
  const own = () => [
    isShown('playrInfos_0', 'propLose'),
    nodeAt('playrInfos_0', 'talkTextBg').getComponent(Sprite)?.frame?.path.includes(`_${BUBBLE}_`),
  ];
  await awaitTurn();
  await comeBack(0.1);
  await pass(1);
  expect(own()).toEqual([true, true]);
  await playToResult();
  expect(own()).toEqual([true, true]);
  await comeBack(3);
  await pass(1);
  expect(own()).toEqual([true, true]);
});

it.each([
  ['his own entry', FW.msgPlayerEnter, 0],
  ["a neighbour's record", FW.msgPlayerData, 1],
])('comes to life though %s is lost on its way', async (_, Lost, seat) => {
  const { link } = test.client;
  const send = link.send.bind(link);
  let isLost = false;
  link.send = message => {
    const numid = guest.table?.seats[(guest.seat + seat) % 4]?.numid;
    const goesAstray = !isLost && message instanceof Lost && message.nNumberID === numid;
    if (goesAstray) isLost = true;
    else send(message);
  };
  await sitDown(SURE_WIN);
  await pass(22);
  expect(isLost).toBe(true);
  expect([0, 1, 2, 3].map(seat => textAt(`playrInfos_${seat}`, 'gold'))).not.toContain('0');
  await awaitTurn();
  expectTableAsOnServer();
});

it('tells a player who comes back during the deal which card is shown', async () => {
  await sitDown(SURE_WIN, { shown: { card: 13, first: 0, second: 2 } });
  await passUntil(() => guest.round?.step === STEP.ZW_GAME_STEP_TAKE_CARD);
  guest.takeNames();
  guest.connect();
  expect(guest.last(GL.msgOpenCard)?.ucCardID).toBe(13);
});

it.each([
  ['the deal', () => lying('HandCardsPos0') > 5],
  ['the own turn', () => isShown('btnTip')],
])('has them after the page was hidden for a minute from %s on', async (_, hasBegun) => {
  await sitDown([]);
  await passUntil(hasBegun);
  guest.servers.world.pace = 1;
  engineEvents.emit('hide');
  stopLoop();
  await pass(60);
  startLoop();
  engineEvents.emit('show');
  await pass(0.1);
  tap('touchBg');
  await pass(0.1);
  await awaitTurn();
  expect(isShown('trustLayer')).toBe(false);
  expectTableAsOnServer();
});

it('seats all as the server does when the page is hidden while partners find each other and gold comes', async () => {
  await sitDown(SURE_WIN, { shown: { card: 13, first: 3, second: 0 }, swap: [0, 1], leader: 3 });
  await passUntil(() => lying('HandCardsPos0') > 5);
  stopLoop();
  const { player, servers, table } = guest;
  await passUntil(() => guest.round.step === STEP.ZW_GAME_STEP_SWAP_SEAT);
  player.gold += 100;
  table.play?.goldChanged?.(player);
  await passUntil(() => guest.last(GL.msgOutCards));
  servers.world.pace = 100;
  await pass(1);
  startLoop();
  await pass(1);
  const { onTurn } = guest.round.hand;
  expect(
    [1, 2, 3].map(seat => [
      nodeAt(`playrInfos_${seat}`, 'nickName').getComponent(Label)?.text,
      isShown(`playrInfos_${seat}`, 'gold'),
    ]),
  ).toEqual(
    // Only the seat on turn shows its name in place of its coins.
    [1, 2, 3]
      .map(seat => (guest.seat + seat) % 4)
      .map(seat => [table.seats[seat]?.nickname, seat !== onTurn]),
  );
});

it('plays on after unknown cards, seats, phrases and props', async () => {
  await sitDown(SURE_WIN);
  await awaitTurn();
  for (const seat of [1, 9, -3]) {
    await test.client.receive(
      new GL.msgQiaoPiHua({ sSeat: seat, sIndex: 999 }),
      new GL.msgQiaoPiHua({ sSeat: seat, sIndex: 1 }),
      new GL.msgPlayerUseProp({ nSeat: seat, nTargetSeat: seat, nPropID: 120267 }),
      new GL.msgPlayerUseProp({ nSeat: seat, nTargetSeat: 0, nPropID: 1 }),
      new GL.msgPlayerUseProps({ seat, info: 'client_param=[[propsid=5;propId=5;toSeat=77;]];' }),
      new GL.msgHeadProps({ nSeat: seat, nPropTypeCount: 1, nPropID: [1], nPropCount: [1] }),
      new GL.msgOpenCardSeat({ sFirstSeat: seat, sSecondSeat: seat }),
      new GL.msgClock({ nSeat: seat, nTimeTotal: 15 }),
      new GL.msgOutCards({ sSeat: seat, ucCount: 2, ucCards: [99, 200], sCardType: 401 }),
    );
    await pass(1);
  }
  await playToResult();
});

async function watchOwnHand(damage = (file: number[]) => file): Promise<void> {
  await sitDown(SURE_WIN);
  await playToResult();
  const [record] = readRecords<GoldRecord>(goldRecordsKey());
  GlobalData.setFupanData(damage(record.fpFile), record, 0);
  await test.client.enter(guest.player);
  tap('playBtn');
}

it('leaves each play of a replay on the table, and asks for no move', async () => {
  await watchOwnHand();
  await test.client.pass(3500);
  const moves = [0, 1, 2, 3].filter(
    seat => lying(`outCardsPosArr${seat}`) || isShown(`playrInfos_${seat}`, 'pass'),
  );
  expect(moves).toEqual([0, 1, 2, 3]);
  for (let second = 0; second < 30; second++) {
    await test.client.pass(1000);
    expect(['noPassTips', 'btnPass', 'dial'].filter(inspector.find)).toEqual([]);
  }
});

it.each([
  ['cut', (file: number[]) => file.slice(0, file.length >> 1)],
  ['garbled', (file: number[]) => file.map((byte, at) => (at % 97 === 96 ? byte ^ 0xff : byte))],
])('closes a replay whose file is %s', async (_, damage) => {
  await watchOwnHand(damage);
  await test.client.pass(2000);
  tap('Button_Close');
  await test.client.pass(100);
  expect(getSceneName()).toBe('hall');
  // The reader says what is wrong with the file.
  vi.mocked(console.error).mockClear();
});

it.each([
  ['the deal', () => lying('HandCardsPos0') > 5],
  ['a turn', () => isShown('btnTip')],
  ['auto-play', () => inspector.find('trustLayer')],
  ['the pause before the result', () => guest.last(GL.msgWinLost)],
  ['the result', () => isShown('resultLayerNew', 'startClock')],
])('leaves no timer behind a scene that ends during %s', async (_, isReached) => {
  const before = vi.getTimerCount();
  await sitDown(QUICK_WIN);
  await passUntil(isReached);
  enterScene('test');
  await test.client.pass(20);
  expect(vi.getTimerCount()).toBeLessThanOrEqual(before);
});

it('has as many nodes after 20 hands as after 2', async () => {
  await sitDown(QUICK_WIN);
  const counts: number[] = [];
  for (let hand = 0; hand < 20; hand++) {
    // All four stay within the room's limits, so that no newcomer brings other ornaments.
    for (const [seat, sitter] of guest.table.seats.entries()) sitter!.gold = seat % 2 ? 5000 : 1500;
    await playToResult();
    dealNext(guest.servers.world, QUICK_WIN);
    tap('resultLayerNew', 'readyNode');
    counts.push(nodeCount());
  }
  expect(counts[19]).toBe(counts[1]);
});

it('looks the same in the second hand as in the first, all the way', async () => {
  const servers = new TestServers();
  vi.spyOn(servers.world.random, 'between').mockReturnValue(1);
  vi.spyOn(roomController, 'isReconncet').mockReturnValue(true);
  const passStep = async () => {
    servers.pass(STEP_MS / 1000);
    await test.client.pass(STEP_MS);
  };
  const playHand = async (button: string) => {
    for (const sitter of guest.table.seats) sitter!.gold = 5000;
    tap(button, 'readyNode');
    while (!guest.round) await passStep();
    const play = async () => {
      await passStep();
      if (isShown('btnTip')) for (const button of ['btnTip', 'btnOutCard']) tap(button);
    };
    return looksDuring(play, () => isShown('resultLayerNew', 'readyNode'));
  };
  await sitDown(SURE_WIN, undefined, servers);
  const first = await playHand('midLayer');
  dealNext(servers.world, SURE_WIN);
  expect(await playHand('resultLayerNew')).toEqual(first);
});
