import { expect, it } from 'vitest';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import { DressType } from '#lobby/base/props/catalogue/prop';
import { StoreConfig } from '#lobby/base/purchase/storeConfig';
import { AD_PICTURES } from '#lobby/features/activities/notices/ads';
import type { World } from '../../../gateway/World';
import type { Content, HttpRequest } from '../../../serveHttp';
import { posterPages } from './posters';

const kinds: Record<string, number> = {
  壁纸: DressType.lobbyBackground,
  桌布: DressType.tableBackground,
  气泡: DressType.bubble,
  头像框: DressType.headFrame,
};

it('names as had for diamonds only what the shop sells for them', () => {
  const page = posterPages[`GET /${AD_PICTURES}diamonds.jpg`];
  const { body } = page(new URLSearchParams(), {} as World, {} as HttpRequest) as Content;
  const named = /([^>]+)，钻石随心换/.exec(String(body))![1].split('、');
  const { gameFashionBgList, lobbyFashionBgList, lobbyFashionTipsList } = StoreConfig;
  const sold = [...lobbyFashionBgList, ...gameFashionBgList, ...lobbyFashionTipsList]
    .map(({ propid }) => findProp(propid))
    .filter(prop => prop?.price);
  expect(named).toEqual(named.filter(name => sold.some(prop => prop?.type === kinds[name])));
});
