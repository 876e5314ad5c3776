import { expect, it, vi } from 'vitest';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { msgFuPan } from '#games/common/model/replay/FuPanProtocol';
import { FuPanData, REPLAY_PARTS, type ReplayPart } from '#games/common/model/replay/transfer';
import { useCardClient } from '#games/shuangkou/client.fixture';
import { gameController } from '#games/shuangkou/model/controllers/gameController';
import { tableController } from '#games/shuangkou/model/controllers/tableController';
import { NORMAL, ENUM_GAME_STEP as STEP } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Cards } from '#games/shuangkou/model/rules/cardCode';
import { cardsOf } from '#games/shuangkou/model/rules/cards.fixture';
import { gameLogic } from '#games/shuangkou/model/rules/GameLogic';
import { TableData } from '#games/shuangkou/model/table/TableData';
import { table as model } from '#games/shuangkou/model/table/table';
import type { Message } from '#net/messages/Message';
import { serverMessages } from '../../link/serverMessages';
import { TestServers } from '../common/servers.fixture';
import { fixDeals } from './fixedDeals';
import { DECK } from './rules/deal';
import type { Hand } from './rules/hand';
import { multiplesFor } from './rules/multiples';
import { SEATS, sum } from './rules/seats';
import { seatView, trickMoves } from './rules/seatView';
import { CardGuest, inGoldRoom, inPrivateRoom, OPEN_HANDS, type Seat, Server, tables } from './table.fixture';

// Whole hands take their time on a busy machine.
vi.setConfig({ testTimeout: 60_000 });

const test = useCardClient();

const sorted = (cards: Cards) => [...cards].sort((a, b) => a - b);

/** The real client at the table. Its own player takes the first hint for what the client's model shows. */
async function atTable(seat: Seat, seed: number) {
  const { client } = test;
  const servers = new TestServers({ seed });
  const guest = seat(new CardGuest(servers));
  guest.standFor(client);
  // The views are stand-ins, which show no deal.
  client.afterPacket = () => model.hand.deal.end();
  await client.enter(guest.player);

  function moveIfOnTurn(): void {
    const { powerSeat, prePowerSeat, trun } = TableData.getPower();
    if (powerSeat !== TableData.getSelfSeat() || trun !== guest.round?.hand.turn) return;
    const own = TableData.getHandCards(0);
    const last = TableData.getOutCards(TableData.seatToLocal(prePowerSeat));
    const { tipArr, lineArr } =
      prePowerSeat === powerSeat
        ? gameLogic.getSelfTipCard(own)
        : gameLogic.getTipCard(own, last.outCards, last.outCardType);
    if (tipArr.length) gameController.sendOutCards(tipArr[0], lineArr[0], trun);
    else gameController.sendOutCards();
    client.settle();
    expect(guest.round.hand.turn).toBe(trun + 1);
  }

  /** Gets ready, and plays until something is so. */
  function playUntil(isReached: () => unknown, look = () => {}): void {
    const lookAround = () => {
      if (guest.round?.step === STEP.ZW_GAME_STEP_PLAY_CARD) look();
      return isReached();
    };
    tableController.sendReady();
    client.settle();
    servers.passUntil(() => {
      if (lookAround()) return true;
      moveIfOnTurn();
      return lookAround();
    });
  }
  return { guest, servers, playUntil };
}

/** What the client knows of the hand, by server seat. */
const knownHand = () => ({
  own: TableData.getSelfSeat(),
  players: model.seating.seats.map(({ player }) => player.numid),
  held: model.seating.seats.map(({ cards }) => sorted(cards.handCards)),
  plays: model.seating.seats.map(({ cards }) => cards.groupOutCard),
  places: SEATS.map(seat => TableData.getSeatOrder(TableData.seatToLocal(seat))),
  doubled: TableData.getDoubleBombCards(),
  multiples: Object.values(model.lasting.gameMut),
});

function seatsView({ round: { hand }, seat: own, table }: CardGuest): ReturnType<typeof knownHand> {
  const { doubled, finished, held, moves } = seatView(hand, own);
  return {
    own,
    players: table.seats.map(sitter => sitter!.numid),
    held: held.map(sorted),
    plays: SEATS.map(seat => moves.filter(move => move.seat === seat).map(({ cards }) => [...cards])),
    places: SEATS.map(seat => (finished.includes(seat) ? finished.indexOf(seat) : undefined)),
    doubled: [...doubled],
    multiples: Object.values(multiplesFor(hand, own)),
  };
}

