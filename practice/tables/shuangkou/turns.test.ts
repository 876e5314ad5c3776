import { beforeEach, expect, it, vi } from 'vitest';
import { EndType } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { cardsOf } from '#games/shuangkou/model/rules/cards.fixture';
import type { Message } from '#net/messages/Message';
import type { WorldSetup } from '../../gateway/World';
import { TestServers } from '../common/servers.fixture';
import { QUICK_WIN } from './deals.fixture';
import { type FixedDeal, fixDeals } from './fixedDeals';
import { DECK } from './rules/deal';
import { PASS } from './rules/hand';
import { CardGuest, outCards, Server } from './table.fixture';

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));

const OWN = cardsOf('33 44 555 666 777777 888 999 TTT JJ');
const single = (card: number) => ({ cards: [card], type: 101 });

function seated(fixed: FixedDeal = {}, setup?: WorldSetup) {
  const servers = new TestServers(setup);
  fixDeals(servers.world, { cards: [OWN], ...fixed });
  return { servers, guest: new CardGuest(servers).sitDown(Server.fenka).connect() };
}

it('opens a hand in the order that the client needs', () => {
  const { guest } = seated({ shown: { card: OWN[0], first: 0, second: 1 }, swap: [1, 2] });
  guest.beginHand();
  const names = guest.takeNames();
  expect(names.slice(names.indexOf('msgStarted')).filter((name, at, all) => name !== all[at - 1])).toEqual(
    `Started PlayerDataEx GameStart GameStep PlayerDressProps PayProp GameMut GameGong MixCardsInfo
    GameStep OpenCard GameStep PlayerCardsEx HandCard OpenCardSeat GameStep SwapSeat GameStep Clock Power`
      .split(/\s+/)
      .map(name => `msg${name}`),
  );
});

it.each([
  ['missing', 0, 0.8 + 6 + 3 + 3],
  ['single', 1, 0.8 + 1],
  ['tripled', 3, 0.8 + 1],
])('reaches the first turn once, with acknowledgements that are %s', (_, times, seconds) => {
  const { guest, servers } = seated({ shown: { card: OWN[0], first: 0, second: 2 } });
  const listen = guest.onMessage;
  guest.onMessage = message => {
    for (let count = 0; count < times; count++) listen(message);
  };
  guest.awaitNext(GL.msgGameStart, () => guest.ready());
  const start = servers.clock.exactly();
  guest.awaitNext(GL.msgPower);
  expect(servers.clock.exactly() - start).toBeCloseTo(seconds);
  servers.pass(20);
  expect([guest.all(GL.msgPower).length, guest.all(GL.msgSwapSeat).length]).toEqual([1, 1]);
});

it.each<[string, Message]>([
  ['cards not held', outCards(single(cardsOf('A')[0]), 1)],
  ['one card twice', outCards({ cards: [OWN[0], OWN[0]], type: 201 }, 1)],
  ['a false type', outCards({ cards: OWN.slice(0, 2), type: 401 }, 1)],
  ['no card at all', outCards(single(200), 1)],
  ['a stale turn', outCards(single(OWN[0]), 0)],
  ['a pass at a lead', outCards(PASS, 0)],
])('gives the turn back after %s, while the time runs on', (_, move) => {
  const { guest, servers } = seated();
  const { hand } = guest.beginHand().round;
  servers.pass(4);
  guest.takeNames();
  guest.send(move);
  expect(guest.last(GL.msgClock)).toMatchObject({ nTime: 4, nTimeTotal: 25 });
  expect(guest.takeNames()).toEqual(['msgHandCard', 'msgClock', 'msgPower']);
  expect(guest.round.hand).toBe(hand);
});

it('refuses a lower play, and ignores what comes out of turn, twice or cut short', () => {
  const { guest, servers } = seated({
    leader: 3,
    cards: [OWN, [], [], cardsOf('QQQQQQQQ KKKKKKKK AAAAAAAA 222')],
  });
  guest.beginHand().takeNames();
  guest.send(new GL.msgOutCards({ sSeat: 3, ucCount: 1, ucCards: cardsOf('Q'), sCardType: 101, sTurn: 1 }));
  guest.send(new GL.msgPlayerChaoDi({ sSeat: 3, bCanChaodi: true }), new GL.msgWaitSelectCard());
  expect(guest.takeNames()).toEqual([]);

  guest.awaitNext(GL.msgPower);
  const cut = outCards(PASS, 0) as GL.msgOutCards;
  const body = cut.bostream().getBuff();
  vi.spyOn(cut, 'bostream').mockReturnValue({ getBuff: () => Uint8Array.of(9, ...body) } as never);
  guest.send(outCards(single(OWN[0]), 2), cut);
  expect(guest.round.hand.moves).toHaveLength(1);
  guest.send(outCards(PASS, 0), outCards(PASS, 0));
  expect(guest.round.hand.moves.map(({ seat }) => seat)).toEqual([3, 0]);
  servers.passUntil(() => guest.last(GL.msgWinLost));
});

