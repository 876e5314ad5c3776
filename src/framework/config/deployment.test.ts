import { expect, it, vi } from 'vitest';
import { deployment } from './deployment';

vi.mock('#settings', () => ({ default: { orders: 'https://orders', weChat: { webAppId: 'web' } } }));

it('completes what a deployment leaves out', () => {
  const { giftCard, orders, realName, servers, weChat } = deployment;
  expect([orders, realName, servers.im[2], giftCard]).toEqual(['https://orders', '', undefined, '购物卡']);
  expect([weChat.webAppId, weChat.pictures, weChat.signServices]).toEqual(['web', '', ['', '']]);
});
