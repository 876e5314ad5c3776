import { expect, it } from 'vitest';
import { GameConfig } from '#framework/config/gameConfig';
import { GetProp } from './getProp';
import { PropConfig } from './propConfig';

it('finds props by number or text, coupons apart', () => {
  expect(PropConfig.getPropInfo(1000)).toMatchObject({ id: 1000, name: '经典绿意' });
  expect(PropConfig.getPropInfo('1000')).toBe(PropConfig.getPropInfo(1000));
  expect([2542, 120177].map(PropConfig.getPropInfo)).toEqual([undefined, undefined]);
  expect([2542, 184, 1000].map(id => PropConfig.getCouponInfo(id)?.name)).toEqual([
    '1元优惠券',
    '18元优惠券',
    undefined,
  ]);
});

it('has one row for every id, and knows what everybody has', () => {
  const { lobbyNormalProp, lobbyFashionBgProp, gameFashionBgProp, gameTipsProp, roleProp } = PropConfig;
  const tables = [lobbyNormalProp, lobbyFashionBgProp, gameFashionBgProp, gameTipsProp, roleProp];
  expect(tables.map(table => Object.keys(table).length)).toEqual([23, 51, 8, 2, 2]);
  expect(new Set(tables.flatMap(table => Object.keys(table))).size).toBe(86);
  expect(PropConfig.getAllFreePropInfo()).toEqual([
    0, 1, 2, 3, 4, 10, 20, 120194, 120195, 1000, 1001, 21, 30,
  ]);
});

it('gives one edition a wallpaper of its own', () => {
  const firstWallpaper = () => {
    PropConfig.init();
    return Object.values(PropConfig.lobbyFashionBgProp).find(({ type, isDef }) => type === 32 && isDef)?.id;
  };
  const edition = GameConfig.baotileixing;
  const found = [2, 3, 1].map(id => {
    GameConfig.baotileixing = id;
    return firstWallpaper();
  });
  GameConfig.baotileixing = edition;
  expect(found).toEqual([4, 4, 3]);
});

const PICTURES = 'res/texture/public/';

it.each([
  [['gold'], 'gold/gold_1', '金币'],
  [['gold', 79_999], 'gold/gold_1', '金币'],
  [['gold', 80_000], 'gold/gold_2', '金币'],
  [['gold', 3_280_000], 'gold/gold_6', '金币'],
  [['gold', 999_999, 3], 'gold/gold_3', '金币'],
  [['zuanshi', 29], 'zuanshi/zuanshi_1', '钻石'],
  [['zuanshi', 30], 'zuanshi/zuanshi_2', '钻石'],
  [['zuanshi', 327], 'zuanshi/zuanshi_5', '钻石'],
  [['zuanshi', 328], 'zuanshi/zuanshi_6', '钻石'],
  [['telFee'], 'Prop/img_prop_telfee', '话费券'],
  [['ticket'], 'Prop/img_prop_130042', '福利券'],
  [['coupon', 2546], 'Prop/coupon', '25元优惠券'],
  [['coupon', 7], 'Prop/coupon', '优惠券'],
  [['120350'], 'Prop/img_prop_120350', '翻倍卡'],
] as const)('shows %j', ([reference, amount, level], picture, name) => {
  const shown = GetProp.getInstance().getPropPath(reference, amount, level);
  expect(shown).toEqual({ pathPic: PICTURES + picture, pathSpine: '', nameLabel: name });
});

it('shows an animated head frame, and nothing for what it does not know', () => {
  const frame = {
    pathPic: '',
    pathSpine: 'res/animation/headFrame/Vip_biaoqingbao',
    nameLabel: '会员头像框',
  };
  const nothing = { pathPic: '', pathSpine: '', nameLabel: '' };
  const { getPropPath } = GetProp.prototype;
  const shown = [120182, 999, 'stone'].map(id => getPropPath.call(GetProp.getInstance(), id));
  expect(shown).toEqual([frame, nothing, nothing]);
});

it('writes only whole thousands short', () => {
  expect([999, 5000, 15_000, 15_001, 20_000].map(GetProp.getInstance().getBigNum)).toEqual([
    '999',
    '5000',
    '1.5万',
    '15001',
    '2万',
  ]);
});
