/*
 * Builds, from the servers' own table, the reading that `misread` sets against the player's
 * screen. heldTable turns the seats so that the player's comes first and writes down the money.
 * Then it adds stakes and cards by the kind of game, with heldCards for a CardTable. Stakes and
 * cards left out here are not compared.
 */
import { seatAmount } from '#framework/format/amounts';
import { ENUM_GAME_STEP } from '#games/shuangkou/model/gameDefine';
import type { Player } from '../../practice/gateway/Player';
import type { Table } from '../../practice/gateway/rooms/Table';
import type { Company, Manners } from '../../practice/tables/common/Company';
import { heldTiles } from '../../practice/tables/mahjong/heldTiles.fixture';
import { MahjongTable } from '../../practice/tables/mahjong/MahjongTable';
import { CardTable } from '../../practice/tables/shuangkou/CardTable';
import { multiplesFor } from '../../practice/tables/shuangkou/rules/multiples';
import { bombsMultiply } from '../../practice/tables/shuangkou/rules/roomRules';
import type { Reading } from './Reading';

/** What both tables keep to themselves. */
interface Inside {
  company: Company;
  /** In a private room they play for points. */
  stakes: Pick<Manners, 'money'>;
}

/** What the player's screen has to say of his table, once he has been shown it. */
export function heldTable({ play, seats, room, isPrivate }: Table, player: Player): Reading | undefined {
  const { company, stakes } = (play ?? {}) as Partial<Inside>;
  if (!stakes || !company?.isWatching(player)) return;
  // Seats from the player's own onward: with four seats and own = 2 the order is 2, 3, 0, 1.
  const own = seats.indexOf(player);
  const order = seats.map((_, view) => (own + view) % seats.length);
  // A score of 0 still goes before the gold, as `??` passes over only null and undefined.
  const money = order
    .map(seat => seats[seat])
    .map(sitter => (sitter ? seatAmount(stakes.money(sitter).nPlayTypeScore ?? sitter.gold) : null));
  // The empty stakes stand unless heldCards brings its own, so the spread has to come last.
  if (play instanceof CardTable) return { money, stakes: {}, ...heldCards(play, order) };
  if (!(play instanceof MahjongTable) || !play.round?.isInPlay) return { money, stakes: {} };
  const stake: Reading['stakes'] = isPrivate ? {} : { base: String(room.base) };
  return { money, stakes: stake, cards: heldTiles(play.round.hand, own) };
}

function heldCards({ current }: CardTable, order: number[]): Partial<Reading> {
  const { round } = current ?? {};
  if (round?.step !== ENUM_GAME_STEP.ZW_GAME_STEP_PLAY_CARD || round.hand.end) return {};
  const { hand, rules } = round;
  const { iWinTime, iLostTime } = multiplesFor(hand, order[0]);
  // `order` begins with the player, so his hand comes first. Of the others only the number of
  // cards is told.
  const [own, ...others] = order.map(seat => hand.held[seat]);
  return {
    stakes: {
      base: String(rules.iBase),
      ...(bombsMultiply(rules) && { win: `x${iWinTime}`, lose: `x${iLostTime}` }),
    },
    cards: { own: [...own].sort((a, b) => a - b), counts: others.map(({ length }) => length) },
  };
}
