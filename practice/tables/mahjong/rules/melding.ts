import { bindsTheSeats } from '#games/mahjong/model/rules/binding';
import { ENUM_CMF, isKong, type MahComb } from '#games/mahjong/model/tiles/MahComb';
import { delMahs, mahSequal } from '#games/mahjong/model/tiles/MahRuleUtil';
import { type Hand, noted, withSeat } from './hand';

const { CMF_CHOW, CMF_PUNG, CMF_TKONG } = ENUM_CMF;

const withBond = (hand: Hand, taker: number, meld: MahComb): Hand =>
  bindsTheSeats(hand.seats[taker].melds, meld, hand.rule)
    ? { ...hand, bonds: [...hand.bonds, { taker, feeder: meld.from }] }
    : hand;

/** The seat lays a meld and is on turn: to discard, or after a kong to draw. */
export function layMeld(hand: Hand, seat: number, meld: MahComb): Hand {
  const { tiles, melds, kongs } = hand.seats[seat];
  const laid = withSeat(hand, seat, {
    tiles: delMahs(tiles, delMahs(meld.mahs, meld.ins)),
    melds:
      meld.flag === CMF_TKONG
        ? melds.map(each => (mahSequal(each.mahs, meld.ins) ? meld : each))
        : [...melds, meld],
    kongs: isKong(meld.flag) ? kongs + 1 : kongs,
    holdsOthersUp: false,
  });
  return {
    ...noted(withBond(laid, seat, meld), { is: 'meld', seat, meld }),
    turn: seat,
    phase: isKong(meld.flag)
      ? { is: 'draw' }
      : { is: 'turn', after: meld.flag === CMF_CHOW ? 'chow' : 'pung', hasDeclined: false },
  };
}

/** The tile that is up for claims leaves the seat on turn: its discards, or its kong, which is a pung again. */
export function giveUpTile(hand: Hand, tile: number, isRobbing: boolean): Hand {
  const { discards, melds } = hand.seats[hand.turn];
  if (!isRobbing) return withSeat(hand, hand.turn, { discards: discards.slice(0, -1) });
  const asPung = ({ ins, from }: MahComb): MahComb => ({
    flag: CMF_PUNG,
    mahs: ins,
    reals: ins,
    ins: [tile],
    from,
  });
  return withSeat(hand, hand.turn, {
    melds: melds.map(meld => (meld.flag === CMF_TKONG && meld.mahs[0] === tile ? asPung(meld) : meld)),
  });
}
