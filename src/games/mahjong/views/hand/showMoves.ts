import { tell } from '../../model/bus';
import { ALL_SEATS } from '../../model/config/seats';
import { TableData2 } from '../../model/table/TableData2';
import type { MahComb } from '../../model/tiles/MahComb';
import { mahSequalEx } from '../../model/tiles/MahRuleUtil';
import type { Tile } from '../../model/tiles/tiles';
import { meldMiddle } from '../tiles/meldSpots';
import { seatOfView } from '../tiles/seatViews';
import { flyFrom } from '../tiles/ways';
import type { CardView2 } from './CardView2';
import { discardsOf, handOf, meldsOf } from './fromTable';

/** Seconds by which the tiles from the hand follow the claimed one. */
const OWN_TILES_AFTER = 0.12;

/** The hand closes, and the tile lies hidden in the river until its flight has landed. */
export function showDiscard(rows: CardView2, view: number, tile: Tile): void {
  const [from] = rows.layHand(view, handOf(view), 'close');
  rows.layDiscards(view, discardsOf(view));
  const node = rows.setLastOutCardTip(view);
  if (!node) return;
  node.active = false;
  tell('aniLayer', 'showOutMah', TableData2.seatToLocal(seatOfView(view)), tile, node, from);
}

/** The tiles of a new meld come together from the river and the hand. */
export function showMeld(rows: CardView2, view: number, meld: MahComb): void {
  const claimed = ALL_SEATS.flatMap(each => rows.layDiscards(each, discardsOf(each)));
  tell('aniLayer', 'stopOutMah');
  const fromHand = rows.layHand(view, handOf(view, false), 'close');
  const delay = claimed.length ? OWN_TILES_AFTER : 0;
  const melds = meldsOf(view);
  rows.layMelds(view, melds, ({ look }) => {
    if (look.tile === claimed[0]?.look.tile) return flyFrom(claimed.shift()!, 0);
    return fromHand.length ? flyFrom(fromHand.shift()!, delay) : undefined;
  });
  const index = melds.map(({ tiles }) => mahSequalEx(tiles, meld.reals)).lastIndexOf(true);
  if (index >= 0) tell('cardAniBaseLayer', 'showTanAni', view, meldMiddle(view, index));
}
