import { UrlUtil } from '#framework/format/urlUtil';
import type { Look } from '#lobby/base/boxes/showFace';
import { PropConfig } from '#lobby/base/props/index';
import { VipInfoConfig } from './vipInfoConfig';
import type { VipRecord } from './vipRecord';

export interface Privilege {
  /** Rich text. */
  caption: string;
  /** Stands below the caption where there is room. */
  hint: string;
  /** Told on a tap. */
  tip: string;
  look: Look;
  /** Customer service fulfils it. */
  isOnRequest?: boolean;
}

const VIP_FRAME = 120182;
const FULL = 100;
/** By prop id. */
const cardFaceIcons: Record<number, number> = { 120339: 10, 120340: 9, 120341: 8 };

const icon = (number: number): Look => ({ picture: UrlUtil.getVipPowerUrl(number) });
const marked = (value: number | string): string => `<color=#D5402F>${value}</color>`;

/** What a level brings. `luck` is the gold of the daily luck award, from level 0 on. */
export function privilegesOf(level: number, record: VipRecord, luck: number[] = []): Privilege[] {
  const at = (list: readonly number[], missing = 0) => list[level - 1] ?? missing;
  const [result, match, cardFace] = [at(record.result, FULL), at(record.match), at(VipInfoConfig.cardFace)];
  const rows: (Privilege | false)[] = [
    {
      caption: `钻石获得${marked(`${FULL + at(record.zuanshi)}%`)}`,
      hint: '充值钻石额外加成',
      tip: '钻石充值百分比加成，会员等级越高加成越高',
      look: icon(1),
    },
    {
      caption: `每日好运签${marked(luck[level] ?? 0)}`,
      hint: '每天登录领金币',
      tip: '每日登陆超量送，就是任性！',
      look: icon(2),
    },
    {
      caption: `会员${marked(level)}头像框`,
      hint: '随等级一同升级',
      tip: '闪闪发亮的专属头像框，吸引所有人的目光！',
      look: { spine: PropConfig.getPropInfo(VIP_FRAME)?.spine, aniName: `animation${level}` },
    },
    {
      caption: '解锁主题场景',
      hint: '会员场景与桌布',
      tip: '专属场景与桌布，就是要与众不同',
      look: icon(11),
    },
    {
      caption: `钻石抵扣券${marked(at(record.weekcoupon))}`,
      hint: '每周赠送，优惠十足',
      tip: '每周赠送充值钻石抵扣券，优惠十足！',
      look: icon(12),
    },
    result !== FULL && {
      caption: `结算获得${marked(`${result}%`)}`,
      hint: '赢金币时额外获得',
      tip: '游戏赢金币时，额外获得更多的金币！',
      look: icon(6),
    },
    at(VipInfoConfig.loginBroadcast) !== 0 && {
      caption: '登录广播',
      hint: '上线时通告全服',
      tip: '全服震撼广播，所有人！我上线啦！',
      look: icon(3),
    },
    at(VipInfoConfig.vipPower) !== 0 && {
      caption: '会员定制',
      hint: '想换什么，您说了算',
      tip: '拥有尊贵定制特权，想换什么，您说了算！',
      look: icon(7),
      isOnRequest: true,
    },
    cardFace !== 0 && {
      caption: '专属牌面',
      hint: PropConfig.getPropInfo(cardFace)?.name ?? '',
      tip: '专属牌面，你就是这桌上最酷的人！',
      look: icon(cardFaceIcons[cardFace]),
    },
    match !== 0 && {
      caption: `积分获得${marked(`${match}%`)}`,
      hint: '海选赛积分加成',
      tip: 'Mesrin双扣海选赛，赢得的积分有额外加成，我要上电视！',
      look: icon(4),
    },
  ];
  return rows.filter(row => !!row);
}
