import type { Prefab } from '#engine';
import { type TestedGame, useTableClient } from '#games/common/tableClient.fixture';
import { GAME_ID_STR } from './model/config/gameConfig';
import gameCenter from './views/scene/GameCenterScreen';
import mahHu from './views/scene/MahHuScreen';
import scene from './views/scene/TableScreen';

const layers = {
  baseLayer: [],
  cardAniBaseLayer: [],
  dealCard: [],
  playerLayer: ['playerManager', 'talkBubble'],
  actionLayer: [],
  matchLayer: [],
  btnLayer: ['wlRecord'],
  aniLayer: [],
  talkLayer: [],
  resultLayer: [],
  downUpLayer: [],
  resultActivity: [],
  startGameAni: [],
  specfLayer: [],
  fupanPanel: [],
};

/** Gives each test a client that has joined a mahjong room and is about to `enter` its table. */
export const useMahjongClient = (bundle?: TestedGame['bundle']) =>
  useTableClient({
    id: GAME_ID_STR,
    scene: scene as Prefab,
    screens: { gameCenter, mahHu } as Record<string, Prefab>,
    layers,
    methods: ['init', 'onShow', 'updateContent'],
    bundle,
  });
