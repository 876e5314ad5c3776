import { describe, expect, it, vi } from 'vitest';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { DAY } from '#framework/format/times';
import { pfbm } from '#framework/ui/pfbm';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyPropController, PropConfig } from '#lobby/base/props/index';
import { protocolManager } from '#net/messages/ProtocolManager';
import { hasDress, propsOf } from '../../../../../practice/gateway/props';
import messageSimpleBox2 from '../../../base/boxes/MessageSimpleBox2Screen';
import { play, press, textIn, textsIn, ui, until, useLobby } from '../../../lobby.fixture';
import StoreSceneBgLayer from './StoreSceneBgLayerScreen';
import Store_ZhuanBan_Bg from './StoreZhuanBanBgScreen';
import { backgroundTerms, choicesFor, thumbnailTerms } from './terms';

const standing = (vipLevel: number, left?: number) => ({
  vipLevel,
  end: left && Math.floor(Date.now() / 1000) + left,
});
const prop = (id: number) => PropConfig.getPropInfo(id)!;

it.each([
  [
    120196,
    0,
    undefined,
    { price: '58（30天）', note: '会员4免费', isLocked: true },
    { canUse: false, buy: '58(30天)', vip: '开通会员' },
  ],
  [
    120196,
    2,
    undefined,
    { price: '58（30天）', note: '会员4免费', isLocked: true },
    { canUse: false, buy: '58(30天)', vip: '升级会员' },
  ],
  [120196, 5, undefined, { note: '限时免费' }, { canUse: true }],
  [120194, 0, undefined, { note: '限时免费' }, { canUse: true }],
  [120200, 0, 40.5 * DAY, { note: '剩40天' }, { canUse: true, buy: '88(30天)' }],
  [120402, 0, undefined, { note: '活动获得', isLocked: true }, { canUse: false, buy: '活动获得' }],
  [120402, 0, DAY, { note: '活动获得', isLocked: false }, { canUse: true }],
])('background %i at level %i with %s s left', (id, level, left, terms, choices) => {
  expect(backgroundTerms(prop(id), standing(level, left))).toEqual(terms);
  expect(choicesFor(prop(id), standing(level, left))).toEqual(choices);
});

it('writes the time left on a thumbnail', () => {
  const end = 2 * DAY + 3 * 3600 + 4 * 60;
  expect(thumbnailTerms(prop(120200), { vipLevel: 0, end }, 0)).toEqual({ note: '2天:03时:04分' });
});

describe('the dress page', () => {
  const lobby = useLobby({ Store_ZhuanBan_Bg, StoreSceneBgLayer, messageSimpleBox2 });
  const [PAGE, PREVIEW] = ['Store_ZhuanBan_Bg', 'StoreSceneBgLayer'] as const;
  const worn = (type: number) => propsOf(lobby.player).worn[type];

  async function open(wish: string): Promise<void> {
    pfbm.async().ui(PAGE).show().callFun('onBtnZhuanBan', undefined, wish);
    await play(1000);
  }

  it('sells a cloth, which can then be worn', async () => {
    const { diamonds } = lobby.player;
    // This edition has no wallpapers, and shows its cloths in their place.
    GameConfig.baotileixing = BaoTiLeiXingID.DVSK;
    await open('bizhi');
    await press(PAGE, '经典格纹');
    await press(PREVIEW, '30(30天)');
    expect([textIn('messageBox1'), diamonds - lobby.player.diamonds]).toEqual(['购买成功', 30]);
    await press('messageBox1', '确定');
    await press(PREVIEW, '使用');
    expect([worn(33), HallData.getGameBgId()]).toEqual([120204, 120204]);
    expect(textsIn(PREVIEW)).toContain('使用中');
  });

  it('previews the cloths after the wallpapers, which are more', async () => {
    for (const [kind, index] of [
      ['beijin', 2],
      ['zhuobu', 0],
    ] as const) {
      pfbm.async().ui(PREVIEW).show().callFun('initData', kind, index);
      await play(1000);
    }
    expect(textsIn(PREVIEW)).toContain('经典格纹');
  });

  it('lets a player put on his cloths in the desktop shell, but buy none', async () => {
    vi.spyOn(protocolManager, 'desktopShell', 'get').mockReturnValue(true);
    const buttonsOf = async (index: number) => {
      pfbm.async().ui(PREVIEW).show().callFun('initData', 'zhuobu', index);
      await play(1000);
      return ['使用', '开通会员', '30(30天)'].filter(text => textsIn(PREVIEW).includes(text));
    };
    expect([await buttonsOf(2), await buttonsOf(3)]).toEqual([['使用'], []]);
  });

  it.each([
    [120203, 120203],
    [120204, undefined],
  ])('lets level 3 wear %i without owning it: %s', async (id, expected) => {
    lobbyPropController.reqDress(id, id);
    await play();
    expect(worn(33)).toBe(expected);
  });

  it.each([
    ['富春山居', '活动获得', '仅通过顶级大礼活动限时获取'],
    ['休闲时光', '58(30天)', '钻石不足，快去补充一些'],
  ])('does not sell %s to a player with 50 diamonds', async (name, button, text) => {
    lobby.player.diamonds = 50;
    await lobby.sync();
    await open('zhuobu');
    await press(PAGE, name);
    await press(PREVIEW, button);
    expect([textIn('messageBox1'), lobby.player.diamonds]).toEqual([text, 50]);
  });

  it.each([
    [100, '是否支付60钻石兑换', '确认兑换', 40],
    [50, '钻石不足，是否支付6元充值60钻石', '确定', 50],
  ])('puts on the bubble that a player with %i diamonds buys', async (diamonds, question, yes, left) => {
    lobby.player.diamonds = diamonds;
    await lobby.sync();
    await open('tips');
    await press(PAGE, 'qipao_1');
    await press(PAGE, 'ZW_Tips_Btn_use');
    expect(textIn('messageBox2')).toContain(question);
    await press('messageBox2', yes);
    await until(() => worn(37));
    expect([hasDress(lobby.player, 120403), lobby.player.diamonds]).toEqual([true, left]);

    await press('awardBox', '开心收下');
    expect(ui(PAGE).find('qipao_1')!.find('item_selected')!.active).toBe(true);
    await press(PAGE, 'qipao_0');
    await press(PAGE, '使用');
    expect([worn(37), HallData.getTipsBgId(), textIn('messageSimpleBox2')]).toEqual([
      undefined,
      21,
      '使用成功!',
    ]);
  });
});
