import { EditBox, localStore } from '#engine';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { DAY_MS } from '#framework/format/times';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { readOffer } from '#games/common/model/between/Offers';
import { askForPacks, offerPack } from '#games/common/views/chat/packs';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { findOn, isOpen, pace, play, press, tap, until } from '#lobby/hands.fixture';
import { UserData } from '#session/userData';
import { registeredAt } from '../../../practice/features/common/kinds';
import { addressOf } from '../../../practice/features/exchange/address';
import { rename } from '../../../practice/features/profile/identity';
import { huntTodayOf } from '../../../practice/features/season/treasure/hunt';
import type { Player } from '../../../practice/gateway/Player';
import { propsOf } from '../../../practice/gateway/props';
import { roomTable } from '../../../practice/gateway/rooms/roomTable';
import type { World } from '../../../practice/gateway/World';
import { askComeback, claimComeback } from './activities/comeback/replies';
import { Command } from './activities/comeback/wire';
import { shakeActController } from './activities/shake/shakeActController';
import { dailySignInController } from './activities/signIn/dailySignInController';
import { home } from './exchange/home.fixture';
import { COUPON } from './exchange/model/product';
import { WHITE_LADY } from './inventory/roles/roleConfig';
import { monthCardController } from './shop/cards/monthCardController';

export interface Lobby {
  world: World;
  /** As the servers know him. */
  player: Player;
  /** Tells the client what has been changed of him there. */
  sync(): Promise<void>;
}

export interface Seller {
  /** What has to be so before, once. */
  given?(lobby: Lobby): unknown;
  /** Brings the player to the price. */
  open(lobby: Lobby): unknown;
  /** The screen, the price on it, and his answers to what he is asked then. */
  taps: [screen: string, price: string, ...answers: string[]];
  /** Of what he owns already. Without it he pays with money. */
  price?: { gold?: number; diamonds?: number; coupons?: number };
  /** Words that tell of the reward where no popup does. */
  reward?: string;
  /** It only opens the way to rewards. */
  bringsNothing?: boolean;
}

const BOUGHT = '购买成功';
const HAND = { game: 42038, room: roomTable[0].rooms[0], level: 0, multiplier: 2, bombs: {}, ranAway: false };

export async function open(screen: string, ...taps: string[]): Promise<void> {
  await tap('awardBox', 'btnTake');
  openFeature(outsideName(screen));
  await until(() => findOn(screen, screen));
  await play(1000);
  // The week's voucher of a member.
  await tap('awardBox', 'btnTake');
  for (const what of taps) await press(screen, what);
}

export async function openShop(type: string, ...taps: string[]): Promise<void> {
  openFeature('StoreLayer').callFun('onInitData', { type });
  await play(1000);
  for (const what of taps) await press('StoreLayer', what);
}

async function openRoles(screen: string, ...taps: string[]): Promise<void> {
  await open(screen, `role${WHITE_LADY}`, ...taps);
}

export async function openCards(...taps: string[]): Promise<void> {
  monthCardController.getActivePageInfo(1, () => openFeature('monthCardLayer'));
  await play(1000);
  for (const what of taps) await press('monthCardLayer', what);
}

async function openBubble(): Promise<void> {
  pfbm.async().ui('Store_ZhuanBan_Bg').show().callFun('onBtnZhuanBan', undefined, 'tips');
  await play(1000);
  await press('Store_ZhuanBan_Bg', 'qipao_1');
}

async function openRoomGift(): Promise<void> {
  openFeature('enterRoomGiftPack').callFun('setData', { roomLv: 2 });
  await play();
}

async function openBoxes({ player, sync }: Lobby, diamonds: number): Promise<void> {
  localStore.setItem(`TreasureGuideView_Show_${UserData.numid}`, 'true');
  huntTodayOf(player).free = 0;
  player.diamonds = diamonds;
  await sync();
  await open('TreasureView', '抽1次');
}

async function openRenaming(lobby: Lobby, diamonds: number): Promise<void> {
  for (const name of ['first', 'second']) rename(lobby.player, name);
  UserData.isFirstChangeNickname = false;
  lobby.player.diamonds = diamonds;
  await lobby.sync();
  await open('changeName');
  pfbm.instance('changeName')!.getComponentInChildren(EditBox)!.text = '西湖阿明';
}

/** For a player without diamonds. */
const poor =
  (open: () => unknown) =>
  async (lobby: Lobby): Promise<void> => {
    lobby.player.diamonds = 0;
    await lobby.sync();
    await open();
  };

/** Does what a table does after a hand. */
const afterHand =
  (screen: 'doubleGiftLayer' | 'revengePropLayer', goldWon: number) => async (lobby: Lobby) => {
    const { player, world } = lobby;
    const request = { doubleGiftLayer: 'onReqDoubleGiftGift', revengePropLayer: 'onReRevengeGift' } as const;
    world.options.popups = true;
    world.notices.handEnded.tell({ ...HAND, player, won: goldWon > 0, goldWon });
    lobbyAwardController[request[screen]](undefined, 0, HAND.game, reply =>
      openFeature(screen).callFun('onUpdateData', readOffer(reply).info),
    );
    await play();
  };

