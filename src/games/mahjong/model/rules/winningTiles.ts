import { ENUM_MS_VALUE, type Tile } from '../tiles/tiles';
import { countfan_out, type Past } from './fanEstimate';
import { unseenTiles } from './unseenTiles';
import { readyDiscards, type Separation, type WaitRules, waitsAfter } from './waits';

/** The table as the tile layer has it. Melds and discards go by view, and view 0 is the player's own. */
export type Request = [
  stands: readonly Tile[] | undefined,
  melds: readonly (readonly (readonly Tile[])[])[] | undefined,
  discards: readonly (readonly Tile[])[] | undefined,
  joker: Tile,
  actdata: readonly number[] | undefined,
  nCaiKaoXiang: number | undefined,
];

/** What a request leaves behind for the estimates that follow it. */
export type Situation = WaitRules & Past;

/** A line of the popup. */
export interface HuFanRow {
  HuFanFace: Tile;
  /** It is the joker. */
  HuFanCai: boolean;
  /** Its unseen copies. */
  HuFanCout: number;
  /** The points of a win with it. */
  HuFanNum: number;
}

function situationOf(request: Request, ownEarlier: readonly Tile[]): Situation {
  const [stands = [], melds = [], discards = [], joker, actdata = [], nCaiKaoXiang] = request;
  const other = [...ownEarlier].reverse().findIndex(tile => tile !== joker);
  return {
    joker,
    restmahs: unseenTiles([...stands, ...melds.flat(2), ...discards.flat()], joker),
    isCaiKaoXiang: !!nCaiKaoXiang,
    playedJokers: other < 0 ? ownEarlier.length : other,
    actdata: [...actdata],
  };
}

export function beforeDiscard(...request: Request): { situation: Situation; ready: Map<Tile, Separation[]> } {
  const [stands = [], , discards] = request;
  const situation = situationOf(request, discards?.[0] ?? []);
  return { situation, ready: readyDiscards(stands, situation) };
}

export function afterDiscard(...request: Request): { situation: Situation; ways: Separation[] } {
  const [stands = [], , discards] = request;
  const own = discards?.[0] ?? [];
  const situation = situationOf(request, own.slice(0, -1));
  return { situation, ways: waitsAfter(stands, own.at(-1) ?? ENUM_MS_VALUE.MV_NONE, situation) };
}

/** A row for each winning tile; when every tile wins, only the best one. */
export function winningTiles(
  ways: readonly Separation[],
  situation: Situation,
): { rows: HuFanRow[]; isAnyTile: boolean } {
  const { joker, restmahs } = situation;
  const rows = [...countfan_out(ways, situation)].map(([tile, points]) => ({
    HuFanFace: tile,
    HuFanCai: tile === joker,
    HuFanCout: restmahs.get(tile) ?? 0,
    HuFanNum: points,
  }));
  // Kinds may have run out since the ways were found.
  const stillToCome = rows.filter(row => row.HuFanCout > 0);
  if (!rows.length || stillToCome.length !== restmahs.size) return { rows, isAnyTile: false };
  return {
    rows: [rows.reduce((best, row) => (row.HuFanNum >= best.HuFanNum ? row : best))],
    isAnyTile: true,
  };
}