it('announces what a bomb brings before the bomb itself, and gives it time', () => {
  const { guest, servers } = seated();
  guest.beginHand().takeNames();
  guest.send(outCards({ cards: cardsOf('777777'), type: 601 }, 1));
  expect(guest.last(GL.msgBombBonus)?.nBonus).toEqual([180, -60, -60, -60]);
  expect(guest.last(GL.msgGameMut)).toMatchObject({ iWinTime: 2, iLostTime: 1, iGong: 3 });
  servers.pass(1.1);
  expect(guest.takeNames()).toEqual(
    'PlayerCardsCheck DoubleBombMult GameMut GameGong BombBonus OutCards'
      .split(' ')
      .map(name => `msg${name}`),
  );
});

it('plays for a player whose time is up, until he takes over again', () => {
  const { guest, servers } = seated();
  guest.beginHand();
  servers.pass(25.9);
  expect(guest.all(GL.msgTrust)).toEqual([]);
  servers.pass(0.2);
  expect(guest.last(GL.msgTrust)).toMatchObject({ sTrustSeat: 0, bTrust: true });

  guest.send(new GL.msgTrust({ sTrustSeat: 2, bTrust: false }));
  expect(guest.last(GL.msgTrust)).toMatchObject({ sTrustSeat: 0, bTrust: false });
  servers.pass(5);
  expect(guest.round.hand.moves).toEqual([]);
  servers.pass(2.1);
  expect(guest.round.hand.moves).toHaveLength(1);

  guest.awaitNext(GL.msgWinLost);
  expect(guest.last(GL.msgTrust)?.bTrust).toBe(false);
  expect(guest.last(GL.msgTrustPunishment)?.seats).toEqual([0]);
});

it.each([
  [[19], []],
  [[12, 12], []],
  [[21], [0]],
])('penalises auto-play of %j seconds as its count has warned: %j', (stretches, seats) => {
  const { guest, servers } = seated();
  guest.beginHand();
  for (const seconds of stretches) {
    guest.send(new GL.msgTrust({ sTrustSeat: 0, bTrust: true }));
    servers.pass(seconds);
    guest.send(new GL.msgTrust({ sTrustSeat: 0, bTrust: false }));
  }
  guest.playHand();
  expect(guest.last(GL.msgTrustPunishment)?.seats).toEqual(seats);
});

it('ends auto-play when the player is out', () => {
  const { guest, servers } = seated({ cards: QUICK_WIN.map(cardsOf) });
  guest.beginHand();
  guest.send(new GL.msgTrust({ sTrustSeat: 0, bTrust: true }));
  servers.pass(1.1);
  expect([guest.round.hand.finished, guest.last(GL.msgTrust)?.bTrust]).toEqual([[0], false]);
});

it('waits without a time limit, but only a minute for a lost link', () => {
  const servers = new TestServers();
  fixDeals(servers.world, {});
  const guest = new CardGuest(servers).openPrivateTable(Server.private, 'PTL=0;').connect().beginHand();
  servers.pass(600);
  guest.loseLink();
  servers.pass(60.5);
  expect(guest.round.hand.moves).toEqual([]);
  servers.pass(1);
  expect(guest.round.hand.moves).toHaveLength(1);
  guest.logIn();
  expect(guest.connect().last(GL.msgTrust)).toMatchObject({ sTrustSeat: 0, bTrust: true });
});

it('ends with its table', () => {
  const { guest, servers } = seated({ leader: 1 });
  const { hand } = guest.beginHand().round;
  const { round } = guest;
  guest.table!.play!.end();
  servers.pass(600);
  expect(round.hand).toBe(hand);
});

it('leaves a player with nine of a rank the time for 抄底, which costs no fee', () => {
  const { guest, servers } = seated({ leader: 1, cards: [cardsOf('55555555 b')] });
  const { gold } = guest.player;
  guest.beginHand();
  expect(guest.last(GL.msgCanChaoDi)).toBeDefined();
  servers.pass(4.6);
  guest.send(new GL.msgPlayerChaoDi());
  const iScore = [1440, -480, -480, -480];
  expect(guest.last(GL.msgWinLost)).toMatchObject({
    sEndType: EndType.EndType_ChaoDi,
    sChaoDiSeat: 0,
    iScore,
  });
  expect(guest.player.gold).toBe(gold + 1440);
});

it('lets a player pick cards where the world allows it', () => {
  const servers = new TestServers({ options: { pickDeals: true } });
  const guest = new CardGuest(servers).sitDown(Server.fenka).connect().ready();
  expect(guest.awaitNext(GL.msgSendAllCard).ucCard).toEqual(DECK);
  const ucCard = [54, 54, 54, 53, 53, 0, 99];
  guest.send(new GL.msgWaitSelectCard({ ucCard, ucCardCount: ucCard.length }));
  const { ucCards } = guest.last(GL.msgPlayerCardsEx) ?? guest.awaitNext(GL.msgPlayerCardsEx);
  expect([ucCards.length, ucCards.filter(card => card > 52 || !card)]).toEqual([27, [54, 54, 53, 53]]);
});
