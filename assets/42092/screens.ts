import type { Named } from '#framework/ui/names';

export const scenes = {
  '42092': () => import('../../src/games/mahjong/views/scene/TableScreen'),
};

export const screens = {
  talkLayer: () => import('../../src/games/mahjong/views/chat/TalkLayerScreen'),
  playerInfoNewLayer: () => import('../../src/games/mahjong/views/detail/PlayerInfoNewLayerScreen'),
  playerInfoLayer: () => import('../../src/games/mahjong/views/detail/PlayerInfoLayerScreen'),
  fupanPanel: () => import('../../src/games/mahjong/views/replay/FupanPanelScreen'),
  gameCenter: () => import('../../src/games/mahjong/views/scene/GameCenterScreen'),
  dealCard: () => import('../../src/games/mahjong/views/hand/DealCardScreen'),
  cardAniBaseLayer: () => import('../../src/games/mahjong/views/hand/CardAniBaseLayerScreen'),
  actionLayer: () => import('../../src/games/mahjong/views/claims/ActionLayerScreen'),
  cardMjFan: () => import('../../src/games/mahjong/views/claims/CardMjFanScreen'),
  mahHu: () => import('../../src/games/mahjong/views/scene/MahHuScreen'),
};

declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
