/*
 * Checks how the player record takes in what the login reply, the page's address, the lobby's
 * props and the settings bring, and in which form it gives them back. Every test but the first
 * writes to a fresh record, so nothing carries over between them. Such a record isn't the shared
 * one: `endVisit`, which `setData` calls when another player comes, resets fields of the shared
 * record and leaves this one alone.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { TextEncoderGBK } from '#framework/text/gbk';
import { UserData } from './userData';

/**
 * Ascending bytes show how the encoder orders them: the first four come out reversed, the next two
 * pairs swapped, the last eight as they are.
 */
const sessionid = Uint8Array.from({ length: 16 }, (_, i) => i);
const ext = (account: object) => TextEncoderGBK(JSON.stringify(account));
const reply = { numid: 77, areaid: 10, sessionid, nickname: TextEncoderGBK('湖上'), sex: 1 };

/**
 * The module exports the record but not its class, so the constructor is taken from the record.
 */
const NewRecord = UserData.constructor as new () => typeof UserData;
let user: typeof UserData;

beforeEach(() => {
  user = new NewRecord();
});

it('is one record, also for code that brings the module along once more', async () => {
  // After the reset the import runs the module again, and its `??=` finds the record on
  // `globalThis`.
  vi.resetModules();
  expect((await import('./userData')).UserData).toBe(UserData);
}, 60_000);

it.each([
  ['阿明', '阿明'],
  [5, '5'],
  [TextEncoderGBK('阿明'), '阿明'],
  [Uint8Array.from(TextEncoderGBK('阿明')), '阿明'],
  [null, undefined],
  [undefined, undefined],
])('makes a text of %j', (given, text) => {
  Object.assign(user, { nickname: given, sr: given });
  expect([user.nickname, user.sr]).toEqual([text, text]);
});

describe('a login reply', () => {
  it('says who the player is', () => {
    user.setData(reply);
    user.setPlusData({ nickname: '湖上', userid: TextEncoderGBK('阿明'), sex: 2 });
    expect(user).toMatchObject({ numid: 77, numId: '77', areaid: 10, areaId: 10, userId: '阿明', headid: 0 });
    expect(user.ssid).toBe('03020100-0504-0706-0809-0A0B0C0D0E0F');
    expect(user.getSelfUserID()).toBe(10 * 2 ** 32 + 77);
  });

  it('may bring a session id that is none', () => {
    user.setData({ ...reply, sessionid: [1, 2] });
    expect(user).toMatchObject({ ssid: 'error', numid: 77 });
  });

  it.each([
    ['nobody', 0, 77, 'wx'],
    ['the same player', '77', 77, 'wx'],
    ['another player', 78, 77, ''],
  ])('after %s leaves the WeChat head as it should', (_, before, numid, head) => {
    // A stored '0' counts as nobody, so the head stays; '77' and 77 are equal as numbers; 78 is
    // another player, so the head is cleared.
    user.setData({ ...reply, numid: before });
    user.setWXPlusData({ nickName: 'a', avatarUrl: 'wx', gender: 2 });
    user.setData({ ...reply, numid });
    expect(user.wx_headurl).toBe(head);
  });

  it('tells of an upgraded account once', () => {
    const account = { areaid: 10, sk_numid: 5, userid: '新号', pwd: 'p', qx: 1 };
    user.setData({ ...reply, ext: ext(account) });
    expect(user).toMatchObject({ skNumberId: 5, skUserId: '新号', updateAccout: '新号', updatePwd: 'p' });
    user.setData({ ...reply, ext: ext({ ...account, sk_numid: 6, qx: 0 }) });
    expect(user).toMatchObject({ skNumberId: 6, updateAccout: undefined, updatePwd: undefined });
    // The empty text ends at the length check and the other two give no account, so the number
    // read before stays.
    for (const damaged of ['{"sk_numid":7', 'null', '']) {
      user.setData({ ...reply, ext: TextEncoderGBK(damaged) });
      expect(user.skNumberId).toBe(6);
    }
  });
});

it('takes the player from the address of the desktop shell', () => {
  pcFrame.PLATFORM = Platform.CEF;
  user.setUrlData({ userid: '%D6%D0', numid: '77', areaid: '10', rip: '10.0.0.1' });
  // Removed before the expectation, so that a failure there can't leave it to later tests.
  Reflect.deleteProperty(pcFrame, 'PLATFORM');
  expect(user).toMatchObject({ userid: '中', userId: '%D6%D0', numId: '77', areaId: '10', rip: '10.0.0.1' });
});

it('replaces all props by those of the reply', () => {
  user.setLobbyPropData({ prop_info: [{ props_id: 1, props_count: 9 }], yb: 1, charm: 1 });
  // Prop 3 is in both lists: the times are written after the counts and replace the whole entry.
  user.setLobbyPropData({
    prop_info: [
      { props_id: 2, props_count: 3 },
      { props_id: 3, props_count: 1 },
    ],
    time_props_info: [{ time_props_id: 3, time: 1700 }],
    dress_info: [{ dress_type: 4, dress_propid: 3 }],
    yb: 5,
    charm: 6,
  });
  expect([1, 2, 3].map(id => user.getPropInfo(id))).toEqual([undefined, { count: 3 }, { timeend: 1700 }]);
  expect(user).toMatchObject({ dressPropInfo: { 4: { props_id: 3 } }, yb: 5, charm: 6 });
});

it('knows two voices and two languages', () => {
  // 2 is no valid choice: the voice falls back to 0, the language to 1.
  const heard = [0, 1, 2].map(value => {
    user.setAudioSex(value);
    user.setAudioLanguage(value);
    return [user.audioSex, user.audioLanguage];
  });
  expect(heard).toEqual([
    [0, 0],
    [1, 1],
    [0, 1],
  ]);
});
