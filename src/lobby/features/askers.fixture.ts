import { EditBox, localStore } from '#engine';
import { DAY_MS } from '#framework/format/times';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { findOn, pace, play, press, ui } from '#lobby/hands.fixture';
import { UserData } from '#session/userData';
import { giveFirstMails } from '../../../practice/features/profile/mail/mailbox';
import { gain } from '../../../practice/features/season/pass/progress';
import { huntTodayOf } from '../../../practice/features/season/treasure/hunt';
import { grant, timed } from '../../../practice/gateway/goods';
import { WEEK_CARD } from '../../../practice/gateway/props';
import { huiKuiActController } from './activities/feedback/huiKuiActController';
import { shakeActController } from './activities/shake/shakeActController';
import { taskController } from './activities/tasks/taskController';
import { zhuXiaoController } from './profile/account/zhuXiaoController';
import { open, openCards, openShop, type Seller, sellers } from './sellers.fixture';

/** A button with which the player asks the servers for something. */
export interface Asker extends Pick<Seller, 'open' | 'taps'> {
  /** What a script answers when it refuses him. */
  refusal?: string;
  /** In each opening of its screen it works once. */
  isOnce?: boolean;
}

const giving: Record<string, Asker> = {
  'the lucky box': { open: () => open('luckyBoxLayer'), taps: ['luckyBoxLayer', '开启宝盒'] },
  'the shaken cat': {
    open: () => shakeActController.getActInfo(() => openFeature('shakeLayer')),
    taps: ['shakeLayer', '摇一摇'],
  },
  'the treasure hunt': {
    open({ player }) {
      localStore.setItem(`TreasureGuideView_Show_${UserData.numid}`, 'true');
      huntTodayOf(player).free = 3;
      return open('TreasureView');
    },
    taps: ['TreasureView', '本次免费'],
  },
  'the free draw of the daily offer': {
    async open({ world }) {
      // The first prize makes the next draw free.
      Object.assign(world.random, { weighted: (prizes: readonly unknown[]) => prizes[0] });
      await open('daySaleCharge');
      if (findOn('daySaleCharge', 'freeGetBtn')) return;
      await press('daySaleCharge', 'payGetBtn');
      await play(3000);
      pfbm.closeView(outsideName('daySaleCharge'));
      pace.skipTo(Date.now() + DAY_MS);
      await open('daySaleCharge');
    },
    taps: ['daySaleCharge', 'freeGetBtn'],
  },

  'the sign-in': { open: () => open('dailySignIn'), taps: ['dailySignIn', '签到'] },
  'the lucky sign': {
    open: () => open('loginLuckAward'),
    taps: ['loginLuckAward', '领取'],
    refusal: 'SkLobbyAwardResp|{"cmdid":2,"award":0}',
  },
  'the gold of the hour': {
    open: () => open('hourLoginAward'),
    taps: ['hourLoginAward', '领取'],
    refusal: 'respSkHourLoginAward|{"tag":2,"state":0}',
  },
  'the days of a feast': {
    async open({ player }) {
      Object.assign(player, { account: 'anna' });
      huiKuiActController.getAllActInfo();
      await play();
      await open('huiKuiAct');
    },
    taps: ['huiKuiAct', '一键领取'],
  },

  'a task of the day': {
    open({ player, world }) {
      world.notices.orderDelivered.tell({ player, goodsId: 1, yuan: 6, paidWith: 'money' });
      taskController.getTaskListInfo(0, () => openFeature('Task'));
    },
    taps: ['Task', '领取'],
  },
  'a task for the grand prize': {
    open: () => open('attractTask'),
    taps: ['attractTask', 'claim'],
    refusal: 'respSkReceiveTaskAwardeFromTaskId|{"flag":1}',
  },
  'a task of a newcomer': {
    open() {
      localStore.setItem(`NewPlayerAward_First_Award_${UserData.numid}`, '1');
      return open('NewPlayerAward');
    },
    taps: ['NewPlayerAward', 'claim'],
  },
  'the subsidy of a newcomer': {
    async open() {
      lobbyAwardController.onReqXinRenBuzhuInfo();
      await play();
      await open('xinRenBuZhu');
    },
    taps: ['xinRenBuZhu', '领取'],
    refusal: 'respXinRenBuZhuAward|{"code":1}',
    isOnce: true,
  },
  'the gift for a homecomer': {
    async open({ player, world }) {
      world.options.popups = true;
      Object.assign(player, { account: 'back1' });
      await open('natureBackGift', '轻触拆开信封');
      await play(3000);
    },
    taps: ['natureBackGift', '领取'],
    refusal: 'respSkNatureBack_getAward|{"flag":7}',
  },

  'a welfare code': {
    async open() {
      await openShop('code');
      ui('Store_AwardCode_Bg').getComponentInChildren(EditBox)!.text = 'HUANYING';
    },
    taps: ['Store_AwardCode_Bg', '确定'],
  },
  'the free gift of the shop': {
    open: () => open('Store_TeHui_Bg'),
    taps: ['Store_TeHui_Bg', '免费领取'],
    refusal: 'respShopAwardInfo|{"awardCnt":1,"totalCnt":1}',
  },
  'the gold of the week card': {
    open({ player }) {
      grant(player, [timed(WEEK_CARD, 7)]);
      return openCards();
    },
    taps: ['monthCardLayer', '领取'],
  },
  'the rewards of the battle pass': {
    open({ player }) {
      gain(player, 1800);
      return open('rivEvivEdavLayer');
    },
    taps: ['rivEvivEdavLayer', '一键领取'],
  },

  'what came with a mail': {
    open({ player }) {
      giveFirstMails(player);
      return open('Mail');
    },
    taps: ['Mail', '领取附件'],
    refusal: 'MAIL_GETMAILAWARD|{"flag":1,"id":7,"errMsg":"请稍后再试"}',
  },
  'a new portrait': {
    open: () =>
      openFeature('aiHeadReview').callFun('setData', { url: '', reviewcost: 0, errorCallBack() {} }),
    taps: ['aiHeadReview', '提交审核'],
  },
  'a new password': {
    async open() {
      await open('changePwd', '修改密码');
      for (const box of ui('changePwd').getComponentsInChildren(EditBox)) box.text = 'mine123';
    },
    taps: ['changePwd', '立即修改'],
  },
  'the end of the account': {
    async open() {
      await open('ZhuXiao');
      await press('ZhuXiao', 'ZW_GouXuan');
    },
    taps: ['ZhuXiao', 'ZW_ZhuXiao'],
  },
  'the account back': {
    async open() {
      await open('ZhuXiao');
      zhuXiaoController.HandleMsg('apply', { code: 0 });
    },
    taps: ['ZhuXiao', '账号注销申请撤销'],
  },
};

/** The prize exchange has a link of its own. */
const selling = Object.entries(sellers).filter(([, { price }]) => price && !price.coupons);

export const askers: Record<string, Asker> = { ...giving, ...Object.fromEntries(selling) };
