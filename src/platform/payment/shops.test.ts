import { afterAll, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { enterShops } from './purchase.fixture';
import { sanFangFuManager } from './sanFangFuManager';

muteConsole();
const { leave } = await enterShops();
afterAll(leave);

it('tells a list from a single product when both are asked for at once', async () => {
  const manager = sanFangFuManager.getInstance();
  const heard = vi.fn();
  manager.onHandleMsgNew((type, _, shop) => heard(type, shop), null, 'page');
  manager.reqProductList('1034');
  manager.reqProduct(1034, 1491);
  manager.reqProductList(9999);
  await vi.waitFor(() => expect(heard).toHaveBeenCalledTimes(3));
  expect(heard.mock.calls).toEqual([
    ['respNewProductList', 1034],
    ['respNewProduct', 1034],
    ['respNewProductList', 9999],
  ]);
  expect(manager.getProductInfo(1034).map(({ id }) => id)).toEqual([1490, 1491, 1492, 1493, 1494, 1495]);
  expect(manager.getProductInfoEx('1034')).toMatchObject({ id: 1491, parprice: 3000 });
  expect([manager.getProductInfo(9999), manager.getProductInfo(1), manager.getProductInfoEx(1)]).toEqual([
    [],
    [],
    null,
  ]);
});
