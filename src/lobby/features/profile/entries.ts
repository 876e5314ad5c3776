import { TK_ID } from '#framework/analytics/ids';
import { pfbm } from '#framework/ui/pfbm';
import { hideWaiting } from '#lobby/base/boxes/waits';
import type { Entry } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { enter, LOADING, type Way } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readFlagged } from '#lobby/base/requests/payload';
import { eachDay } from '#session/newDay';
import { hasGivenPassword } from './givenPassword';
import { mailController } from './mail/mailController';
import { normalMailType } from './mail/mails';

const SERVICE_SCRIPT = 7832;

/** From the player's head to his card. */
export const playerWay: Way = {
  screen: 'userInfo',
  event: [TK_ID.ZW_TK_EVENT_BTN_HALL_HEAD, '点击头像'],
  click: '11：点击个人中心（大厅头像）',
  moves: true,
};

export const passwordEntry = {
  name: 'changePwd',
  text: '改密码',
  icon: 'lock',
  opens: { screen: 'changePwd' },
  start: offerPassword,
  hears: tile => ({ updateChangePwd: (): void => offerPassword(tile) }),
} satisfies Entry;

function offerPassword(tile: EntryTile): void {
  const isNeeded = hasGivenPassword();
  tile.show(isNeeded);
  if (isNeeded) tile.offerOnce(() => lobbyPopUpController.addPopLayerOnce('changePwd', true));
}

const service = {
  screen: 'feedback',
  event: [TK_ID.ZW_TK_EVENT_BTN_FEEDBACK, '点击反馈'],
  wait: LOADING,
  moves: true,
} satisfies Way;

/** The collection edition has it among the entries at the bottom, which are counted. */
const serviceOfCollection = {
  ...service,
  click: '6：点击客服ICON',
  wait: '加载中...',
  isClear: true,
} satisfies Way;

export const askForServiceNews = (): void =>
  lobbyAwardController.onReqLobbyAward({ reqFeedbackRed: 1, source: 2 }, SERVICE_SCRIPT);

/** The customer service. Its dot tells of an answer. */
export const serviceEntry = {
  name: 'feedbackBtn',
  text: '客服',
  icon: 'service',
  isAlways: true,
  dot: 'feedbackRedNode',
  opens(tile): void {
    enter(tile.isCollection ? serviceOfCollection : service)
      .callFun('showRead', tile.hasDot)
      .cb(() => hideWaiting());
  },
  start(tile) {
    lobbyAwardController.follow(tile, {
      respSkFeedbackRed(reply) {
        const { flag, info } = readFlagged(reply);
        tile.showDot(flag === 0 && info === 1);
      },
    });
    askForServiceNews();
  },
} satisfies Entry;

/** Who is in his mailbox needs no notice of it. */
function announceMail(): void {
  if (!pfbm.isShow('Mail')) lobbyPopUpController.addPopLayerOnce('autoPopMail', true);
}

export const mailEntry = {
  name: 'mailBtn',
  text: '邮件',
  icon: 'mail',
  isAlways: true,
  dot: 'UI_Mail_RedPoint',
  counts: true,
  opens: {
    screen: 'Mail',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_MAIL, '点击邮箱'],
    click: '7:点击邮箱',
  },
  start(tile) {
    mailController.follow(tile, {
      [`redPoint${normalMailType}` as const](count: number) {
        tile.showCount(count);
        if (count > 0) tile.offerOnce(announceMail);
      },
    });
    // The contests' prizes come at midnight.
    eachDay(tile, () => {
      mailController.getXiTongMail();
      mailController.getRedPoint();
    });
  },
} satisfies Entry;

const settings = {
  screen: 'settingLayer',
  event: [TK_ID.ZW_TK_EVENT_BTN_SET, '点击设置'],
  click: '8:点击设置',
  isSilent: true,
  moves: true,
} satisfies Way;

export const settingsEntry = {
  name: 'settingBtn',
  text: '设置',
  icon: 'settings',
  isAlways: true,
  opens(): void {
    enter(settings).callFun('onCheckPanel', 'Toggle1');
  },
} satisfies Entry;
