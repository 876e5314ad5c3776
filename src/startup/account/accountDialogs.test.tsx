/*
 * Runs the login dialog and the upgrade dialog together on a headless engine. The login manager
 * and the account service are replaced by spies that note what was sent and keep the callback, so
 * a test decides when and how an answer comes. Before each test the login view is shown and then
 * the account dialog, filled with the last login. A test has to start a login before it calls
 * `answer`, and send the form before it calls `reply`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Component, component, credentials, inspector } from '#engine';
import { enterScene, pass, screenFiles, testBundle, useHeadlessEngine } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import { Net } from '#framework/http/net';
import { TextEncoderGBK } from '#framework/text/gbk';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { type LoginCallback, LoginData, LoginManager, type RefusedReply } from '#session/login/index';
import accountLayer from './AccountLayerScreen';
import type { AccountLayer } from './accountLayer';
import resetAccountLayer from './ResetAccountLayerScreen';
import type { ResetAccountLayer } from './resetAccountLayer';
import { BoundTo, openUpgrade } from './upgrade';
import { upgradeRecord } from './upgradeRecord';

let notices: string[];
let logins: { account?: string | null; psw?: string | null }[];
/**
 * The callback of the latest login. It may be called more than once, as when the end of the link
 * follows a refusal.
 */
let answer: LoginCallback;
/** What has reached the login view. */
let passedOn: unknown[][];
/** The bodies that the account service has got, and how it answers. */
let orders: string[];
/**
 * Answers the latest order.
 */
let reply: (result: unknown) => void;

@component('MessageBoxLayer')
class MessageBox extends Component {
  setContent(text: string): void {
    notices.push(text);
  }
}

@component('WaitingLayer')
class Waiting extends Component {
  onResetText(): void {}
  setExpiry(): void {}
}

/**
 * Notes each message with its name first, so an entry reads 'loginCallback', success, flag,
 * message, reply.
 */
@activeUIEmit
@component('LoadingUI')
class LoginView extends Component {
  override onListens(...message: unknown[]): void {
    passedOn.push(message);
  }
}

const screens = {
  messageBox1: <node component={MessageBox} />,
  waitingLayer: <node component={Waiting} />,
  loadingUI: <node component={LoginView} />,
  accountLayer,
  resetAccountLayer,
};

const view = <T,>(name: string) => pfbm.asyncSp<T>(name) as T;
const dialog = () => view<AccountLayer>('accountLayer');
const upgrade = () => view<ResetAccountLayer>('resetAccountLayer');
const typed = () => [dialog().editUserAccout.text, dialog().editUserPwd.text];

/** The gateway refuses the running login. */
async function refuse(flag: number, ext: object | string): Promise<void> {
  // A string goes out as it is, which lets a test send a damaged text or none at all.
  const text = typeof ext === 'string' ? ext : JSON.stringify(ext);
  const sessionid = Uint8Array.from({ length: 16 }, (_, i) => i);
  answer(false, flag, '', { flag, ext: TextEncoderGBK(text), sessionid } as unknown as RefusedReply);
  // The dialog has handled the refusal by now, but what it opens takes a while to appear.
  await pass(50);
}

useHeadlessEngine();
beforeEach(async () => {
  enterScene('loading');
  testBundle('loadingUI', screenFiles(screens));
  pfbm.findPrefabName();
  [notices, logins, passedOn, orders] = [[], [], [], []];
  vi.spyOn(analyticsController, 'evt').mockImplementation(() => {});
  vi.spyOn(LoginManager.getInstance(), 'login').mockImplementation((_type, data, callback) => {
    logins.push(data ?? {});
    answer = callback!;
  });
  vi.spyOn(Net.ajax, 'postByAllUrl').mockImplementation((_url, body, callback) => {
    orders.push(String(body));
    reply = result => callback!(null, result, {});
  });
  // Has to come before the dialog is shown, whose `onLoad` fills the fields from it.
  LoginData.setLastLoginInfo(0, '老王', 'old123');
  pfbm.async().ui('loadingUI').show();
  pfbm.async().ui('accountLayer').show();
  await pass(50);
});
afterEach(() => void vi.restoreAllMocks());

