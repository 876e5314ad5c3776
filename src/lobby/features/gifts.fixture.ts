/*
 * Lists the things a player can claim without paying, each with the way to reach it. Where needed,
 * given first puts the player or the practice world into the state that the gift asks for; open
 * then brings up the screen, and taps names that screen and what is pressed on it. Many screens
 * show what a reply brought, so several open steps ask for the data and wait before they go on.
 * The helpers above the table hold the states that several gifts share.
 */
import { EditBox, localStore } from '#engine';
import { setGameListConfig } from '#lobby/base/data/gameList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { play, press, ui, until } from '#lobby/hands.fixture';
import { UserData } from '#session/userData';
import { giveFirstMails } from '../../../practice/features/profile/mail/mailbox';
import { gain } from '../../../practice/features/season/pass/progress';
import { huntOf, huntTodayOf } from '../../../practice/features/season/treasure/hunt';
import { grant, timed } from '../../../practice/gateway/goods';
import { WEEK_CARD } from '../../../practice/gateway/props';
import { askComeback, claimComeback } from './activities/comeback/replies';
import { Command } from './activities/comeback/wire';
import { huiKuiActController } from './activities/feedback/huiKuiActController';
import { taskController } from './activities/tasks/taskController';
import { MASCOT } from './inventory/roles/roleConfig';
import { aiHeadController, type Information } from './profile/aiHead/aiHeadController';
import { type Lobby, open, type Seller } from './sellers.fixture';
import { monthCardController } from './shop/cards/monthCardController';

/** He pays nothing, whatever the next one would cost. */
const FREE = { price: {} };

/** Its first bytes are enough. */
const PHOTO = Buffer.from('89504e470d0a1a0a', 'hex').toString('base64');

/** What several tasks count. */
const pay = ({ player, world }: Lobby, yuan = 6): void =>
  world.notices.orderDelivered.tell({ player, goodsId: 1, yuan, paidWith: 'money' });

/**
 * The taps are fixed when the table is built, the lobby is passed in when the gift is opened.
 * Without taps the screen stays on what it shows first.
 */
const asNewcomer =
  (...taps: string[]) =>
  async ({ player }: Lobby): Promise<void> => {
    Object.assign(player, { account: 'new1' });
    // The key contains the player's numid, so it is put together here, when the step runs, and not
    // when the table is built.
    localStore.setItem(`NewPlayerAward_First_Award_${UserData.numid}`, '1');
    await open('NewPlayerAward', ...taps);
  };

const becomeRegular = ({ player }: Lobby): object => Object.assign(player, { account: 'regular' });

/**
 * The answer comes later than the call. Waiting for the first activity keeps the screen from being
 * opened while none is known.
 */
async function askForFeedback(): Promise<void> {
  huiKuiActController.getAllActInfo();
  await until(() => huiKuiActController.known.activities.length);
}

/**
 * Replaces the whole list of games by a single one, besides changing the account.
 */
function becomeHomecomer({ player, world }: Lobby): void {
  world.options.popups = true;
  Object.assign(player, { account: 'back1' });
  setGameListConfig([{ gameid: 42038 }]);
}