/** Reads the packets alone: a card in a hand may be shown to its holder, and to his partner when the rules say so. */
function secretsIn(heard: Message[], numid: number): Message[] {
  let own = -1;
  let areOpen = false;
  let seesPartner = false;
  return heard.filter(message => {
    if (message instanceof FW.msgPlayerData && message.nNumberID === numid) own = message.nSeat;
    if (message instanceof GL.msgGameConfig) areOpen = message.nOpenCards > 0;
    if (message instanceof FW.msgStarted) seesPartner = false;
    if (message instanceof GL.msgSwapSeat) {
      const pair = [message.ucnowseat, message.ucotherseat];
      if (message.bIsHuanWei && pair.includes(own)) own = sum(pair) - own;
      seesPartner = areOpen;
    }
    if (message instanceof GL.msgWinOrder && message.ucSeat === own) seesPartner = true;
    if (message instanceof GL.msgPlayerCardsCheck) return message.nSeat !== own;
    if (!(message instanceof GL.msgHandCard)) return false;
    const maySee = message.ucSeat === own || (seesPartner && message.ucSeat === (own + 2) % 4);
    return !maySee && message.ucCards.some(Boolean);
  });
}

function lastReplay(heard: Message[]): Message[] {
  const joiner = new FuPanData('replaces');
  const parts = heard.filter(message => REPLAY_PARTS.some(type => message instanceof type));
  const { fileInfo, step } = msgFuPan(parts.map(part => joiner.take(part as ReplayPart)).at(-1)!)!;
  expect(fileInfo.dwReserved).toBe(step.length);
  return step.map(({ id, pData }) => {
    const message = new (serverMessages.getGameProtocol(id, NORMAL.GAMEID)!)();
    message.unpack(pData);
    return message;
  });
}

it.each(tables)('plays hands that the client follows move by move: %s', async (name, seat) => {
  const seed = tables.findIndex(([each]) => each === name);
  const { guest, playUntil } = await atTable(seat, seed);
  const { gold } = guest.player;
  for (let count = 1; count <= 3; count++) {
    guest.player.gold = gold;
    let hand: Hand | undefined;
    playUntil(
      () => guest.all(GL.msgWinLost).length === count,
      () => {
        if (hand === guest.round.hand) return;
        hand = guest.round.hand;
        expect(knownHand()).toEqual(seatsView(guest));
        expect(sorted([...hand.held.flat(), ...hand.moves.flatMap(({ cards }) => cards)])).toEqual(
          sorted(DECK),
        );
      },
    );
    expect(hand?.end).toBeDefined();
    expect(sum(TableData.winLostResult.iScore)).toBe(sum(guest.last(GL.msgExtraBonus)!.nVipBonus));
    if (!guest.table) break;
  }
  expect(secretsIn(guest.heard, guest.player.numid)).toEqual([]);
  expect(guest.all(GL.msgTrust)).toEqual([]);
  expect(vi.mocked(console.error).mock.calls).toEqual([]);
});

const atStep = (step: number) => (guest: CardGuest) => guest.round?.step === step;
const inPlay = (isSo: (hand: Hand, own: number) => unknown) => (guest: CardGuest) =>
  atStep(STEP.ZW_GAME_STEP_PLAY_CARD)(guest) && isSo(guest.round.hand, guest.seat);

const moments: [string, (guest: CardGuest) => unknown][] = [
  ['the start', atStep(STEP.ZW_GAME_STEP_GAME_START)],
  ['the deal', atStep(STEP.ZW_GAME_STEP_TAKE_CARD)],
  ['the shown card', guest => guest.last(GL.msgOpenCardSeat)],
  ['the swap', atStep(STEP.ZW_GAME_STEP_SWAP_SEAT)],
  ['the first turn', inPlay(() => true)],
  ['a trick with passes', inPlay(hand => hand.turn > 20 && trickMoves(hand).length > 2)],
  ['the first finisher', inPlay(({ finished }) => finished.length)],
];