it('logs in with the last account, or with another one without its blanks', async () => {
  dialog().onBtnSure();
  // Blanks inside the account go as well, so this becomes 'lisi'; the password keeps its own.
  dialog().updateUserIdUI(' li \t si ', ' p ');
  dialog().onBtnSure();
  expect(logins).toEqual([
    { account: '老王', psw: 'old123' },
    { account: 'lisi', psw: ' p ' },
  ]);
  answer(true);
  // -1 is the end of the link. It is passed on here because no refusal about an upgrade came
  // before it.
  answer(false, -1, '连接失败');
  expect(passedOn).toEqual([
    ['loginCallback', true, undefined, undefined, undefined],
    ['loginCallback', false, -1, '连接失败', undefined],
  ]);
});

it('gives no new account the password of the last one', () => {
  // Typing clears the password that was filled in, as it equals that of the last login. 'mine12'
  // differs from it and outlives the next change of the account.
  dialog().editUserAccout.type('小王');
  dialog().editUserPwd.type('mine12');
  dialog().editUserAccout.type('小王2');
  expect(typed()).toEqual(['小王2', 'mine12']);
  dialog().editUserPwd.text = 'old123';
  dialog().editUserAccout.type('小王');
  expect(typed()).toEqual(['小王', '']);
});

it('asks for an account and a password first', async () => {
  // The account is checked first, and blanks alone count as empty. The second call leaves out the
  // password, which empties that field.
  dialog().updateUserIdUI('  ', 'x');
  dialog().onBtnSure();
  await pass(50);
  dialog().updateUserIdUI('lisi');
  dialog().onBtnSure();
  await pass(50);
  expect([notices, logins]).toEqual([['账号不能为空', '密码不能为空'], []]);
});

it('upgrades an old account, and comes back with the new one and the password that was sent', async () => {
  dialog().onBtnSure();
  await refuse(41, { sk_numid: 77 });
  const { editUserAccout, editUserPwd, editUserAgainPwd } = upgrade();
  expect([editUserAccout.text, inspector.texts()]).toEqual(['老王', expect.arrayContaining(['立即升级'])]);
  upgrade().onBtnShowResetBg();
  editUserAccout.text = '湖 边风';
  editUserPwd.text = 'xkq132';
  // Differs in case only, which is enough for a notice, and nothing is sent.
  editUserAgainPwd.text = 'XKQ132';
  upgrade().onBtnUpdateAccount();
  await pass(50);
  expect([notices, orders]).toEqual([['您两次输入的密码不一致，请重新输入'], []]);

  editUserAgainPwd.text = 'xkq132';
  const sign = vi.spyOn(Util.URL, 'signUrl');
  upgrade().onBtnUpdateAccount();
  // The pattern fixes the order of the keys, too. The blank in the account is gone before it is
  // percent-encoded: nine bytes of UTF-8 for three characters.
  expect(JSON.stringify(sign.mock.calls[0][0])).toMatch(
    /^\{"skssid":"\{03020100-0504-0706-0809-0A0B0C0D0E0F\}","sknumid":77,"username":"%E6%B9%96%E8%BE%B9%E9%A3%8E","password":"xkq132","gameid":42108,"hardware":.*,"channelid":\d+\}$/,
  );
  expect(orders).toEqual([expect.stringMatching(/^appid=1&param=.+&signature=/)]);
  // The answer belongs to the password that was sent, so a later change of the field must not
  // reach the login dialog.
  editUserPwd.text = 'changed meanwhile';
  reply({ code: 0, data: { uid: '湖边风' } });
  expect(inspector.texts().join()).toContain('升级后的账号为：湖边风');
  expect(inspector.texts().join()).not.toContain('xkq132');
  upgrade().onBtnLogin();
  expect(typed()).toEqual(['湖边风', 'xkq132']);

  // The next upgrade begins at the beginning.
  await refuse(41, {});
  expect([upgrade().bgTips.active, upgrade().bgSuccessTips.active]).toEqual([true, false]);
});