export const sellers: Record<string, Seller> = {
  'a role': { open: () => openRoles('roleLayer', 'unlockBtn'), taps: ['roleUnlockPopLayer', 'unlockNowBtn'] },
  'a role in the shop': { open: () => openRoles('StoreRolePanel'), taps: ['StoreRolePanel', 'btnBuy'] },
  'a bubble': { open: poor(openBubble), taps: ['Store_ZhuanBan_Bg', 'ZW_Tips_Btn_use', '确定'] },
  'a bubble for diamonds': {
    open: openBubble,
    taps: ['Store_ZhuanBan_Bg', 'ZW_Tips_Btn_use', '确认兑换'],
    price: { diamonds: 60 },
  },
  'a table cloth': {
    async open() {
      // This edition has no wallpapers, and shows its cloths in their place.
      GameConfig.baotileixing = BaoTiLeiXingID.DVSK;
      pfbm.async().ui('Store_ZhuanBan_Bg').show().callFun('onBtnZhuanBan', undefined, 'bizhi');
      await press('Store_ZhuanBan_Bg', '经典格纹');
    },
    taps: ['StoreSceneBgLayer', '30(30天)'],
    price: { diamonds: 30 },
    reward: BOUGHT,
  },

  diamonds: { open: () => openShop('zuanshi'), taps: ['StoreLayer', '160钻石'] },
  gold: { open: poor(() => openShop('gold')), taps: ['StoreLayer', '8万金币', '确定'] },
  'gold for diamonds': {
    open: () => openShop('gold'),
    taps: ['StoreLayer', '8万金币', '购买'],
    price: { diamonds: 80 },
  },
  'gold for diamonds at a table': {
    open: () => openFeature('StoreLayer').callFun('onInitData', { gameid: HAND.game }),
    taps: ['StoreSimpleLayer', '8万金币', '购买'],
    price: { diamonds: 80 },
    reward: BOUGHT,
  },
  'a prop for gold': {
    open: () => openShop('prop', '茶水'),
    taps: ['StoreItemLayer', 'btnOk'],
    price: { gold: 500 },
    reward: BOUGHT,
  },
  'the gold of a coupon': { open: () => openShop('coupon'), taps: ['StoreLayer', 'coupon_0'] },
  'the theme of the shop': {
    open: () => open('Store_TeHui_Bg'),
    taps: ['Store_TeHui_Bg', 'ZW_BigProductBg', '30元'],
  },
  'a deal of the day': { open: () => open('Store_TeHui_Bg'), taps: ['Store_TeHui_Bg', '6元'] },

  'a VIP pack': { open: () => open('vipInfo', 'packsTab'), taps: ['vipInfo', '18元抢购'] },
  'a VIP level': {
    open: () => open('vipInfo', '提升等级'),
    taps: ['vipUpToLvGiftPack', '37元  抢购'],
    reward: '升级至会员5级',
  },
  'the week card': { open: () => openCards(), taps: ['monthCardLayer', '10元购买'] },
  'the month card': { open: () => openCards('Button_month'), taps: ['monthCardLayer', '30元购买'] },

  'the first charge': { open: () => open('firstChargeLayer'), taps: ['firstChargeLayer', 'btnBuy'] },
  'the daily offer': { open: () => open('daySaleCharge'), taps: ['daySaleCharge', 'payGetBtn'] },
  'the chat pack': { open: poor(() => open('chatXNLayer')), taps: ['chatXNLayer', 'btnBuy'] },
  'the chat pack for diamonds': {
    open: () => open('chatXNLayer'),
    taps: ['chatXNLayer', 'btnBuy'],
    price: { diamonds: 120 },
  },
  'the phrases of the chat at a table': {
    async open() {
      askForPacks();
      await play();
      offerPack('phrases', () => {});
    },
    taps: ['messageBox2', '确认兑换'],
    price: { diamonds: 60 },
  },
  'the mystery gift': {
    async open({ player }) {
      Object.assign(player, { account: 'new1' });
      await open('mysteriousGiftLayer');
    },
    taps: ['mysteriousGiftLayer', 'btnBuy'],
  },
  'the gift of a room': { open: poor(openRoomGift), taps: ['enterRoomGiftPack', 'btnBuy', '确定'] },
  'the gift of a room for diamonds': {
    open: openRoomGift,
    taps: ['enterRoomGiftPack', 'btnBuy'],
    price: { diamonds: 80 },
    reward: BOUGHT,
  },
  'the gift after a win': { open: afterHand('doubleGiftLayer', 900), taps: ['doubleGiftLayer', 'btnBuy'] },
  'the gift after a loss': {
    open: afterHand('revengePropLayer', -900),
    taps: ['revengePropLayer', 'btnBuy'],
  },
  'the no-loss gift': {
    open({ world }) {
      world.options.noLossGift = true;
      openFeature('liabilityFreeGift').callFun('setType', 2);
    },
    taps: ['liabilityFreeGift', 'btnBuy'],
  },
  'the gift of a bankrupt': {
    async open() {
      const [gameid, roomlv] = [HAND.game, 4];
      lobbyAwardController.onReqBankruptGiftEx(undefined, roomlv, gameid);
      await play();
      openFeature('bankruptLayerEx').callFun('onUpdateData', { gameid, roomlv, mincarry: 600 });
    },
    taps: ['bankruptLayerEx', 'btnBuy'],
  },

  'diamonds for a portrait': {
    open: poor(() => {
      const offer = { url: '', reviewcost: 60, errorCallBack() {} };
      openFeature('aiHeadReview').callFun('setData', offer);
    }),
    taps: ['aiHeadReview', '提交审核', '确定', '确定'],
  },
  'diamonds for a new name': {
    open: lobby => openRenaming(lobby, 79),
    taps: ['changeName', '确认修改', '确定'],
  },
  'a new name': {
    open: lobby => openRenaming(lobby, 80),
    taps: ['changeName', '确认修改', '确定'],
    price: { diamonds: 80 },
    reward: BOUGHT,
  },

  'the battle pass': { open: () => open('rivEvivEdavShop'), taps: ['rivEvivEdavShop', '68元'] },
  'levels of the battle pass': {
    open: () => open('rivEvivEdavLayer', '购买等级'),
    taps: ['rivEvivEdavLV', 'btnOk'],
    price: { diamonds: 40 },
    reward: BOUGHT,
  },
  'diamonds for treasure boxes': {
    open: lobby => openBoxes(lobby, 0),
    taps: ['TreasureBuyDialogView', '20购买', '确定'],
    reward: '抽奖宝珠',
  },
  'treasure boxes': {
    open: lobby => openBoxes(lobby, 20),
    taps: ['TreasureBuyDialogView', '20购买'],
    price: { diamonds: 20 },
    reward: '抽奖宝珠',
  },
  'the play pass': { open: () => open('playAwardLayer'), taps: ['playAwardLayer', '18元抢购'] },
  'the lucky box': {
    async open() {
      await open('luckyBoxLayer', '开启宝盒');
      await play(2000);
    },
    taps: ['luckyBoxLayer', 'btnBuy'],
  },
  'a card for a missed day': {
    open: () => dailySignInController.getActivePageInfo(() => openFeature('reSignInCard')),
    taps: ['reSignInCard', 'getBtn'],
    price: { gold: 3000 },
    bringsNothing: true,
  },
  'a shaken prize': {
    async open() {
      shakeActController.getActInfo(() => openFeature('shakeLayer'));
      await press('shakeLayer', '摇一摇');
      await play(2000);
    },
    taps: ['shakeLayer', 'buyBtn'],
  },
  'the week card of a newcomer': {
    async open({ player }) {
      Object.assign(player, { account: 'new1' });
      pace.skipTo(registeredAt(player) * 1000 + 6 * DAY_MS);
      localStore.setItem(`NewPlayerAward_First_Award_${UserData.numid}`, '1');
      await open('NewPlayerAward', '福利周卡');
    },
    taps: ['NewPlayerAward', '仅1元 激活'],
    bringsNothing: true,
  },
  'the larger subsidy': {
    async open({ player }) {
      Object.assign(player, { account: 'new1' });
      lobbyAwardController.onReqXinRenBuzhuInfo();
      await play();
      openFeature('xinRenBuZhu').callFun('setGameId', HAND.game);
    },
    taps: ['xinRenBuZhu', '仅需1元'],
    bringsNothing: true,
  },
  'the pack of a homecomer': {
    async open({ player, world }) {
      world.options.popups = true;
      Object.assign(player, { account: 'back1' });
      await open('natureBackTask');
      claimComeback(Command.takeGift);
      await until(() => isOpen('awardBox'));
      await press('awardBox', 'btnTake');
      askComeback(Command.tasks);
    },
    taps: ['natureBackTask', '6元'],
  },
  'the gift of the prize match': {
    async open() {
      // No test is to meet the end of the match day.
      pace.skipTo(new Date().setHours(12));
      await open('daJiangSai');
    },
    taps: ['daJiangSai', 'ZW_Product_Price'],
  },
  'a prize for coupons': {
    async open({ player, sync }) {
      Object.assign(addressOf(player), home);
      propsOf(player).counted[COUPON] = 40_000;
      await sync();
      await open('ExchangeLayer');
      // A word of welcome, the first time.
      await play(1000);
      await tap('messageBox1', '确定');
      await press('ExchangeLayer', '实物购买');
      await press('ExchangeLayer', '头戴耳机');
    },
    taps: ['ExchangeProductInfo', 'btnBuy', '确定'],
    price: { coupons: 30_000 },
    reward: '购买记录',
  },
};
