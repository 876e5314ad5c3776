import { createHash } from 'node:crypto';
import { describe, expect, it } from 'vitest';
import settings from '#settings';
import { getPargamsFromUrl } from './pageAddress';
import { SESSION } from './session';
import { URL } from './urlGroup';

describe('a signed query', () => {
  const { urlSign } = settings.keys;

  it('can be read and checked by who has the key', () => {
    const payload = { name: '中é', ssid: '{A}' };
    const query = new URLSearchParams(URL.signUrl(payload, 0, 'param'));
    const [appid, param, signature] = ['appid', 'param', 'signature'].map(name => query.get(name));
    const signed = `appid=${appid}|param=${param}|${urlSign}`;
    expect([...query.keys(), appid]).toEqual(['appid', 'param', 'signature', '1']);
    expect(signature).toBe(createHash('md5').update(signed).digest('hex'));
    const units = [...Buffer.from(param!, 'base64')].map(
      (byte, i) => (byte - urlSign.charCodeAt(i % urlSign.length) + 512) % 256,
    );
    expect(JSON.parse(String.fromCharCode(...units))).toEqual(payload);
  });

  it('leaves a text without a key, and no text, as they are', () => {
    expect([URL.secretKeyEncode('', 'k'), URL.secretKeyEncode('a', '')]).toEqual(['', 'a']);
  });
});

it('writes a session id as GUID text', () => {
  const bytes = Array.from({ length: 17 }, (_, i) => i);
  expect(SESSION.sessionEncode(bytes)).toBe('03020100-0504-0706-0809-0A0B0C0D0E0F');
  expect(() => SESSION.sessionEncode(bytes.slice(0, 15))).toThrow();
});

describe('addresses', () => {
  it.each([
    ['http://a/?a=1&b=%41=x&c', { a: '1', b: '%41', c: undefined }],
    ['http://a/?a=1?b=2', { a: '1' }],
    ['http://a/?', {}],
    ['http://a/', {}],
    [undefined, {}],
  ])('%s has the parameters %j', (url, parameters) => {
    expect(getPargamsFromUrl(url)).toEqual(parameters);
  });

  it.each([
    ['?code=12&state=1', '12'],
    ['?state=1&code=12', '12'],
    ['?xcode=1&state=1', null],
  ])('%s holds the login code %s', (search, code) => {
    expect(URL.getWXCodeFromUrl(search)).toBe(code);
  });
});
