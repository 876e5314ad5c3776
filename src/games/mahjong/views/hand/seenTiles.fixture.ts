import type { Node } from '#engine';
import { perSeat } from '../../model/config/seats';
import { sortMahs } from '../../model/tiles/MahRuleUtil';
import { CardMj } from '../tiles/CardMj';
import { tilesIn } from './taps.fixture';

export const isSeen = (node: Node): boolean => node.activeInHierarchy && node.opacity === 255;

/** The tiles on the screen, as `heldTiles` gives those of the server. */
export function seenTiles(scene: Node) {
  /** A tile that is there but not to be seen counts as a wrong one. */
  const codesIn = (row: string) =>
    sortMahs(tilesIn(scene, row).map(({ node, look }) => (isSeen(node) ? (look.tile ?? 0) : -1)));
  return {
    wall: tilesIn(scene, 'wallCardPos').length,
    seats: perSeat(view => ({
      hand: codesIn(`handCardPos_${view}`),
      melds: codesIn(`tanCardPos_${view}`),
      discards: codesIn(`outCardPos_${view}`),
    })),
    inFlight: scene
      .find('aniLayer')!
      .getComponentsInChildren(CardMj)
      .filter(({ node }) => node.activeInHierarchy).length,
  };
}
