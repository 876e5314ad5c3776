import { createHash } from 'node:crypto';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { deployment } from '#framework/config/deployment';
import { Net } from '#framework/http/net';
import { UserData } from '#session/login/index';
import { reqChangeUserNickName } from './nickname';

let asked: string;
let reply: (error: unknown, answer?: object) => void;
beforeEach(() => {
  deployment.userInfo = { address: 'https://users', key: '+the-shared-secret' };
  Object.assign(UserData, { ssid: 'AB-1', ip: undefined, nickname: 'old', wx_authorize: true });
  vi.spyOn(Net.ajax, 'get').mockImplementation((url, _params, callback) => {
    asked = url;
    reply = (error, answer) => callback!(error, answer, {});
  });
});
afterEach(() => void vi.restoreAllMocks());

it('signs the name, and takes it over when the service has', () => {
  reqChangeUserNickName('湖 风');
  const signed = 'clientIp=0.0.0.0nick=湖 风ssid={AB-1}+the-shared-secret';
  const signature = createHash('md5').update(signed).digest('hex');
  expect(asked).toBe(
    `https://users/uInfo/ChangeNick.ashx?ssid={AB-1}&clientIp=0.0.0.0&nick=%E6%B9%96%20%E9%A3%8E&signature=${signature}`,
  );
  reply('error');
  reply(null, { code: 3 });
  expect([UserData.nickname, UserData.wx_authorize]).toEqual(['old', true]);
  reply(null, { code: 0 });
  expect([UserData.nickname, UserData.wx_authorize]).toEqual(['湖 风', false]);
});
