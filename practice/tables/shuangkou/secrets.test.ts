import { expect, it, vi } from 'vitest';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { type Cards, withoutCards } from '#games/shuangkou/model/rules/cardCode';
import { cardsOf } from '#games/shuangkou/model/rules/cards.fixture';
import { type Random, seededRandom } from '../../gateway/random';
import { TestServers } from '../common/servers.fixture';
import { chooseMove } from './computer/chooseMove';
import { fixDeals } from './fixedDeals';
import { afterSwap, type Deal, deal } from './rules/deal';
import { type Hand, makeMove, startHand } from './rules/hand';
import { type RoomRules, roomRules } from './rules/roomRules';
import { partnerOf, SEATS } from './rules/seats';
import { seatView } from './rules/seatView';
import { CardGuest, type Seat, tables } from './table.fixture';

// Whatever a seat has not seen must make no difference to what it hears. So each hand is played twice, the second time
// with the cards that are hidden from the seat held by others.

/** Enough for an offer that only their holder may hear of. */
const NINE_ALIKE = cardsOf('55555555 ssbb');

vi.mock('./computer/chooseMove', { spy: true });

/** A hand that computers have played, up to some point before its end. */
function someHand(rules: RoomRules, dealt: Deal, random: Random): Hand {
  const states = [startHand(rules, dealt)];
  for (let hand = states[0]; !hand.end; states.push(hand))
    hand = makeMove(hand, hand.onTurn, chooseMove(seatView(hand, hand.onTurn)))!;
  return random.pick(states.slice(1, -1));
}

/** The deal with the others' unplayed cards exchanged among them, as far as the seat has not seen them. */
function twinOf(dealt: Deal, { rules, held, finished }: Hand, own: number, random: Random): Deal {
  const seesPartner = rules.nOpenCards > 0 || finished.includes(own);
  const isHidden = (seat: number) => seat !== own && !(seesPartner && seat === partnerOf(own));
  const isSecret = (card: number) => card !== dealt.shown?.card;
  const secrets = SEATS.map(seat => (isHidden(seat) ? held[seat].filter(isSecret) : []));
  const left = random.shuffle(secrets.flat());
  const cards = afterSwap(dealt.cards, dealt).map((cards, seat): Cards => {
    return [...withoutCards(cards, secrets[seat]), ...left.splice(0, secrets[seat].length)];
  });
  return { ...dealt, cards: afterSwap(cards, dealt) };
}

/** All that the player hears on the way, and what a computer would know in his seat. Half-way he loses his link. */
function follow(sit: Seat, dealt: Deal, { moves }: Hand) {
  const servers = new TestServers({ pace: 0 });
  const guest = sit(new CardGuest(servers)).connect();
  vi.mocked(chooseMove).mockImplementation(view => moves[view.moves.length]);
  fixDeals(servers.world, dealt);
  guest.beginHand().send(new GL.msgTrust({ bTrust: true }));
  const passTo = (move: number) => servers.passUntil(() => guest.round.hand.moves.length >= move);
  passTo(moves.length / 2);
  guest.loseLink();
  guest.logIn();
  guest.connect();
  passTo(moves.length);
  return {
    heard: guest.heard.filter(message => 'cmdid' in message),
    known: seatView(guest.round.hand, guest.seat),
  };
}

it.each(tables)('tells a seat nothing of what it has not seen: %s', (_, sit) => {
  vi.setSystemTime(0);
  const { room, rule } = sit(new CardGuest(new TestServers())).table;
  const rules = roomRules(room, rule);
  for (let seed = 0; seed < 10; seed++) {
    const random = seededRandom(seed);
    const dealt = deal(rules, random, undefined, [[], NINE_ALIKE]);
    vi.mocked(chooseMove).mockReset();
    const hand = someHand(rules, dealt, random);
    const twin = twinOf(dealt, hand, afterSwap(SEATS, dealt).indexOf(0), random);
    expect(follow(sit, twin, hand)).toEqual(follow(sit, dealt, hand));
  }
});