/** Loads the scene anew, while the hand stays where it is: the client must know what it knew before. */
async function reload(guest: CardGuest): Promise<void> {
  const { hand, step } = guest.round;
  const lying = () => trickMoves(hand).map(({ seat }) => model.seating.on(seat).cards.outCard.outCards);
  const known = () => {
    const { own, players, held, ...play } = knownHand();
    const basics = [own, players, held[own], TableData.getGameStep(), model.lasting.gameZhang];
    // Before the play he is told at once what others learn bit by bit.
    if (step !== STEP.ZW_GAME_STEP_PLAY_CARD) return structuredClone(basics);
    return structuredClone([basics, held, play, lying(), TableData.getShowTeamCard()]);
  };
  const unbroken = known();
  test.client.forget();
  await test.client.enter(guest.player);
  expect(known()).toEqual(unbroken);
  expect(test.client.toldTo('tableLayer')).toContainEqual(['gameMut']);
  expect(secretsIn(guest.heard, guest.player.numid)).toEqual([]);
}

it.each([
  ['42228', inGoldRoom(Server.doubling)],
  ['private, with open hands', inPrivateRoom(OPEN_HANDS)],
])('shows a new scene the same hand, at each phase: %s', async (_, seat) => {
  const { guest, playUntil } = await atTable(seat, 5);
  guest.acknowledges = false;
  for (const [, isThere] of moments) {
    playUntil(() => isThere(guest));
    await reload(guest);
  }
});

it("shows a player who is out his partner's cards, also in a new scene", async () => {
  const { guest, playUntil, servers } = await atTable(inGoldRoom(Server.plain), 1);
  fixDeals(servers.world, { cards: [cardsOf('QQQQQQQQ KKKKKKKK AAAAAAAA bb s')] });
  playUntil(() => guest.round?.hand.finished.length);
  expect([TableData.getShowTeamCard(), TableData.isShowCard(2), TableData.isShowCard(1)]).toEqual([
    true,
    true,
    false,
  ]);
  await reload(guest);
});

it.each(moments)('plays on with a client whose link was lost at %s', async (_, isThere) => {
  const { guest, playUntil, servers } = await atTable(inGoldRoom(Server.doubling), 8);
  guest.acknowledges = false;
  playUntil(() => isThere(guest));
  guest.loseLink();
  guest.logIn();
  guest.takeNames();
  servers.pass(0.5);
  expect(guest.heard).toEqual([]);

  await test.client.enter(guest.player);
  expect(guest.all(GL.msgGameZhang).map(({ nServicePay }) => nServicePay)).toEqual([0, 30]);
  const { turn } = guest.round.hand;
  playUntil(
    () => guest.round.hand.turn > turn + 3 || guest.round.hand.end,
    () => expect(knownHand()).toEqual(seatsView(guest)),
  );
  expect(secretsIn(guest.heard, guest.player.numid)).toEqual([]);
});

it.each([
  ['42038', Server.fenka],
  ['42228', Server.doubling],
])('leaves a replay that leads a client to the same end, with all hands open: %s', async (_, server) => {
  const { guest, playUntil } = await atTable(inGoldRoom(server), 3);
  playUntil(() => guest.round?.hand.end);
  const live = structuredClone({ ...knownHand(), held: guest.round.hand.held.map(sorted) });
  playUntil(() => guest.last(GL.msgWinLost));
  const { iScore, sEndType } = TableData.winLostResult;
  const steps = lastReplay(guest.heard);
  expect(steps.at(-1)).toMatchObject({ iScore, sEndType });
  expect(steps.filter(step => step instanceof GL.msgClock)).toEqual([]);

  test.client.link.onMessage = () => {};
  await test.client.enter(guest.player);
  await test.client.receive(...steps);
  expect(knownHand()).toEqual(live);
});

it("writes a private room's replays with the scores in the order of the first hand", () => {
  const guest = inPrivateRoom(OPEN_HANDS)(new CardGuest(new TestServers({ seed: 2 }))).connect();
  const orders = new Set<string>();
  for (let count = 0; count < 3; count++) {
    const { iScore } = guest.playHand();
    const seated = guest.table.seats.map(sitter => sitter!.numid);
    const [first] = guest.last(GL.msgBoxRecordList)!.boxRecord;
    const inOrder = first.numid.map(numid => iScore[seated.indexOf(numid)]);
    expect(lastReplay(guest.heard).at(-1)).toMatchObject({ iScore: inOrder });
    orders.add(seated.join());
  }
  expect(orders.size).toBeGreaterThan(1);
});
