/*
 * Reads the same facts as heldTable, but from the texts and nodes of the running scene. The
 * scene's name and a first player node decide between the two games; a replay or another scene
 * gives undefined.
 */
import { getScene, type Node, TextView } from '#engine';
import { isReplay } from '#games/common/model/replay/isReplay';
import { seenTiles } from '#games/mahjong/views/hand/seenTiles.fixture';
import { SEATS } from '#games/shuangkou/model/table/Seating';
import { CardView } from '#games/shuangkou/views/cards/CardView';
import type { Reading } from './Reading';

/**
 * Null when the node, the named child or its text is missing, while an empty text stays an empty
 * string.
 */
const textAt = (node: Node | null, name: string): string | null =>
  node?.find(name)?.getComponent(TextView)?.text ?? null;

/** What the table on the screen says, unless none is played at. */
export function shownTable(): Reading | undefined {
  const scene = getScene();
  if (!scene || isReplay()) return;
  if (scene.name === '42038' && scene.find('playrInfos_0')) return shownCards(scene);
  if (scene.name === '42092' && scene.find('playerNode_0')) return shownMahjong(scene);
}

function shownCards(scene: Node): Reading {
  const seats = SEATS.map(seat => scene.find(`playrInfos_${seat}`));
  // A hidden card back counts as no cards, whatever number its label still holds.
  const count = (seat: Node | null) => (seat?.find('cardBg')?.active ? Number(textAt(seat, 'cardNum')) : 0);
  const own = scene.getComponentInChildren(CardView)?.ownHand.ids ?? [];
  return {
    money: seats.map(seat => textAt(seat, 'gold')),
    stakes: {
      base: textAt(scene, 'baseScore')?.replace(/\D/g, '') ?? '',
      win: textAt(scene, 'winLabel') ?? '',
      lose: textAt(scene, 'loseLabel') ?? '',
    },
    cards: { own: [...own].sort((a, b) => a - b), counts: seats.slice(1).map(count) },
  };
}

/**
 * The nodes are numbered one ahead of the views: for four seats, views 0 to 3 read nodes 1, 2, 3
 * and 0.
 */
const shownMahjong = (scene: Node): Reading => ({
  money: SEATS.map(view => textAt(scene.find(`playerNode_${(view + 1) % SEATS.length}`), 'Sr')),
  stakes: { base: /^底分：(\d+)/.exec(textAt(scene, 'baseScore') ?? '')?.[1] ?? '' },
  cards: seenTiles(scene),
});
