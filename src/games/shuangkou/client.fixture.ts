import { bundles } from 'virtual:bundles';
import type { Prefab } from '#engine';
import { useTableClient } from '#games/common/tableClient.fixture';
import '#lobby/features/contests/index';
import { GAME_ID_STR } from './model/gameConfig';
import gameCenter from './views/scene/GameCenterScreen';
import scene from './views/scene/TableScreen';

const layers = {
  tableLayer: [],
  dealCardLayer: [],
  playerLayer: ['playerPanel', 'playerInfo'],
  cardPile: [],
  buttonLayer: [],
  resultLayer: ['playerScorePanel'],
  effectLayer: [],
  aniLayer: [],
  talkLayer: [],
  resultLayerNew: ['reusultContinueBtn'],
  matchLayer: [],
  menuLayer: [],
  extraInfoLayer: ['rememberLayer'],
  downUpLayer: [],
  bigMatchLayer: [],
  resultActivity: [],
  trustLayer: [],
  specfLayer: [],
  boxRoomInfo: [],
  boxRoomResult: [],
  fupanPanel: [],
};

/** For a test that wants no stand-ins. */
export async function allScreens(): Promise<Record<string, unknown>> {
  const { entries } = await bundles[GAME_ID_STR]();
  const screens = entries.filter(({ path, kind }) => kind === 'prefab' && path.startsWith('res/ui/'));
  return Object.fromEntries(screens.map(({ path, content }) => [path.replace('res/ui/', ''), content]));
}

/** Gives each test a client that has joined a card room and is about to `enter` its table. */
export const useCardClient = (realScreens: Record<string, unknown> = {}) =>
  useTableClient({
    id: GAME_ID_STR,
    scene: scene as Prefab,
    screens: { gameCenter, ...realScreens } as Record<string, Prefab>,
    layers,
    methods: ['onShow', 'playBotAni'],
  });
