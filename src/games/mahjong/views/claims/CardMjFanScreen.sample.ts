import { sample } from '#gallery/sample';
import { TILE_KINDS } from '../../model/tiles/tiles';
import { tiles } from '../../model/tiles/tiles.fixture';
import { CardMjFan } from './CardMjFan';

const rows = (count: number) =>
  TILE_KINDS.slice(0, count).map((HuFanFace, i) => ({
    HuFanFace,
    HuFanCai: i === 0,
    HuFanCout: 3,
    HuFanNum: 16,
  }));

const filled = (fill: (popup: CardMjFan) => void) =>
  sample('42092/cardMjFan', { show: ({ view }) => fill(view(CardMjFan)) });

export default filled(popup => popup.showHuFanInfo(rows(3)));
export const manyWaits = filled(popup => popup.showHuFanInfo(rows(25)));
export const mostWaits = filled(popup => popup.showHuFanInfo(rows(33)));
export const anyTile = filled(popup => popup.showHuFanInfo(rows(1), 1));
export const kongs = filled(popup => popup.showGangInfo([tiles('9999m'), tiles('7777z')]));
