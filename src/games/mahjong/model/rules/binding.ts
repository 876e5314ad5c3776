import { ENUM_CMF, type MahComb } from '../tiles/MahComb';

const { CMF_CHOW, CMF_PUNG, CMF_MKONG, CMF_CKONG } = ENUM_CMF;
const CLAIMS: number[] = [CMF_CHOW, CMF_PUNG, CMF_MKONG];
const BINDING_MELDS = 3;

interface Rule {
  /** 0: nobody is bound. */
  nChiSanTan: number;
  /** 0: chows are not all that counts. */
  nPungBuSuanTan: number;
}

/** Whether the `newest` of a player's melds is the third that he has claimed from one seat, which binds the two. */
export function bindsTheSeats(melds: readonly MahComb[], newest: MahComb, rule?: Rule): boolean {
  if (rule?.nChiSanTan === 0 || !CLAIMS.includes(newest.flag)) return false;
  const counts = ({ flag, from }: MahComb) =>
    from === newest.from && (rule?.nPungBuSuanTan === 0 ? flag !== CMF_CKONG : flag === CMF_CHOW);
  return counts(newest) && melds.filter(counts).length === BINDING_MELDS;
}
