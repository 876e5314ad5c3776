import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { TK_ID } from '#framework/analytics/ids';
import { ChargeSourceUtil, ProductSource } from '#framework/config/chargeSource';
import { pfbm } from '#framework/ui/pfbm';
import { playClick } from '../data/soundConfig';
import { comingSoon, isBuilt } from '../later';
import { showWaiting } from '../scene/notices';
import { reportEvent } from '../tools/reportEvent';

/** Where a button of the lobby leads, and what is told of a tap on it. */
interface Entry {
  screen: string;
  /** One of `TK_ID`, and its label. */
  event?: readonly [id: number, label: string];
  /** Its name in the statistics of the lobby's buttons. */
  click?: string;
  isSilent?: boolean;
  /** What is bought there counts as bought in the lobby. */
  sells?: boolean;
  /** Said until the screen, or what it shows, is there. */
  wait?: string;
  /** Opens with its animation. */
  moves?: boolean;
}

const LOADING = '加载中~';

export const entries = {
  // The player, and the services for him.
  player: {
    screen: 'userInfo',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_HEAD, '点击头像'],
    click: '11：点击个人中心（大厅头像）',
    moves: true,
  },
  vip: {
    screen: 'vipInfo',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_VIP, '点击会员ICON'],
    click: '9:点击会员ICON',
    wait: LOADING,
  },
  mail: {
    screen: 'Mail',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_MAIL, '点击邮箱'],
    click: '7:点击邮箱',
  },
  settings: {
    screen: 'settingLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_SET, '点击设置'],
    click: '8:点击设置',
    isSilent: true,
    moves: true,
  },
  service: {
    screen: 'feedback',
    event: [TK_ID.ZW_TK_EVENT_BTN_FEEDBACK, '点击反馈'],
    click: '6：点击客服ICON',
    wait: '加载中...',
    moves: true,
  },
  notice: { screen: 'updateNotice', moves: true },
  password: { screen: 'changePwd' },

  // Offers.
  shake: {
    screen: 'shakeLayer',
    event: [TK_ID.ZW_TK_EVENT_SHAKE_BTN_ICON, '点击摇一摇'],
    sells: true,
    wait: '加载中...',
    moves: true,
  },
  daySale: {
    screen: 'daySaleCharge',
    event: [TK_ID.ZW_TK_EVENT_BTN_DAYSALE_CHARGE_BTN, '点击每日特惠礼包按钮'],
  },
  firstCharge: { screen: 'firstChargeLayer', sells: true },

  // The bottom row.
  shop: {
    screen: 'StoreLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_SHOP, '点击商城ICON'],
    click: '3:点击商城ICON',
    sells: true,
  },
  gold: {
    screen: 'StoreLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_GOLD, '点击金币资源条'],
    click: '1:点击金币资源条',
    sells: true,
  },
  diamonds: {
    screen: 'StoreLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_DIAMOND, '点击钻石资源条'],
    click: '2:点击钻石资源条',
    sells: true,
  },
  tasks: {
    screen: 'Task',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_TASK, '点击任务ICON'],
    click: '4：点击任务ICON',
    sells: true,
    wait: LOADING,
    moves: true,
  },
  role: { screen: 'roleLayer', event: [TK_ID.ZW_TK_EVENT_BTN_HALL_ROLE, '点击角色ICON'] },
  activities: { screen: 'activityLayer', sells: true, moves: true },
  bag: {
    screen: 'Bag',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_BAG, '点击背包ICON'],
    click: '12：点击背包ICON',
    moves: true,
  },
  welfare: {
    screen: 'fuLiLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_AWARD, '点击福利ICON'],
    click: '5：点击福利ICON',
    moves: true,
  },
  exchange: {
    screen: 'ExchangeLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_FULISTORE, '福利商城'],
    wait: LOADING,
  },
  friends: { screen: 'boxRoomLayer' },
  battlePass: {
    screen: 'rivEvivEdavLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_RIVEVIVEDAV_SCENE_BTN, '大厅ICON点击'],
    isSilent: true,
    wait: LOADING,
  },

  // The activities at the left.
  newPlayer: {
    screen: 'NewPlayerAward',
    event: [TK_ID.ZW_TK_EVENT_BTN_NEW_PALYER_WAWRD, '点击大厅新人福利按钮'],
    sells: true,
    wait: LOADING,
    moves: true,
  },
  feedbackAwards: { screen: 'huiKuiAct' },
  cards: { screen: 'monthCardLayer', wait: LOADING },
  prizeMatch: {
    screen: 'daJiangSai',
    event: [TK_ID.ZW_TK_EVENT_DAJIANGSAI_LOBBY_BTN, '大厅界面点击大奖赛按钮'],
  },
  playPass: {
    screen: 'playAwardLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_PLAYAWARD_ICON, '大厅ICON点击'],
    isSilent: true,
    wait: LOADING,
  },
  hourAward: { screen: 'hourLoginAward' },
  mysteryGift: { screen: 'mysteriousGiftLayer', isSilent: true, moves: true },
  treasure: {
    screen: 'TreasureView',
    event: [TK_ID.ZW_TK_EVENT_TREASURE_BTN_LOBBY_ICON, '大厅ICON点击'],
  },
  gameGuide: {
    screen: 'guideGame42205',
    event: [TK_ID.ZW_TK_EVENT_BTN_GUIDE_NXWTB, '大厅ICON点击'],
    isSilent: true,
    moves: true,
  },
  comeback: {
    screen: 'natureBackTask',
    event: [TK_ID.ZW_TK_EVENT_BTN_NATUREBACK, '大厅ICON点击'],
  },
  giftTasks: { screen: 'attractTask' },
  infiniteGold: {
    screen: 'infiniteGoldGuide',
    event: [TK_ID.ZW_TK_EVENT_DVDDZ_INFINITE_COIN_BTN_ICON, '大厅ICON点击'],
  },
  luckyBox: { screen: 'luckyBoxLayer' },
} satisfies Record<string, Entry>;

/** A tap on an entry is heard and counted. False when its feature is still to be built, which the player is told. */
export function tap({ click, event, isSilent, screen, sells }: Entry): boolean {
  if (sells) ChargeSourceUtil.setProductSource(ProductSource.SOURCE_LOBBY);
  if (!isSilent) playClick();
  if (event) reportEvent(...event);
  const { CLICK_HALL_CLICK } = THINKDATA_ANALYTICS_CONFIG;
  if (click) analyticsController.trackThinkDataInfo(CLICK_HALL_CLICK, { hall_event_click: click });
  if (!isBuilt(screen)) comingSoon();
  return isBuilt(screen);
}

export function open({ moves, screen }: Entry): typeof pfbm {
  const opening = pfbm.async().ui(screen).show();
  if (moves) opening.playAnimation();
  return opening.autoTop();
}

/** Follows a tap to the entry's screen. Nothing comes back when there is none. */
export function enter(entry: Entry): typeof pfbm | undefined {
  if (!tap(entry)) return undefined;
  if (entry.wait) showWaiting(entry.wait);
  return open(entry);
}
