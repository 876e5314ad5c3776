/*
 * Lists the head frames, from the default one to those of VIPs, matches, auditions and seasons.
 * One maker sets the common fields, and two narrower ones add what match prizes and audition ranks
 * share. A frame given a file name gets a `spine` path, under which its animation is registered
 * elsewhere, so changing the file name changes that key as well.
 */
import { DressType, type Prop } from './prop';

/**
 * Without arguments it gives the first line alone, with no line break after it.
 */
const worn = (...lines: string[]): string => ['使用可佩戴/卸下', ...lines].join('\n');

/**
 * An empty `file` spreads as nothing, so the entry has no `spine` key at all. Frame 10 is such a
 * case and shows its `pic`.
 */
const frame = (
  ...[id, name, index, file, desc, more]: [number, string, number, string, string, Partial<Prop>?]
): Prop => ({
  id,
  name,
  type: DressType.headFrame,
  index,
  right: 'activity',
  local: 0,
  price: 0,
  productType: 'prop',
  pic: '',
  desc,
  ...(file && { spine: `res/animation/headFrame/${file}` }),
  ...more,
});

/** Won in the grand prize match; it adds so many per cent to the gold that a game brings. */
const matchFrame = (id: number, name: string, index: number, file: string, bonus: number): Prop => {
  // The percentage in the text and `winBonus` come from the same number: a bonus of 5 reads 5% and
  // is stored as 5. Frame 120188 is written out by hand, so there both have to be changed
  // together.
  const powers = `1、获胜额外奖励${bonus}%金币\n2、登录时播报全服公告\n3、头像框有特效`;
  // The right given here replaces the 'activity' that `frame` sets.
  return frame(id, name, index, file, `${powers}\n仅限大奖赛获取`, {
    right: 'normal',
    winBonus: bonus,
    isAnnounced: true,
  });
};

/** For the first places of the audition's year and month. */
const rankFrame = (id: number, name: string, index: number, file: string): Prop =>
  frame(id, name, index, file, worn('仅限海选赛获取'), {
    pic: `res/texture/public/HeadKuang/txk_${id}`,
    jump: 'auditionRankLayer',
    aniName: 'animation',
  });

export const headFrames = [
  frame(10, '默认头像框', 6, '', worn(), {
    right: 'normal',
    local: 1,
    attr: 'defaulrHead',
    pic: 'res/texture/public/Head/txk',
  }),
  frame(120182, '会员头像框', 7, 'Vip_biaoqingbao', worn(), { attr: 'vip', jump: 'Vip', right: 'normal' }),
  matchFrame(120184, '大奖赛王者', 8, 'Txk_djswz', 5),
  matchFrame(120186, '大奖赛宗师', 9, 'Txk_djszs', 3),
  matchFrame(120185, '大奖赛大师', 10, 'Txk_djsds', 2),
  frame(120188, '小财神', 11, 'Txk_xcs', worn('获胜额外奖励5%金币', '仅限活动获取'), { winBonus: 5 }),
  frame(120189, '天官赐福', 12, 'Txk_tgcf', worn('仅限活动获取')),
  frame(120187, '牛气冲天', 13, 'Txk_nqct', worn('仅限活动获取')),
  frame(120190, '花飞草长', 14, 'Txk_hfcj', worn('仅限活动获取')),
  frame(120191, '银翼时代', 15, 'Txk_yysd', worn('仅限活动获取')),
  frame(120312, '活跃之星', 16, 'Txk_hyzx', worn('仅限活动获取')),
  rankFrame(120319, '年度王者', 16, 'Txk_nianguan4'),
  rankFrame(120320, '年度冠绝', 17, 'Txk_nianguan3'),
  rankFrame(120321, '年度大师', 18, 'Txk_nianguan2'),
  rankFrame(120322, '年度钻石', 19, 'Txk_nianguan1'),
  rankFrame(120323, '月度王者', 20, 'Txk_yueguan4'),
  rankFrame(120324, '月度冠绝', 21, 'Txk_yueguan3'),
  rankFrame(120325, '月度大师', 22, 'Txk_yueguan2'),
  rankFrame(120326, '月度钻石', 23, 'Txk_yueguan1'),
  frame(120337, '九溪涧天', 24, 'Txk_jiuxi', worn('通过清凉礼包获得'), {
    jump: 'StoreLayer',
    aniName: 'animation',
  }),
  frame(120352, '平湖秋月', 29, 'Txk_phqyj', worn('仅限购买diz第一期获取'), { jump: 'RivEvivEdav1' }),
  frame(120368, '游龙惊梦', 31, 'Txk_yljm', worn('仅限购买畅玩礼包获取')),
  frame(120370, '花港观鱼', 32, 'Txk_hggy', worn('仅限购买diz第二期获取')),
  frame(120385, '好运星', 33, 'Txk_hyx', '通过限时活动获取'),
  frame(120391, '断桥残雪', 34, 'Txk_dqcx', worn('仅限购买diz第三期获取'), { jump: 'RivEvivEdav3' }),
  frame(120393, '卯兔迎春', 35, 'Txk_tunian', '通过限时活动获取', { jump: 'TreasureView' }),
];
