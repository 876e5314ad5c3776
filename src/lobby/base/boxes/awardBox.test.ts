import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { RichText } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { pass, useHeadlessEngine } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { HallData } from '../data/hallData';
import awardBox from './AwardBoxScreen';
import type { AwardBox } from './awardBox';
import { awardFace } from './awardFaces';
import type { Awards } from './awards';
import { openLobby, tap, ui } from './screens.fixture';
import { showAwards } from './showAwards';

const captionOf = (key: string, value: unknown): string | null => {
  const face = awardFace(key, value);
  return face && face.name + (face.amount ?? '');
};

describe('what a reward is called', () => {
  beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));
  afterEach(() => vi.restoreAllMocks());

  it.each([
    ['gold', 12000, '金币x1.2万'],
    ['gold', 12345, '金币x12345'],
    ['diamond', 60, '钻石x60'],
    ['telFee', 10, '话费券x10'],
    ['coupon', 3, '优惠券x3'],
    ['coupon2544', { couponid: 2544, value: 2 }, '6元优惠券x2'],
    ['coupon', { couponid: 2544 }, '6元优惠券x1'],
    ['120194', 30, '千岛湖 30天'],
    ['120194', 1095, '千岛湖 永久'],
    ['120194', '30天', '千岛湖 30天'],
    ['120339', 2, '牛郎织女x2'],
    ['120202', 7, '桌布x7天'],
    ['120202', 1095, '大气蓝调 永久'],
    ['120202', '永久', '桌布 永久'],
    ['120403', 7, '气泡x7天'],
    ['120420', 3, '白娘子x 3天'],
    ['120265', 5, '茶水x5'],
    ['120265', '', '茶水'],
    ['120315', '30天', '周卡x30天'],
    ['120315', 7, '周卡x7天'],
    ['130042', 150, '福利券x150'],
    ['130042', '福利券1.5万张', '福利券x1.5万张'],
    ['130042', '10元话费', '话费10元'],
    ['130042', '购物卡50元', '购物卡50元'],
    ['luck', { pathPic: 'a/b', nameLabel: '福气x3' }, '福气x3'],
    ['99999999', 1, null],
  ])('%s, %j: %s', (key, value, caption) => expect(captionOf(key, value)).toBe(caption));
});

describe('the reward popup', () => {
  useHeadlessEngine();
  beforeEach(() => {
    muteConsole();
    openLobby({ awardBox });
    HallData.setExchangeShowVisivle(false);
  });
  afterEach(() => {
    pfbm.releaseAll();
    vi.restoreAllMocks();
  });

  const box = () => pfbm.asyncSp<AwardBox>('awardBox') as AwardBox;
  const open = async (awards: object) => {
    pfbm
      .async()
      .ui('awardBox')
      .show()
      .callFun('onUpdateData', awards as Awards)
      .autoTop();
    await pass(500);
  };
  /** Caption and place of each reward. */
  const row = () =>
    box()
      .items.children.filter(item => item.isValid && item.active)
      .map(item => {
        const text = item.getComponentInChildren(RichText)?.text ?? '';
        return [text.replace(/<.*?>/g, ''), item.x];
      });

  it.each<[string, object, [string, number][]]>([
    [
      'props first',
      { gold: 5000, 120265: 1 },
      [
        ['茶水x1', -75],
        ['金币x5000', 75],
      ],
    ],
    [
      'in the order that was asked for',
      {
        isOrder: true,
        0: { key: 'gold', value: 5000 },
        1: { key: 120265, value: 1 },
        2: { key: 130042, value: 9 },
      },
      [
        ['金币x5000', -75],
        ['茶水x1', 75],
      ],
    ],
    [
      'without what nobody knows',
      { gold: 1, zuanshi: 1, 99999999: 1, 120177: 1, 130042: 2 },
      [
        ['金币x1', -150],
        ['钻石x1', 0],
      ],
    ],
  ])('shows rewards %s', async (_, awards, expected) => {
    await open(awards);
    expect(row()).toEqual(expected);
  });

  it('does not open for nothing', async () => {
    await open({ 130042: 100, 120177: 1, forceNotClose: true });
    expect(pfbm.isShow('awardBox')).toBe(false);
    HallData.setExchangeShowVisivle(true);
    await open({ 130042: 100 });
    expect(row()).toEqual([['福利券x100', 0]]);
  });

  it('is left by a tap anywhere, or by the one button when it leads on', async () => {
    const told: string[] = [];
    const tell = (what: string) => () => void told.push(what);
    await open({ gold: 1 });
    UIEmit.emit('awardBox', 'onAddCallFunc', tell('closed'));
    await tap(ui('awardBox'));
    await open({ gold: 1, forceNotClose: true });
    UIEmit.emit('awardBox', 'onAddBtnforceBtn', tell('leads on'));
    UIEmit.emit('awardBox', 'onAddCallFunc', tell('closed again'));
    await tap(ui('awardBox'));
    expect(pfbm.isShow('awardBox')).toBe(true);
    await tap(box().ZW_Define_Btn);
    expect(pfbm.isShow('awardBox')).toBe(false);
    expect(told).toEqual(['closed', 'leads on', 'closed again']);
  });

  it('lets a screen that waits for its reward go on, though another reward has come in between', async () => {
    const goOn = vi.fn();
    showAwards({ gold: 1 }, goOn);
    await pass(50);
    showAwards({ gold: 2 });
    await pass(500);
    await tap(ui('awardBox'));
    expect(goOn).toHaveBeenCalledOnce();
  });
});
