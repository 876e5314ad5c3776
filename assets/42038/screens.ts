/*
 * Maps scene and screen names to functions that import their modules on demand. Reading either map
 * loads nothing; calling an entry starts the import and returns its promise. The keys of `screens`
 * also feed the `UINames` type, so run-time lookup and compile-time names come from the same
 * object.
 */
import type { Named } from '#framework/ui/names';

/**
 * The scene key is an ordinary string property, and the augmentation below leaves it out, since
 * that takes `screens` alone.
 */
export const scenes = {
  '42038': () => import('../../src/games/shuangkou/views/scene/TableScreen'),
};

/**
 * Inference keeps the literal keys here; annotating the map with a plain string-keyed type would
 * lose them before they reach `typeof screens`.
 */
export const screens = {
  dealCardLayer: () => import('../../src/games/shuangkou/views/hand/DealCardLayerScreen'),
  buttonLayer: () => import('../../src/games/shuangkou/views/buttons/ButtonLayerScreen'),
  cardPile: () => import('../../src/games/shuangkou/views/cards/CardPileScreen'),
  talkLayer: () => import('../../src/games/shuangkou/views/chat/TalkLayerScreen'),
  playerInfoPanel: () => import('../../src/games/shuangkou/views/detail/PlayerInfoPanelScreen'),
  // The two result screens are separate modules: `resultLayer` comes from result/end,
  // `resultLayerNew` from result/gold.
  resultLayer: () => import('../../src/games/shuangkou/views/result/end/ResultLayerScreen'),
  resultLayerNew: () => import('../../src/games/shuangkou/views/result/gold/ResultLayerNewScreen'),
  boxRoomInfo: () => import('../../src/games/shuangkou/views/privateRoom/BoxRoomInfoScreen'),
  boxRoomResult: () => import('../../src/games/shuangkou/views/privateRoom/BoxRoomResultScreen'),
  downUpLayer: () => import('../../src/games/shuangkou/views/between/DownUpLayerScreen'),
  bigMatchLayer: () => import('../../src/games/shuangkou/views/bigMatch/BigMatchLayerScreen'),
  resultActivity: () => import('../../src/games/shuangkou/views/between/ResultActivityScreen'),
  ticketActLayer: () => import('../../src/games/shuangkou/views/tickets/TicketActLayerScreen'),
  fupanPanel: () => import('../../src/games/shuangkou/views/replay/FupanPanelScreen'),
  gameCenter: () => import('../../src/games/shuangkou/views/scene/GameCenterScreen'),
  tableLayer: () => import('../../src/games/shuangkou/views/centre/TableLayerScreen'),
  matchLayer: () => import('../../src/games/shuangkou/views/centre/MatchLayerScreen'),
  trustLayer: () => import('../../src/games/shuangkou/views/centre/TrustLayerScreen'),
  extraInfoLayer: () => import('../../src/games/shuangkou/views/centre/ExtraInfoLayerScreen'),
  playerLayer: () => import('../../src/games/shuangkou/views/seats/PlayerLayerScreen'),
  menuLayer: () => import('../../src/games/shuangkou/views/menu/MenuLayerScreen'),
  effectLayer: () => import('../../src/games/shuangkou/views/effects/EffectLayerScreen'),
  aniLayer: () => import('../../src/games/shuangkou/views/effects/AniLayerScreen'),
  specfLayer: () => import('../../src/games/shuangkou/views/counter/SpecfLayerScreen'),
};

/**
 * Merges the names into the framework's interface. It is type-level only, so nothing of it remains
 * at run time.
 */
declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