/** What a player gets for nothing: rewards that he claims, and what is free the first time. */
export const gifts: Record<string, Seller> = {
  'what a mail brings': {
    given: ({ player }) => giveFirstMails(player),
    open: () => open('Mail'),
    taps: ['Mail', '领取附件'],
    ...FREE,
  },
  "the mascot's gift": {
    // The role's element is named after its id, so the tap follows the constant if that changes.
    open: () => open('roleLayer', `role${MASCOT}`),
    taps: ['roleLayer', '领取'],
    ...FREE,
  },
  'the letter to a homecomer': {
    given: becomeHomecomer,
    // The letter has to be unsealed first; the button to claim is pressed after that.
    open: () => open('natureBackGift', '轻触拆开信封'),
    taps: ['natureBackGift', '领取'],
    ...FREE,
  },
  'a task of a homecomer': {
    // The order counts: the player becomes a homecomer, takes the gift, and then pays. The payment
    // of 6 yuan is what the task under 充值任务 is claimed for, and sync follows when everything has
    // changed.
    async given(lobby) {
      becomeHomecomer(lobby);
      claimComeback(Command.takeGift);
      await play();
      pay(lobby);
      await lobby.sync();
    },
    // The tasks are asked for once the screen is there, and the tab is pressed after that.
    async open() {
      await open('natureBackTask');
      askComeback(Command.tasks);
      await press('natureBackTask', '充值任务');
    },
    taps: ['natureBackTask', 'claim'],
    ...FREE,
  },
  'a task of the day': {
    given: pay,
    // The screen opens from the callback, so the list has arrived by then.
    async open() {
      taskController.getTaskListInfo(0, () => openFeature('Task'));
      await play();
    },
    taps: ['Task', '领取'],
    ...FREE,
  },
  'the login days': {
    given: becomeRegular,
    // The activities have to be known before the screen opens.
    async open() {
      await askForFeedback();
      await open('huiKuiAct');
    },
    taps: ['huiKuiAct', '一键领取'],
    ...FREE,
  },
  'the thanks for a charge': {
    // 50 yuan in place of the usual 6, since this thanks is for a charge and not for a login.
    given(lobby) {
      becomeRegular(lobby);
      pay(lobby, 50);
    },
    async open() {
      await askForFeedback();
      await open('huiKuiAct', 'charge', 'btnTier');
    },
    taps: ['huiKuiAct', '确定领取'],
    ...FREE,
  },
  'the relief': {
    // The account and the gold are set on the practice player first; sync comes after, so that it
    // covers both.
    async given({ player, sync }) {
      Object.assign(player, { account: 'broke1', gold: 620 });
      await sync();
    },
    async open() {
      // The figures of the relief are put in directly instead of being asked for, and before the
      // screen opens.
      HallData.setBrokenData({ nBAward: 3000, nApplyCount: 3 });
      await open('fuLiLayer');
    },
    taps: ['fuLiLayer', 'relief'],
    reward: '特权:每次可领取低保',
    ...FREE,
  },
  'the gold of the hour': { open: () => open('hourLoginAward'), taps: ['hourLoginAward', '领取'], ...FREE },
  'the lucky sign': { open: () => open('loginLuckAward'), taps: ['loginLuckAward', '领取'], ...FREE },
  'the sign-in': { open: () => open('dailySignIn'), taps: ['dailySignIn', '签到'], ...FREE },
  'a task of the season of gifts': {
    open: () => open('attractTask'),
    taps: ['attractTask', 'claim'],
    ...FREE,
  },

  'a task of a newcomer': { open: asNewcomer(), taps: ['NewPlayerAward', 'claim'], ...FREE },
  'the sign-in of a newcomer': { open: asNewcomer('新人签到'), taps: ['NewPlayerAward', 'day1'], ...FREE },
  'the free week card of a newcomer': {
    open: asNewcomer('福利周卡'),
    taps: ['NewPlayerAward', 'freeButton'],
    ...FREE,
  },
  'the subsidy': {
    // A newcomer without any gold, unlike the player of the relief above, who still has 620.
    async given({ player, sync }) {
      Object.assign(player, { account: 'new1', gold: 0 });
      await sync();
    },
    async open() {
      lobbyAwardController.onReqXinRenBuzhuInfo();
      await play();
      // The screen is told its game after it has been opened, as it isn't given one on opening.
      openFeature('xinRenBuZhu').callFun('setGameId', 42038);
    },
    taps: ['xinRenBuZhu', 'btnClaim'],
    ...FREE,
  },

  'the gift of a VIP day': { open: () => open('vipInfo'), taps: ['vipInfo', 'dayAwardBtn'], ...FREE },
  'the gift of a VIP level': { open: () => open('vipInfo'), taps: ['vipInfo', 'upAwardBtn'], ...FREE },
  'a day of the week card': {
    // The card is granted directly, so no purchase is needed to claim one of its days.
    async given({ player, sync }) {
      grant(player, [timed(WEEK_CARD, 7)]);
      await sync();
    },
    async open() {
      // As with the tasks of the day, the reply opens the screen.
      monthCardController.getActivePageInfo(1, () => openFeature('monthCardLayer'));
      await play(1000);
    },
    taps: ['monthCardLayer', '领取'],
    ...FREE,
  },
  'what a code brings': {
    async open() {
      openFeature('StoreLayer').callFun('onInitData', { type: 'code' });
      // The box for the code can appear later than the shop itself, and even the shop may not be
      // there at first, hence the optional call. The code has to be in the box before btnAwardCode
      // is pressed.
      await until(() => ui('StoreLayer')?.getComponentInChildren(EditBox));
      ui('StoreLayer').getComponentInChildren(EditBox)!.text = 'HUANYING';
    },
    taps: ['StoreLayer', 'btnAwardCode'],
    ...FREE,
  },
  "the shop's gift of the day": {
    open: () => open('Store_TeHui_Bg'),
    taps: ['Store_TeHui_Bg', '免费领取'],
    ...FREE,
  },

  'the awards of the pass': {
    // Progress in the pass has to be gained first, or there would be no award to claim.
    given: ({ player }) => gain(player, 1800),
    open: () => open('rivEvivEdavLayer'),
    taps: ['rivEvivEdavLayer', '一键领取'],
    reward: '金币x',
    ...FREE,
  },
  'the last free draw': {
    given({ player }) {
      // Leaves a single free draw, so that the one made here is the last.
      huntTodayOf(player).free = 1;
      huntOf(player).beads = 3;
    },
    async open() {
      // Set before the screen opens, under a key with the player's own numid.
      localStore.setItem(`TreasureGuideView_Show_${UserData.numid}`, 'true');
      await open('TreasureView');
    },
    taps: ['TreasureView', '本次免费'],
    reward: '恭喜获得',
    ...FREE,
  },
  'the first new name': {
    async open() {
      await open('userInfo', '改名');
      // The box for the name opens out of userInfo and may take a moment. The new name has to be
      // in it before it is confirmed.
      await until(() => ui('changeName'));
      ui('changeName').getComponentInChildren(EditBox)!.text = '西湖阿明';
    },
    taps: ['changeName', '确认修改'],
    reward: '更换昵称成功',
    ...FREE,
  },
  'the first review of a portrait': {
    // A portrait has to be made before it can be handed in, and the long wait leaves time for
    // that.
    async given() {
      aiHeadController.imgtoimg(undefined, PHOTO);
      await play(5000);
    },
    async open() {
      aiHeadController.getinfo(({ data }) => {
        // Takes the second address and skips the first. The defaults keep a reply without data
        // from throwing: url is then undefined and the cost 0.
        const { imageurls: [, url] = [], reviewcost = 0 } = (data ?? {}) as Partial<Information>;
        openFeature('aiHeadReview').callFun('setData', { url, reviewcost, errorCallBack() {} });
      });
      await play();
    },
    taps: ['aiHeadReview', '提交审核'],
    bringsNothing: true,
    ...FREE,
  },
};
