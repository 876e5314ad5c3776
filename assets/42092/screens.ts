/*
 * Gives the mahjong table its own scene and screen loaders. A lookup yields a function, calling
 * that yields a promise, and only then is the module behind the entry loaded. Several keys, such
 * as `talkLayer` and `gameCenter`, also occur in the shuangkou map with other modules, so a key
 * identifies a screen only together with the map it is read from.
 */
import type { Named } from '#framework/ui/names';

export const scenes = {
  '42092': () => import('../../src/games/mahjong/views/scene/TableScreen'),
};

/**
 * The literal import paths let a bundler find the targets ahead of time; a path computed at run
 * time would hide them.
 */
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
  baseLayer: () => import('../../src/games/mahjong/views/centre/BaseLayerScreen'),
  playerLayer: () => import('../../src/games/mahjong/views/seats/PlayerLayerScreen'),
  aniLayer: () => import('../../src/games/mahjong/views/effects/AniLayerScreen'),
  startGameAni: () => import('../../src/games/mahjong/views/start/StartGameAniScreen'),
  matchLayer: () => import('../../src/games/mahjong/views/start/MatchLayerScreen'),
  btnLayer: () => import('../../src/games/mahjong/views/buttons/BtnLayerScreen'),
  downUpLayer: () => import('../../src/games/mahjong/views/between/DownUpLayerScreen'),
  resultActivity: () => import('../../src/games/mahjong/views/between/ResultActivityScreen'),
  resultLayer: () => import('../../src/games/mahjong/views/result/ResultLayerScreen'),
  // Key and module name differ here: `record` loads the room rules module, so search by the path
  // as well.
  record: () => import('../../src/games/mahjong/views/privateRoom/RoomRulesScreen'),
  totalResult: () => import('../../src/games/mahjong/views/privateRoom/TotalResultScreen'),
  wlRecord: () => import('../../src/games/mahjong/views/privateRoom/WlRecordScreen'),
  helpLayer: () => import('../../src/games/mahjong/views/help/HelpLayerScreen'),
  // In the shuangkou map this key leads to a module under counter, here to one under picker.
  specfLayer: () => import('../../src/games/mahjong/views/picker/SpecfLayerScreen'),
  mahHu: () => import('../../src/games/mahjong/views/scene/MahHuScreen'),
};

/**
 * Keys shared with another map are inherited by `UINames` more than once; TypeScript accepts that
 * only while the member types are identical.
 */
declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
