import { Format } from '#framework/format/format';
import * as read from '#framework/format/read';
import { type Box, type BoxPage, BoxProp } from './box';

export const RULES = [
  ' 1、幸运宝盒限时开启，上线时间见活动界面；活动期间，每个账号可无限次抽取，但仅限购买1次。',
  [
    '2、幸运宝盒每次打开宝盒奖励内容不固定，其中最大奖奖励比例最高，且可获得所有额外奖励；除金币以外的其他奖励请前往背包查收；具体奖励概率如下：',
    '赠送比例 300%-400% 抽取概率 45%',
    '赠送比例 400%-500% 抽取概率 35%',
    '赠送比例 500%-600% 抽取概率 15%',
    '赠送比例 600%-700% 抽取概率 5%',
  ].join('\n'),
  '3、每次开宝盒后有3分钟领取奖励的时间，超时后需要重新开宝盒才能继续领取奖励;',
  '4、本产品在法律允许范围内拥有对本活动的解释权利。',
];

export const periodText = ({ stime, etime }: BoxPage): string =>
  `宝盒上线时间:${[stime, etime].map(time => Format.date(time * 1000, 'MM.DD')).join('-')}`;

export const lastChanceText = ({ discount }: Box): string =>
  `<color=#1C7664>您抽到了本期宝盒最大</color><color=#FF7200>${discount}</color>` +
  '<color=#1C7664>折和最多额外掉落奖励，真的要放弃?</color>';

const shown: number[] = Object.values(BoxProp);

/** What a box holds beside its gold. */
export function extrasOf({ ext }: Box): { prop: number; amount: string }[] {
  return ext.awards
    .map(([kind, , count, prop]) => ({
      prop: read.number(prop),
      amount: kind === 'dprop' ? `${read.number(count)}天` : `x${read.number(count)}`,
    }))
    .filter(({ prop }) => shown.includes(prop));
}
