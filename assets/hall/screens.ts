import type { Named } from '#framework/ui/names';

export const scenes = {
  hall: () => import('../../src/lobby/shell/scene/HallScreen'),
};

export const screens = {
  awardBox: () => import('../../src/lobby/base/boxes/AwardBoxScreen'),
  messageBox1: () => import('../../src/lobby/base/boxes/MessageBox1Screen'),
  messageBox2: () => import('../../src/lobby/base/boxes/MessageBox2Screen'),
  messageBox3: () => import('../../src/lobby/base/boxes/MessageBox3Screen'),
  messageBoxSpecial: () => import('../../src/lobby/base/boxes/MessageBoxSpecialScreen'),
  messageSimpleBox: () => import('../../src/lobby/base/boxes/MessageSimpleBoxScreen'),
  messageSimpleBox2: () => import('../../src/lobby/base/boxes/MessageSimpleBox2Screen'),
  runHorse: () => import('../../src/lobby/base/marquee/RunHorseScreen'),

  popUpLayer: () => import('../../src/lobby/features/activities/notices/PopUpLayerScreen'),
  sub42228NoticeLayer: () => import('../../src/lobby/features/activities/notices/Sub42228NoticeLayerScreen'),
  subGameNoticeLayer: () => import('../../src/lobby/features/activities/notices/SubGameNoticeLayerScreen'),
  updateNotice: () => import('../../src/lobby/features/activities/notices/UpdateNoticeScreen'),

  gameZDSKLayer: () => import('../../src/lobby/features/games/guides/GameZDSKLayerScreen'),
  guideGame42205: () => import('../../src/lobby/features/games/guides/GuideGame42205Screen'),
  ruleLobby_42225: () => import('../../src/lobby/features/games/guides/RuleLobby42225Screen'),
  moreGameList: () => import('../../src/lobby/features/games/more/MoreGameListScreen'),
  gameH599001: () => import('../../src/lobby/features/games/web/GameH599001Screen'),

  roomItem: () => import('../../src/lobby/features/rooms/list/RoomItemScreen'),
  roomList: () => import('../../src/lobby/features/rooms/list/RoomListScreen'),
  boxRoomLayer: () => import('../../src/lobby/features/rooms/private/BoxRoomLayerScreen'),
  createBoxRoom: () => import('../../src/lobby/features/rooms/private/CreateBoxRoomScreen'),
  recordLayerBR: () => import('../../src/lobby/features/rooms/records/RecordLayerBRScreen'),
  recordLayerUC: () => import('../../src/lobby/features/rooms/records/RecordLayerUCScreen'),

  SkipCustomerServiceTip: () => import('../../src/platform/payment/SkipCustomerServiceTipScreen'),
};

declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
