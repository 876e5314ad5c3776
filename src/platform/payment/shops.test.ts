import { afterAll, expect, it, vi } from 'vitest';
import { enterShops } from './purchase.fixture';
import { sanFangFuManager } from './sanFangFuManager';

for (const output of ['log', 'warn', 'error'] as const)
  vi.spyOn(console, output).mockImplementation(() => {});
const { leave } = await enterShops();
afterAll(leave);

it('tells a list from a single product when both are asked for at once', async () => {
  const manager = sanFangFuManager.getInstance();
  const heard = vi.fn();
  manager.onHandleMsgNew((type, _, shop) => heard(type, shop), null, 'page');
  manager.reqProductList('1034');
  manager.reqProduct(1034, 3402);
  manager.reqProductList(9999);
  await vi.waitFor(() => expect(heard).toHaveBeenCalledTimes(3));
  expect(heard.mock.calls).toEqual([
    ['respNewProductList', 1034],
    ['respNewProduct', 1034],
    ['respNewProductList', 9999],
  ]);
  expect(manager.getProductInfo(1034).map(({ id }) => id)).toEqual([3401, 3402, 3403, 3404, 3405, 3406]);
  expect(manager.getProductInfoEx('1034')).toMatchObject({ id: 3402, parprice: 1200 });
  expect([manager.getProductInfo(9999), manager.getProductInfo(1), manager.getProductInfoEx(1)]).toEqual([
    [],
    [],
    null,
  ]);
});
