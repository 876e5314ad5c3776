import { expect, it, vi } from 'vitest';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { ALL_SEATS, perSeat } from '#games/mahjong/model/config/seats';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { ENUM_CMF, isKong } from '#games/mahjong/model/tiles/MahComb';
import { delMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { COPIES, TILE_KINDS, type Tile, WALL_SIZE, WHITE_DRAGON } from '#games/mahjong/model/tiles/tiles';
import { type Random, seededRandom } from '../../gateway/random';
import { Guest, TestServers } from '../common/servers.fixture';
import { fixedDealsOf } from './fixedDeals';
import type { MahjongTable } from './MahjongTable';
import { dealtFrom } from './rules/drawing';
import { DEALT_TILES, type Deed, type Hand, newHand } from './rules/hand';
import { type Chooser, playHand } from './rules/playHand.fixture';
import { rightsOf } from './rules/rights';
import { goldRule } from './rules/roomRule';
import { seatView } from './rules/seatView';
import { ALL_TILES, TURNED_UP } from './rules/wall';

// Whatever a seat has not seen must make no difference to what it hears. So each hand is played twice, the second time
// with all that is hidden from the seat laid differently.

const DEEDS = 50;
/** By the kind of wild tile: the white dragon, or one that is turned up. */
const SERVERS = [4140, 4145];

interface Course {
  /** The wall. */
  tiles: readonly Tile[];
  deeds: readonly Deed[];
}

const range = (from: number, to: number): number[] => Array.from({ length: to - from }, (_, i) => from + i);

/** Each seat is dealt four of a kind. */
function wallWithKongs(random: Random): Tile[] {
  const fours = random
    .shuffle(TILE_KINDS)
    .slice(0, ALL_SEATS.length)
    .map(tile => Array<Tile>(COPIES).fill(tile));
  const rest = random.shuffle(delMahs(ALL_TILES, fours.flat()));
  const hands = fours.flatMap(four => [...four, ...rest.splice(0, DEALT_TILES - COPIES)]);
  const tiles = [...hands, ...rest];
  return tiles[TURNED_UP] === WHITE_DRAGON ? wallWithKongs(random) : tiles;
}

/** Lays its kongs, every other meld half of the time, and never wins. */
const atRandom =
  (random: Random): Chooser =>
  (hand, seat) => {
    const { discards, melds } = rightsOf(hand, seat);
    const kong = melds.find(({ flag }) => isKong(flag));
    const meld = kong ?? (random() < 0.5 ? melds[0] : undefined);
    if (meld) return { is: 'meld', meld };
    return discards.length ? { is: 'discard', tile: random.pick(discards) } : { is: 'pass' };
  };

/** The same deeds again. Who could do more with his new tiles lets it be. */
const asBefore =
  ({ deeds }: Course): Chooser =>
  ({ history }, seat) => {
    const next = deeds[history.length];
    return next?.seat === seat && next.is !== 'draw' ? next : { is: 'pass' };
  };

/** Where the tiles lay in the wall that a seat has not seen by the end: the others' concealed kongs, and the rest. */
function hiddenPlaces({ tiles, deeds }: Course, dealer: number, own: number) {
  let [head, tail] = [DEALT_TILES * ALL_SEATS.length, WALL_SIZE];
  const held = perSeat(seat => range(dealtFrom(dealer, seat), dealtFrom(dealer, seat) + DEALT_TILES));
  const kongs = new Map<Deed, number[]>();
  const give = (seat: number, tile: Tile) =>
    held[seat].splice(held[seat].map(place => tiles[place]).lastIndexOf(tile), 1)[0];
  let isAfterKong = false;
  for (const deed of deeds) {
    const { seat } = deed;
    if (deed.is === 'draw') held[seat].push(isAfterKong ? --tail : head++);
    if (deed.is === 'discard') give(seat, deed.tile);
    isAfterKong = deed.is === 'meld' && isKong(deed.meld.flag);
    if (deed.is !== 'meld') continue;
    const given = delMahs(deed.meld.mahs, deed.meld.ins).map(tile => give(seat, tile));
    if (deed.meld.flag === ENUM_CMF.CMF_CKONG && seat !== own) kongs.set(deed, given);
  }
  const inHands = held.flatMap((places, seat) => (seat === own ? [] : places));
  return { kongs, rest: [...inHands, ...range(head, tail).filter(place => place !== TURNED_UP)] };
}

/** The course with all of these laid differently. A kong becomes one of another kind. */
function twinOf(course: Course, { dealer, wild }: Hand, own: number, random: Random): Course {
  const { kongs, rest } = hiddenPlaces(course, dealer, own);
  const tiles = [...course.tiles];
  const lay = (places: readonly number[], laid: readonly Tile[]) => {
    for (const [i, place] of places.entries()) tiles[place] = laid[i];
  };
  const placesOf = (kind: Tile) => rest.filter(place => tiles[place] === kind);
  const deeds = course.deeds.map(deed => {
    const places = kongs.get(deed);
    const kinds = TILE_KINDS.filter(kind => kind !== wild && placesOf(kind).length === COPIES);
    if (deed.is !== 'meld' || !places || !kinds.length) return deed;
    const [before, mahs] = [deed.meld.mahs, Array<Tile>(COPIES).fill(random.pick(kinds))];
    lay(placesOf(mahs[0]), before);
    lay(places, mahs);
    return { ...deed, meld: { ...deed.meld, mahs } };
  });
  lay(rest, random.shuffle(rest.map(place => tiles[place])));
  return { tiles, deeds };
}

/** All that the player in seat 0 hears on the way, and what a computer there would know at its end. */
function follow(course: Course, server: number, dealer: number) {
  const servers = new TestServers({ pace: 0 });
  const guest = new Guest(servers).sitDown(server).connect();
  const choose = asBefore(course);
  fixedDealsOf(servers.world).push({ tiles: course.tiles, dealership: { dealer, laoZhuang: 1 }, choose });
  const hand = () => (guest.table.play as MahjongTable).round?.hand as Hand;
  const passTo = (deeds: number) => servers.passUntil(() => hand()?.history.length >= deeds);
  servers.pass(0);
  guest.send(new FW.msgPlayerStart());
  passTo(1);
  guest.send(new ML.msgTrust({ nFlag: 1 }));
  passTo(course.deeds.length / 2);
  guest.loseLink();
  guest.logIn();
  guest.connect();
  passTo(course.deeds.length);
  return { heard: guest.heard.filter(message => 'cmdid' in message), known: seatView(hand(), guest.seat) };
}

it('tells a seat nothing of what it has not seen', () => {
  vi.setSystemTime(0);
  for (let seed = 0; seed < 20; seed++) {
    const random = seededRandom(seed);
    const [kind, dealer] = [seed % 2, random.int(4)];
    const tiles = wallWithKongs(random);
    const start = newHand(goldRule(kind + 1), { dealer, laoZhuang: 1 }, random, tiles);
    const states = playHand(start, atRandom(random));
    const { history } = states.find(({ history }) => history.length >= DEEDS)!;
    const course = { tiles, deeds: history };
    const twin = twinOf(course, start, 0, random);
    expect(follow(twin, SERVERS[kind], dealer)).toEqual(follow(course, SERVERS[kind], dealer));
  }
});
