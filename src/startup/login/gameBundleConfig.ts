import type { LoadItem } from '#framework/bundles/loadLists';
import { figures, pictures, screens } from './folders';

const mahjong = {
  pictures: pictures('42092', 'mah', 'talk/Expression', 'game'),
  figures: figures('42092', 'emoji'),
  screens: screens(
    '42092',
    'baseLayer',
    'cardAniBaseLayer',
    'dealCard',
    'playerLayer',
    'actionLayer',
    'btnLayer',
    'mahHu',
    'aniLayer',
    'resultLayer',
    'downUpLayer',
    'startGameAni',
    'gameCenter',
  ),
};

const cardPictures = ['talk/emotion', 'prop', 'result', 'card'];

const DVSK: Record<string, LoadItem[]> = {
  '42092': [...mahjong.pictures, ...mahjong.figures, ...mahjong.screens],
  '42038': [
    ...pictures('42038', ...cardPictures),
    ...figures('42038', 'spine/emotion'),
    ...screens('42038', ''),
  ],
  '42083': [
    ...pictures('42083', ...cardPictures),
    ...figures('42083', 'spine/emotion'),
    ...screens('42083', ''),
  ],
  '42205': [...pictures('42205', 'talk/emotion', 'prop', 'fanXing', 'result'), ...screens('42205', '')],
  '42208': [...pictures('42208', 'mah', 'direct'), ...screens('42208', '')],
  '42210': [...pictures('42210', 'card'), ...figures('42210', 'spine/emotion'), ...screens('42210', '')],
  '42225': [...pictures('42225', 'card'), ...figures('42225', 'spine/emotion'), ...screens('42225', '')],
};

/** By edition: what the lobby loads after a game's bundle and before its scene, by the bundle's name. */
export const GameBundleConfig: Record<'DVSK' | 'TROV', { dirNames: Record<string, LoadItem[]> }> = {
  DVSK: { dirNames: DVSK },
  // The same folders; three games have another order.
  TROV: {
    dirNames: {
      ...DVSK,
      '42092': [...mahjong.pictures, ...mahjong.screens, ...mahjong.figures],
      '42083': [
        ...pictures('42083', ...cardPictures),
        ...screens('42083', ''),
        ...figures('42083', 'spine/emotion'),
      ],
      '42205': [...pictures('42205', 'talk/emotion', 'prop', 'result', 'fanXing'), ...screens('42205', '')],
    },
  },
};
