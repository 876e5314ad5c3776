import { beforeEach, describe, expect, it } from 'vitest';
import { credentials } from '#engine';
import { pass } from '#engine/testing';
import { LoginType, UserType } from '#session/login/index';
import { upgradeRecord } from '../account/upgradeRecord';
import { around, loginView, openLogin, texts, useLoginScene } from './login.fixture';

useLoginScene();
beforeEach(() => openLogin());

describe('a login of the phone', () => {
  it('leads to a login here with its session', () => {
    loginView().thirdSdkCallBack(102, '{"uid":"u1","session":"s1"}');
    expect(around.logins).toEqual([
      [LoginType.vkr, { account: 'u1', psw: 's1' }, loginView().loginCallback, UserType.vkr],
    ]);
  });

  it.each([
    [105, 'code 200022', '移动网络不可用，请打开您的手机流量哦'],
    [105, '取消授权', '取消授权'],
    [102, 'uid=u1', '登录失败'],
  ])('that ends with %i "%s" tells "%s"', async (code, message, text) => {
    loginView().thirdSdkCallBack(code, message);
    await pass(100);
    expect([around.logins, texts()]).toEqual([[], expect.arrayContaining([text])]);
  });

  it("is nobody's business once the login scene has gone", async () => {
    const gone = loginView();
    await openLogin(300);
    expect([gone.thirdSdkCallBack(102, '{"uid":"u1","session":"s1"}'), around.logins]).toEqual([true, []]);
  });
});

describe('the clipboard', () => {
  const clipboard = (record: object | string) =>
    loginView().thirdSdkCallBackLoading(
      1001003,
      btoa(typeof record === 'string' ? record : JSON.stringify(record)),
    );
  beforeEach(() => {
    for (const numid of [7, 8]) credentials.removeItem(`OLDPACKETUPDATE${numid}`);
  });

  const account = { isOldPacketUpdate: true, newnumid: 7, newcustomer: 'wang', pwd: 'x1' };
  const session = { isOldPacketUpdateNew: true, numid: 8, ssidmd5: 'abc' };

  it.each([
    [account, 7, LoginType.account, { account: 'wang', psw: 'x1' }, UserType.userid],
    [session, 8, LoginType.sessionMD5, { account: '8', psw: 'abc' }, UserType.sessionMD5],
  ])('hands over the player of an older package once: %j', (record, numid, type, login, userType) => {
    clipboard(record);
    clipboard(record);
    expect(around.logins).toEqual([[type, login, loginView().loginCallback, userType]]);
    const kept = { ...record, isOldPacketUpdate: true, newnumid: numid, addTime: expect.any(Number) };
    expect(upgradeRecord.read(numid)).toEqual(kept);
  });

  it.each(['not a record', '7', { numid: 8, ssidmd5: 'abc' }])('may hold anything else: %j', record => {
    clipboard(record);
    loginView().thirdSdkCallBackLoading(1001003, '你好 !');
    expect(around.logins).toEqual([]);
  });
});
