import { ENUM_MAH_STEP } from '../tiles/Constants';
import { ENUM_CMF, type MahComb } from '../tiles/MahComb';
import { delMahs } from '../tiles/MahRuleUtil';
import { type Hand, NO_TILE } from './hand';
import { takeOut } from './moves';

const { CMF_CHOW, CMF_PUNG, CMF_MKONG, CMF_CKONG, CMF_TKONG } = ENUM_CMF;

/** Changes the hand, and says whether there is something to show. */
type Melding = (hand: Hand, seat: number, meld: MahComb) => boolean;

const claim: Melding = ({ tiles, justSeat, justPlayMah }, seat, meld) => {
  tiles[seat].melds.push(meld);
  if (meld.from !== justSeat || meld.ins[0] !== justPlayMah) return false;
  const discards = tiles[justSeat]?.out ?? [];
  const place = discards.lastIndexOf(justPlayMah);
  if (place >= 0) discards.splice(place, 1);
  takeOut(tiles[seat], delMahs(meld.mahs, meld.ins));
  return true;
};

const concealedKong: Melding = ({ tiles }, seat, meld) => {
  takeOut(tiles[seat], meld.mahs);
  tiles[seat].melds.push(meld);
  return true;
};

const addedKong: Melding = ({ tiles }, seat, { mahs: [tile], ins }) => {
  const own = tiles[seat];
  takeOut(own, [tile]);
  own.danfang = NO_TILE;
  const pung = own.melds.find(({ flag, mahs }) => flag === CMF_PUNG && mahs[0] === tile);
  own.melds = own.melds.map(meld =>
    meld === pung
      ? { ...pung, flag: CMF_TKONG, mahs: [...pung.mahs, tile], reals: [...pung.reals, tile], ins }
      : meld,
  );
  return true;
};

const meldings: Partial<Record<number, [state: number, make: Melding]>> = {
  [CMF_CHOW]: [ENUM_MAH_STEP.MAH_STATE_CHOW, claim],
  [CMF_PUNG]: [ENUM_MAH_STEP.MAH_STATE_PUNG, claim],
  [CMF_MKONG]: [ENUM_MAH_STEP.MAH_STATE_MKONG, claim],
  [CMF_CKONG]: [ENUM_MAH_STEP.MAH_STATE_CKONG, concealedKong],
  [CMF_TKONG]: [ENUM_MAH_STEP.MAH_STATE_TKONG, addedKong],
};

/** False when there is nothing to show: the flag is no meld's, or the claim is not for the last discard. */
export function makeMeld(hand: Hand, seat: number, meld: MahComb): boolean {
  const melding = meldings[meld.flag];
  if (!melding) return false;
  const [state, make] = melding;
  hand.actState.push(state);
  return make(hand, seat, meld);
}
