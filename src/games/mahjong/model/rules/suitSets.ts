import { ENUM_CMF, type Group } from '../tiles/MahComb';
import { isNumberTile, type Tile } from '../tiles/tiles';
import { runFrom, swapFace } from './faces';
import { countIn, lowestIn, type Pile, weightOf } from './piles';

/** All the tiles of a pile as sets, and the jokers that this takes. */
export interface Sets {
  jokers: number;
  groups: readonly Group[];
}

const NO_SETS: Sets = { jokers: 0, groups: [] };

/**
 * Finds the sets that take the fewest jokers, for piles of faces. It remembers its answers:
 * the hands of one request differ in a tile or two, and most of their piles are the same.
 */
export function setFinder(joker: Tile): (pile: Pile) => Sets {
  const known = new Map<Pile, Sets>();

  /** Taking a tile that is there is never worse than taking a joker for it. */
  function beginWith(pile: Pile, flag: number, faces: Tile[]): Sets {
    const reals = faces.map(face => swapFace(face, joker));
    const mahs = [joker, joker, joker];
    let [left, jokers] = [pile, 3];
    for (let i = 0; i < 3; i++) {
      if (!countIn(left, faces[i])) continue;
      left -= weightOf(faces[i]);
      mahs[i] = reals[i];
      jokers--;
    }
    const rest = setsOf(left);
    return { jokers: jokers + rest.jokers, groups: [{ flag, mahs, reals }, ...rest.groups] };
  }

  function search(pile: Pile): Sets {
    const face = lowestIn(pile);
    if (face === undefined) return NO_SETS;
    const asPung = beginWith(pile, ENUM_CMF.CMF_CPUNG, [face, face, face]);
    if (!isNumberTile(face) || !asPung.jokers) return asPung;
    const asRun = beginWith(pile, ENUM_CMF.CMF_CCHOW, runFrom(face));
    return asRun.jokers < asPung.jokers ? asRun : asPung;
  }

  function setsOf(pile: Pile): Sets {
    let sets = known.get(pile);
    if (!sets) known.set(pile, (sets = search(pile)));
    return sets;
  }

  return setsOf;
}
