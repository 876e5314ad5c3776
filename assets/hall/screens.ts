/*
 * Forms the lobby's lookup table from names to module loaders. An entry does no work until it is
 * called; then it returns a promise for a module or, where a `then` follows, for one export of it.
 * Repeated calls share the module instance, since a dynamic import evaluates a module once. Some
 * keys carry a folder prefix, which is part of the key but not of the name a screen is opened by.
 * At the end the keys of `screens` enter `UINames`, so adding, renaming or deleting an entry
 * changes the names that type offers.
 */
import type { Named } from '#framework/ui/names';

/**
 * The DVSK hall map uses the same `hall` key for a different module, so the key must stay equal in
 * both for one name to reach either scene.
 */
export const scenes = {
  hall: () => import('../../src/lobby/shell/scene/HallScreen'),
};

/** A screen opens without its folder, which only groups those that `ResourcesConfig` releases together. */
export const screens = {
  // These boxes come from src/lobby/base rather than a feature folder. `messageBox1` to
  // `messageBox3` name the same modules as the common-skin and loading maps, so a change to one of
  // those modules shows in all three bundles.
  awardBox: () => import('../../src/lobby/base/boxes/AwardBoxScreen'),
  messageBox1: () => import('../../src/lobby/base/boxes/MessageBox1Screen'),
  messageBox2: () => import('../../src/lobby/base/boxes/MessageBox2Screen'),
  messageBox3: () => import('../../src/lobby/base/boxes/MessageBox3Screen'),
  // Unlike the numbered boxes, this key has a separate module in the common skin, so the two
  // versions have to be edited separately.
  messageBoxSpecial: () => import('../../src/lobby/base/boxes/MessageBoxSpecialScreen'),
  messageSimpleBox: () => import('../../src/lobby/base/boxes/MessageSimpleBoxScreen'),
  messageSimpleBox2: () => import('../../src/lobby/base/boxes/MessageSimpleBox2Screen'),
  runHorse: () => import('../../src/lobby/base/marquee/RunHorseScreen'),

  // The blank lines between groups are only for the reader: lookup goes by key, so entries can be
  // moved without effect.
  activityLayer: () => import('../../src/lobby/features/activities/notices/ActivityLayerScreen'),
  luckyBoxLayer: () => import('../../src/lobby/features/activities/luckyBox/LuckyBoxLayerScreen'),
  shakeLayer: () => import('../../src/lobby/features/activities/shake/ShakeLayerScreen'),
  upgradeGift: () => import('../../src/lobby/features/activities/upgradeGift/UpgradeGiftScreen'),
  natureBackGift: () => import('../../src/lobby/features/activities/comeback/NatureBackGiftScreen'),
  natureBackTask: () => import('../../src/lobby/features/activities/comeback/NatureBackTaskScreen'),
  attractTask: () => import('../../src/lobby/features/activities/giftTasks/AttractTaskScreen'),
  popUpLayer: () => import('../../src/lobby/features/activities/notices/PopUpLayerScreen'),
  // The game number is part of the key, which keeps this notice apart from the general
  // `subGameNoticeLayer` that follows.
  sub42228NoticeLayer: () => import('../../src/lobby/features/activities/notices/Sub42228NoticeLayerScreen'),
  subGameNoticeLayer: () => import('../../src/lobby/features/activities/notices/SubGameNoticeLayerScreen'),
  updateNotice: () => import('../../src/lobby/features/activities/notices/UpdateNoticeScreen'),

  gameZDSKLayer: () => import('../../src/lobby/features/games/guides/GameZDSKLayerScreen'),
  guideGame42205: () => import('../../src/lobby/features/games/guides/GuideGame42205Screen'),
  // The key has an underscore that the module name lacks: look it up as `ruleLobby_42225`, but
  // find the source as `RuleLobby42225Screen`.
  ruleLobby_42225: () => import('../../src/lobby/features/games/guides/RuleLobby42225Screen'),
  moreGameList: () => import('../../src/lobby/features/games/more/MoreGameListScreen'),
  gameH599001: () => import('../../src/lobby/features/games/web/GameH599001Screen'),

  'userCenter/userInfo': () => import('../../src/lobby/features/profile/card/UserInfoScreen'),
  'userCenter/changeHead': () => import('../../src/lobby/features/profile/head/ChangeHeadScreen'),
  'userCenter/changeName': () => import('../../src/lobby/features/profile/head/ChangeNameScreen'),
  // From here the profile keys have no folder prefix, so `aiHead` is used as written, while
  // 'userCenter/changeHead' two entries up opens as `changeHead`.
  aiHead: () => import('../../src/lobby/features/profile/aiHead/AiHeadScreen'),
  aiHeadReview: () => import('../../src/lobby/features/profile/aiHead/AiHeadReviewScreen'),
  aiHeadRule: () => import('../../src/lobby/features/profile/aiHead/AiHeadRuleScreen'),
  Mail: () => import('../../src/lobby/features/profile/mail/MailScreen'),
  autoPopMail: () => import('../../src/lobby/features/profile/mail/AutoPopMailScreen'),

  // `Bag`, like `Mail` above, is also a key of the common-skin map, where it loads a skinned
  // module. Keys are case-sensitive, so a lookup for `bag` finds nothing.
  Bag: () => import('../../src/lobby/features/inventory/bag/BagScreen'),
  messageBoxBag: () => import('../../src/lobby/features/inventory/bag/MessageBoxBagScreen'),
  roleLayer: () => import('../../src/lobby/features/inventory/roles/screen/RoleLayerScreen'),
  roleExplainPopLayer: () => import('../../src/lobby/features/inventory/roles/screen/RoleExplainScreen'),
  roleSkillExplainPopLayer: () =>
    import('../../src/lobby/features/inventory/roles/screen/RoleSkillExplainScreen'),
  roleUnlockPopLayer: () => import('../../src/lobby/features/inventory/roles/sale/RoleUnlockScreen'),
  roleFaceLayer: () => import('../../src/lobby/features/inventory/roles/sale/RoleFaceScreen'),
  // Although the key starts with `Store`, the module belongs to the roles under inventory, not to
  // the shop folder.
  StoreRolePanel: () => import('../../src/lobby/features/inventory/roles/sale/StoreRolePanelScreen'),

  // The room list layout gets its tile through a direct import of `roomItem`; this entry makes the
  // tile reachable by name as well.
  roomItem: () => import('../../src/lobby/features/rooms/list/RoomItemScreen'),
  // Like `roomItem`, this key has a counterpart in the DVSK map, so renaming it here alone would
  // split one name into two.
  roomList: () => import('../../src/lobby/features/rooms/list/RoomListScreen'),
  'boxRoom/boxRoomLayer': () => import('../../src/lobby/features/rooms/private/BoxRoomLayerScreen'),
  'boxRoom/createBoxRoom': () => import('../../src/lobby/features/rooms/private/CreateBoxRoomScreen'),
  'boxRoom/recordLayerBR': () => import('../../src/lobby/features/rooms/records/RecordLayerBRScreen'),
  // Without a prefix, this entry is not grouped with the three 'boxRoom' keys above, although its
  // module sits in the same records folder as `RecordLayerBRScreen`.
  recordLayerUC: () => import('../../src/lobby/features/rooms/records/RecordLayerUCScreen'),

  // Resolves to the whole module. The common-skin entry takes `withSkin` from the same one, so
  // that export must survive any change made for the hall.
  ExchangeLayer: () => import('../../src/lobby/features/exchange/shop/ExchangeLayerScreen'),
  ExchangeProductInfo: () => import('../../src/lobby/features/exchange/purchase/ExchangeProductInfoScreen'),
  ExchangeDebrisTips: () => import('../../src/lobby/features/exchange/purchase/ExchangeDebrisTipsScreen'),
  SetAddress: () => import('../../src/lobby/features/exchange/address/SetAddressScreen'),
  // Callers must use the spelling `Histroy`, which the next two keys share, because lookup
  // compares the exact string.
  ExchangeHistroy: () => import('../../src/lobby/features/exchange/records/ExchangeHistroyScreen'),
  ExchangeHistroyEMS: () => import('../../src/lobby/features/exchange/records/ExchangeHistroyEMSScreen'),
  ExchangeHistroyJD: () => import('../../src/lobby/features/exchange/records/ExchangeHistroyJDScreen'),
  ExchangeJDBox: () => import('../../src/lobby/features/exchange/records/ExchangeJDBoxScreen'),
  ExchangeMail: () => import('../../src/lobby/features/exchange/records/ExchangeMailScreen'),
  'store/StoreLayer': () => import('../../src/lobby/features/shop/store/shell/StoreLayerScreen'),
  'store/Store_TeHui_Bg': () => import('../../src/lobby/features/shop/specials/StoreTeHuiBgScreen'),
  'store/TeHui_GiftInfo_Bg': () =>
    import('../../src/lobby/features/shop/specials/GiftScreens').then(found => found.giftInfo),
  'store/TeHui_EveryDay_Gift_Bg': () =>
    import('../../src/lobby/features/shop/specials/GiftScreens').then(found => found.everyDayGift),
  'store/Store_ZhuanBan_Bg': () => import('../../src/lobby/features/shop/dress/StoreZhuanBanBgScreen'),
  'store/StoreSceneBgLayer': () => import('../../src/lobby/features/shop/dress/StoreSceneBgLayerScreen'),
  // The two vip keys have no 'store/' prefix, although their modules lie under shop like those of
  // the prefixed entries.
  vipInfo: () => import('../../src/lobby/features/shop/vip/VipInfoScreen'),
  vipUpToLvGiftPack: () => import('../../src/lobby/features/shop/vip/VipUpToLvGiftPackScreen'),
  'store/StoreHintLayer': () => import('../../src/lobby/features/shop/store/shell/StoreHintLayerScreen'),
  'store/Store_Product_Bg': () => import('../../src/lobby/features/shop/store/products/StoreProductBgScreen'),
  'store/StoreItemLayer': () => import('../../src/lobby/features/shop/store/products/StoreItemLayerScreen'),
  StoreSimpleLayer: () => import('../../src/lobby/features/shop/store/small/StoreSimpleLayerScreen'),
  'store/Store_Coupon_Bg': () => import('../../src/lobby/features/shop/store/coupons/StoreCouponBgScreen'),
  CouponNearTimeLimitTip: () =>
    import('../../src/lobby/features/shop/store/coupons/CouponNearTimeLimitTipScreen'),
  'store/Store_AwardCode_Bg': () =>
    import('../../src/lobby/features/shop/store/codes/StoreAwardCodeBgScreen'),

  'setting/settingLayer': () => import('../../src/lobby/features/profile/settings/SettingLayerScreen'),
  'setting/setCertificateLayer': () =>
    import('../../src/lobby/features/profile/settings/panels/PanelScreens').then(found => found.certificate),
  'setting/setGamblingLayer': () =>
    import('../../src/lobby/features/profile/settings/panels/PanelScreens').then(found => found.gambling),
  'setting/setGuardLayer': () =>
    import('../../src/lobby/features/profile/settings/panels/PanelScreens').then(found => found.guard),
  'setting/setVersionLayer': () =>
    import('../../src/lobby/features/profile/settings/panels/PanelScreens').then(found => found.version),
  // The four 'setting' panels above share one module and differ only in the export they pick; from
  // here to `feedback` each key has its own module.
  ZhuXiao: () => import('../../src/lobby/features/profile/account/ZhuXiaoScreen'),
  changePwd: () => import('../../src/lobby/features/profile/account/ChangePwdScreen'),
  realName: () => import('../../src/lobby/features/profile/account/RealNameScreen'),
  // Two folders are called feedback: this key loads the one under profile/service by file name,
  // while `huiKuiAct` comes from activities/feedback.
  feedback: () => import('../../src/lobby/features/profile/service/FeedbackScreen'),

  // The offers down to `daySaleCharge` each live in a subfolder of their own, whose name can
  // differ from the key: `liabilityFreeGift`, for instance, is under noLoss.
  firstChargeLayer: () => import('../../src/lobby/features/shop/offers/firstCharge/FirstChargeLayerScreen'),
  chatXNLayer: () => import('../../src/lobby/features/shop/offers/chatPack/ChatXNLayerScreen'),
  mysteriousGiftLayer: () => import('../../src/lobby/features/shop/offers/mystery/MysteriousGiftLayerScreen'),
  doubleGiftLayer: () => import('../../src/lobby/features/shop/offers/double/DoubleGiftLayerScreen'),
  revengePropLayer: () => import('../../src/lobby/features/shop/offers/revenge/RevengePropLayerScreen'),
  liabilityFreeGift: () => import('../../src/lobby/features/shop/offers/noLoss/LiabilityFreeGiftScreen'),
  enterRoomGiftPack: () => import('../../src/lobby/features/shop/offers/roomGift/EnterRoomGiftPackScreen'),
  daySaleCharge: () => import('../../src/lobby/features/shop/offers/daily/DaySaleChargeScreen'),
  'monthCard/monthCardLayer': () => import('../../src/lobby/features/shop/cards/MonthCardLayerScreen'),
  'monthCard/monthCardAwardInfo': () =>
    import('../../src/lobby/features/shop/cards/held/MonthCardAwardInfoScreen'),
  'monthCard/monthCardProLayer': () =>
    import('../../src/lobby/features/shop/cards/terms/TermsScreens').then(found => found.appStore),
  'monthCard/monthCardProLayerHW': () =>
    import('../../src/lobby/features/shop/cards/terms/TermsScreens').then(found => found.huawei),

  // `bankruptcyLayout` and `bankruptLayer` both resolve to `fromShop`, so they are two names for
  // the same screen. A change to that export reaches callers of either name.
  bankruptcyLayout: () =>
    import('../../src/lobby/features/activities/rescue/GiftScreens').then(found => found.fromShop),
  bankruptLayer: () =>
    import('../../src/lobby/features/activities/rescue/GiftScreens').then(found => found.fromShop),
  // Takes `forRoom` from the same module, so this screen can differ from the two above while
  // sharing their code.
  bankruptLayerEx: () =>
    import('../../src/lobby/features/activities/rescue/GiftScreens').then(found => found.forRoom),
  // Here the module supplies `rules`. Whichever of these four keys is called first triggers the
  // load, and the others reuse the result.
  bankruptcyInfo: () =>
    import('../../src/lobby/features/activities/rescue/GiftScreens').then(found => found.rules),
  bankruptBtn: () => import('../../src/lobby/features/activities/rescue/BankruptBtnScreen'),
  Task: () => import('../../src/lobby/features/activities/tasks/TaskScreen'),
  dailySignIn: () => import('../../src/lobby/features/activities/signIn/DailySignInScreen'),
  reSignInCard: () => import('../../src/lobby/features/activities/signIn/ReSignInCardScreen'),
  dailySignInAwardList: () => import('../../src/lobby/features/activities/signIn/DailySignInAwardListScreen'),
  // The capital D sets this key apart from `dailySignIn` and `dailySignInAwardList`; looking up
  // `dailySignInRule` finds no entry.
  DailySignInRule: () => import('../../src/lobby/features/activities/signIn/DailySignInRuleScreen'),
  hourLoginAward: () => import('../../src/lobby/features/activities/loginAwards/HourLoginAwardScreen'),
  loginLuckAward: () => import('../../src/lobby/features/activities/loginAwards/LoginLuckAwardScreen'),
  huiKuiAct: () => import('../../src/lobby/features/activities/feedback/HuiKuiActScreen'),
  fuLiLayer: () => import('../../src/lobby/features/activities/welfare/FuLiLayerScreen'),
  // One module serves two keys: `infiniteGold` takes `notice`, `infiniteGoldGuide` takes `guide`.
  // The function in `then` runs only on success, so a failed import still rejects the promise the
  // caller receives.
  infiniteGold: () =>
    import('../../src/lobby/features/activities/loginAwards/InfiniteGoldScreens').then(found => found.notice),
  infiniteGoldGuide: () =>
    import('../../src/lobby/features/activities/loginAwards/InfiniteGoldScreens').then(found => found.guide),
  dibaoLayer: () => import('../../src/lobby/features/activities/rescue/DibaoLayerScreen'),
  // This and `playAwardInGameLayer` load separate modules, so they are not two exports of one file
  // like the infinite gold pair.
  playAwardLayer: () => import('../../src/lobby/features/activities/playPass/PlayAwardLayerScreen'),
  playAwardInGameLayer: () =>
    import('../../src/lobby/features/activities/playPass/PlayAwardInGameLayerScreen'),
  // Loads the play pass folder's `TestPanelScreen` and takes up the general name `test` in
  // `UINames`, so another screen needs a different key.
  test: () => import('../../src/lobby/features/activities/playPass/TestPanelScreen'),
  VideoAwardLayer: () => import('../../src/lobby/features/activities/videos/VideoAwardLayerScreen'),
  NewPlayerAward: () => import('../../src/lobby/features/activities/newPlayers/screen/NewPlayerAwardScreen'),
  xinRenBuZhu: () => import('../../src/lobby/features/activities/newPlayers/subsidy/XinRenBuZhuScreen'),

  // In several treasure entries the ending `View` gives way to `Screen` in the module name:
  // `TreasureGuideView` loads `TreasureGuideScreen`, while `TreasureView` itself loads
  // `TreasureViewScreen`.
  TreasureView: () => import('../../src/lobby/features/season/treasure/screen/TreasureViewScreen'),
  TreasureBuyDialogView: () =>
    import('../../src/lobby/features/season/treasure/dialogs/TreasureBuyDialogScreen'),
  TreasureAwardBox: () => import('../../src/lobby/features/season/treasure/dialogs/TreasureAwardBoxScreen'),
  TreasureDialogView: () => import('../../src/lobby/features/season/treasure/dialogs/TreasureDialogScreen'),
  TreasureShowDialogView: () =>
    import('../../src/lobby/features/season/treasure/dialogs/TreasureShowDialogScreen'),
  TreasureGuideView: () => import('../../src/lobby/features/season/treasure/side/TreasureGuideScreen'),
  TreasureRuleView: () => import('../../src/lobby/features/season/treasure/side/TreasureRuleScreen'),
  TreasureFaceView: () => import('../../src/lobby/features/season/treasure/side/TreasureFaceScreen'),
  // Picks `prize`, while `TreasureBoxTipsDialogView` picks `threshold` from the same module. With
  // the two swapped, the import would still succeed but each name would open the other's tip.
  TreasureTipsDialogView: () =>
    import('../../src/lobby/features/season/treasure/items/TipScreens').then(found => found.prize),
  TreasureBoxTipsDialogView: () =>
    import('../../src/lobby/features/season/treasure/items/TipScreens').then(found => found.threshold),

  'rivEvivEdav/rivEvivEdavLayer': () => import('../../src/lobby/features/season/pass/page/PassScreen'),
  'rivEvivEdav/rivEvivEdavAD': () => import('../../src/lobby/features/season/pass/popups/PosterScreen'),
  'rivEvivEdav/rivEvivEdavRule': () => import('../../src/lobby/features/season/pass/popups/RuleScreen'),
  'rivEvivEdav/rivEvivEdavShop': () => import('../../src/lobby/features/season/pass/purchase/ShopScreen'),
  'rivEvivEdav/rivEvivEdavLV': () => import('../../src/lobby/features/season/pass/purchase/LevelsScreen'),
  'rivEvivEdav/rivEvivEdavawardBox': () =>
    import('../../src/lobby/features/season/pass/awards/AwardBoxScreen'),
  'rivEvivEdav/rivEvivEdavShowAward': () =>
    import('../../src/lobby/features/season/pass/awards/ShowAwardScreen'),

  'daJiangSai/daJiangSai': () =>
    import('../../src/lobby/features/contests/prizeMatch/screens/DaJiangSaiScreen'),
  'daJiangSai/daJiangSaiHistory': () =>
    import('../../src/lobby/features/contests/prizeMatch/screens/HistoryScreen'),
  'daJiangSai/daJiangSaiRule': () =>
    import('../../src/lobby/features/contests/prizeMatch/screens/RuleScreen'),
  'daJiangSai/daJiangSaiBaoMing': () =>
    import('../../src/lobby/features/contests/prizeMatch/screens/ReminderScreen'),
  // Stands outside the 'daJiangSai/' keys, though its module lies under the same prizeMatch
  // folder.
  topMatchTips: () => import('../../src/lobby/features/contests/prizeMatch/banner/TopMatchTipsScreen'),

  auditionRankLayer: () => import('../../src/lobby/features/contests/audition/rank/AuditionRankScreen'),
  historyRankLayer: () => import('../../src/lobby/features/contests/audition/history/HistoryRankScreen'),
  // Takes `plain`; the common skin uses the same key and module with `skinned`, so both exports
  // have to stay.
  auditionHelpLayer: () =>
    import('../../src/lobby/features/contests/audition/help/HelpScreens').then(found => found.plain),

  // The one entry in this map whose path leaves src/lobby: its module is in src/platform/payment.
  SkipCustomerServiceTip: () => import('../../src/platform/payment/SkipCustomerServiceTipScreen'),
  // The three `shuangKou` keys lead to lobby modules under contests/online, not to the game's own
  // views in src/games.
  shuangKouRankLayer: () => import('../../src/lobby/features/contests/online/ShuangKouRankScreen'),
  shuangKouHelpLayer: () => import('../../src/lobby/features/contests/online/ShuangKouHelpScreen'),
  shuangKouCertLayer: () => import('../../src/lobby/features/contests/online/ShuangKouCertScreen'),
};

/**
 * `Named` receives the object's type, not its value, so no loader runs for the sake of the names.
 * An interface can only extend a type with statically known members, which the inferred type of
 * `screens` provides.
 */
declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
