/*
 * Turns a hand and one seat's move into the next hand, or into nothing when the move is refused.
 * Whether a move is allowed is read from `rightsOf` alone; a discard then opens claims, an answer
 * to a tile goes to `answerClaims`, and a move on the own turn takes effect at once.
 */
import { ENUM_CMF } from '#games/mahjong/model/tiles/MahComb';
import { delMahs, mahSequalEx } from '#games/mahjong/model/tiles/MahRuleUtil';
import type { Tile } from '#games/mahjong/model/tiles/tiles';
import { answerClaims, openClaims } from './claims';
import { type Claim, type Hand, type Move, noted, withSeat } from './hand';
import { isBaoTou } from './judge';
import { layMeld } from './melding';
import { mayPass, type Rights, rightsOf } from './rights';

function discard(hand: Hand, seat: number, tile: Tile): Hand {
  const { tiles, discards, kongs, piao } = hand.seats[seat];
  const left = delMahs(tiles, [tile]);
  const isWild = tile === hand.wild;
  // `piao` counts wild tiles thrown in a row from a bao tou, judged without the thrown tile; any
  // other discard sets it to 0.
  const thrown = withSeat(hand, seat, {
    tiles: left,
    discards: [...discards, tile],
    kongs: 0,
    piao: isWild && isBaoTou(left, hand.wild) ? piao + 1 : 0,
    threwAfterKong: kongs > 0,
    holdsOthersUp: isWild,
  });
  return openClaims(noted(thrown, { is: 'discard', seat, tile }), tile, false);
}

/** The move as we would have put it, if it is on offer. */
function offered(rights: Rights, move: Exclude<Move, { is: 'discard' }>): Claim | undefined {
  if (move.is === 'pass') return mayPass(rights) ? move : undefined;
  if (move.is === 'win') return rights.win && move;
  const { flag, mahs } = move.meld;
  // The meld from the rights is passed on, not the seat's own, because it also carries `from` and
  // `ins`.
  const meld = rights.melds.find(each => each.flag === flag && mahSequalEx(each.mahs, mahs));
  return meld && { is: 'meld', meld };
}

/** The hand after a seat's move; nothing when the move is refused. */
export function makeMove(hand: Hand, seat: number, move: Move): Hand | undefined {
  const rights = rightsOf(hand, seat);
  if (move.is === 'discard') {
    return rights.discards.includes(move.tile) ? discard(hand, seat, move.tile) : undefined;
  }
  const { phase } = hand;
  const claim = offered(rights, move);
  if (claim && phase.is === 'claims') return answerClaims(hand, phase, seat, claim);
  if (!claim || phase.is !== 'turn') return undefined;

  if (claim.is === 'pass') return { ...hand, phase: { ...phase, hasDeclined: true } };
  if (claim.is === 'win') return { ...hand, phase: { is: 'over', win: rights.win } };
  const laid = layMeld(hand, seat, claim.meld);
  // Laid first, then opened for robbing: if it is robbed, `giveUpTile` makes it a pung again.
  return claim.meld.flag === ENUM_CMF.CMF_TKONG ? openClaims(laid, claim.meld.mahs[0], true) : laid;
}
