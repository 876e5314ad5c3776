import type { Named } from '#framework/ui/names';

export const scenes = {
  '42038': () => import('../../src/games/shuangkou/views/scene/TableScreen'),
};

export const screens = {
  dealCardLayer: () => import('../../src/games/shuangkou/views/hand/DealCardLayerScreen'),
  buttonLayer: () => import('../../src/games/shuangkou/views/buttons/ButtonLayerScreen'),
  cardPile: () => import('../../src/games/shuangkou/views/cards/CardPileScreen'),
  talkLayer: () => import('../../src/games/shuangkou/views/chat/TalkLayerScreen'),
  playerInfoPanel: () => import('../../src/games/shuangkou/views/detail/PlayerInfoPanelScreen'),
  fupanPanel: () => import('../../src/games/shuangkou/views/replay/FupanPanelScreen'),
  gameCenter: () => import('../../src/games/shuangkou/views/scene/GameCenterScreen'),
};

declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
