/*
 * Registers on-demand loaders for the common skin and, on evaluation, runs the platform
 * configuration import for its side effects alone. That import is evaluated before `screens` is
 * created, because a module's imports run ahead of its body. Some entries lead to skinned modules
 * of their own, while others pick a skinned export out of a module that the hall map uses too.
 */
import type { Named } from '#framework/ui/names';
// Tells the lobby about the editions, as soon as the bundle is loaded.
import '#startup/login/platformConfig';

export const screens = {
  // The three numbered boxes name the same modules as in the hall map; `messageBoxSpecial` is the
  // box with a skinned module.
  messageBox1: () => import('../../src/lobby/base/boxes/MessageBox1Screen'),
  messageBox2: () => import('../../src/lobby/base/boxes/MessageBox2Screen'),
  messageBox3: () => import('../../src/lobby/base/boxes/MessageBox3Screen'),
  messageBoxSpecial: () => import('../../src/lobby/base/boxes/MessageBoxSpecialSkinScreen'),
  Bag: () => import('../../src/lobby/features/inventory/bag/BagSkinScreen'),
  ruleLayer: () => import('../../src/lobby/features/games/guides/RuleLayerScreen'),
  boxRoomLayer: () => import('../../src/lobby/features/rooms/private/BoxRoomLayerSkinScreen'),
  createBoxRoom: () => import('../../src/lobby/features/rooms/private/CreateBoxRoomSkinScreen'),
  recordLayerBR: () => import('../../src/lobby/features/rooms/records/RecordLayerBRSkinScreen'),
  recordFriendInfoLayer: () => import('../../src/lobby/features/rooms/records/RecordFriendInfoScreen'),
  recordLayer: () => import('../../src/lobby/features/rooms/records/RecordLayerScreen'),
  // Keys here carry no folder: `userInfo` matches the last segment of the hall's
  // 'userCenter/userInfo'.
  userInfo: () => import('../../src/lobby/features/profile/card/UserInfoSkinScreen'),
  changeName: () => import('../../src/lobby/features/profile/head/ChangeNameSkinScreen'),
  Mail: () => import('../../src/lobby/features/profile/mail/MailSkinScreen'),
  // The promise resolves to the `skinned` export instead of the module namespace; the hall takes
  // `plain` from the same module.
  auditionHelpLayer: () =>
    import('../../src/lobby/features/contests/audition/help/HelpScreens').then(found => found.skinned),
  // The hall entry passes on this whole module, whereas `withSkin` selects one export of it.
  ExchangeLayer: () =>
    import('../../src/lobby/features/exchange/shop/ExchangeLayerScreen').then(found => found.withSkin),
  ExchangeProductInfo: () =>
    import('../../src/lobby/features/exchange/purchase/ExchangeProductInfoScreen').then(
      found => found.withSkin,
    ),
  settingLayer: () => import('../../src/lobby/features/profile/settings/SettingLayerSkinScreen'),
};

declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
