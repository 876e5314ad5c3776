import { expect, it } from 'vitest';
import { MAKEUSERID } from '#framework/util/values';
import { UserData } from '#session/userData';
import { recordedHead } from './recordedHead';

it.each([
  ['his own portrait', 7, 5002, 'me.png'],
  ['a head that he wore before', 7, 3, ''],
  ["another player's portrait", 8, 5002, ''],
])('knows the address of %s or has none', (_, numid, headid, headUrl) => {
  Object.assign(UserData, { areaid: 10, numid: 7, aiHeadUrl: 'me.png' });
  expect(recordedHead(MAKEUSERID(10, numid), headid)).toEqual({ headid, headUrl });
});