it.each([
  [{ code: 5, message: '账号已存在', msg: 'no' }, '账号已存在'],
  [{ code: 5, msg: 'no' }, 'no'],
  [{ code: 1003, describe: '请求超时' }, ''],
  [undefined, '账号升级失败，请稍后再试！'],
])('stays with the form when the service answers %j', async (result, text) => {
  // Opened without a refused login, since the answer is handed to `onWebCallBack` directly.
  // `message` goes before `msg`; an answer with neither gives an empty notice, and no answer at
  // all gives the fixed text.
  openUpgrade('{}', '{session}');
  await pass(50);
  upgrade().onBtnShowResetBg();
  upgrade().onWebCallBack(result as never, 'xkq132');
  await pass(50);
  expect([notices, upgrade().bgAgainPwd.active]).toEqual([[text], true]);
});

it('leads to the account that took the place of an upgraded one', async () => {
  dialog().onBtnSure();
  // Usertype 0 is an account with a password: its name is filled in and the old password is
  // emptied.
  await refuse(42, { userid: '新王', usertype: 0 });
  expect([notices, typed(), passedOn]).toEqual([
    ['您的账号已升级完成，请使用最新账号新王登录'],
    ['新王', ''],
    [],
  ]);
  // It would keep the player from logging in with that.
  expect(pfbm.isShow('waitingLayer')).toBe(false);
  // The callback of the same login serves again. A usertype above 0 has no password to type here,
  // so the upgrade dialog opens and this one closes.
  await refuse(42, { usertype: 32 });
  expect([inspector.texts().includes('前往微信登录'), dialog().node.active]).toEqual([true, false]);
});

it('keeps the end of the refused link from covering the upgrade, but not that of the next login', async () => {
  dialog().onBtnSure();
  await refuse(41, {});
  // Dropped, as the dialog has just told of an upgrade. The next `onBtnSure` clears that mark, and
  // the same answer gets through.
  answer(false, -1, '连接失败');
  expect(passedOn).toEqual([]);
  dialog().onBtnSure();
  answer(false, -1, '连接失败');
  expect(passedOn).toEqual([['loginCallback', false, -1, '连接失败', undefined]]);
});

it('leaves an unreadable answer, and one without a record, to the login view', async () => {
  dialog().onBtnSure();
  await refuse(42, 'no record');
  // Flag 41 opens the upgrade whatever the text says, so only the length check on the empty `ext`
  // sends this one on.
  await refuse(41, '');
  expect(passedOn.map(([, , flag]) => flag)).toEqual([42, 41]);
});

it.each([
  [BoundTo.account, {}, '前往账号登录'],
  [BoundTo.thirdLogin, {}, '去登录'],
  [BoundTo.thirdLogin, { usertype: 1025 }, '前往appstore登录'],
  [BoundTo.thirdLogin, { usertype: 6 }, '去登录'],
])('tells an account bound to %i with %j to "%s"', async (bound, ext, button) => {
  openUpgrade(JSON.stringify(ext), bound);
  await pass(50);
  // The button's text comes last in the panel. Usertype 1025 gets a text of its own, while 6 and a
  // missing one keep that of the layout.
  expect(inspector.texts().at(-1)).toBe(button);
});

it('keeps one upgrade record a player, protected and exactly as written', () => {
  upgradeRecord.write(7, { pwd: 'x', addTime: 1 });
  expect(credentials.getItem('OLDPACKETUPDATE7')).toBe('{"pwd":"x","addTime":1}');
  expect(upgradeRecord.read('7')).toEqual({ pwd: 'x', addTime: 1 });
  credentials.setItem('OLDPACKETUPDATE7', 'no record');
  // For a damaged record `read` gives null and `text` what is stored; for a player without a
  // record `text` is empty. The numbers 7 and '7' lead to the same key.
  expect([upgradeRecord.read(7), upgradeRecord.text(7), upgradeRecord.text(8)]).toEqual([
    null,
    'no record',
    '',
  ]);
});
