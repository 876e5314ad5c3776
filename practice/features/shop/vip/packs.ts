import { LimitedPacks, packBit } from '#lobby/features/shop/vip/limitedPacks';
import { UpToLvConfig } from '#lobby/features/shop/vip/upToLvConfig';
import { GROWTH_PER_YUAN, VIP_GROWTH, vipLevel, vipOf } from '../../../gateway/charges';
import { counted, GOLD_PER_YUAN, gold, sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { countOf, give, propsOf, ROSE } from '../../../gateway/props';

const FIRST_UPGRADE_PACK = 1760;
/** How many per cent more gold than its price a limited pack brings. That of level 6 the upgrade pack names. */
const bonusAt = (level: number): number => (level < 6 ? 200 : 580);

for (const [level, { upLv }] of UpToLvConfig.props.entries()) {
  const goal = VIP_GROWTH[upLv - 1];
  const growthOf = (player: Player) =>
    vipLevel(player) === level ? vipOf(player).growth : (VIP_GROWTH[level - 1] ?? 0);
  const worth = (player: Player) => Math.ceil((goal - growthOf(player)) / GROWTH_PER_YUAN);
  sell({
    id: FIRST_UPGRADE_PACK + level,
    shops: [UpToLvConfig.shopId],
    name: `直升会员${upLv}礼包`,
    yuan: player => Math.ceil(worth(player) / 2),
    items: [],
    ext: player => ({ yuanjia: worth(player) }),
    refusal: player => (vipLevel(player) === level ? undefined : '该礼包不适用于您当前的会员等级'),
    bought(player) {
      vipOf(player).growth = goal;
    },
  });
}

for (const [i, id] of LimitedPacks.goodsIds.entries()) {
  const level = i + 1;
  const yuan = 6 * level;
  const bonus = bonusAt(level);
  const worth = Math.round((yuan * (100 + bonus)) / 100);
  sell({
    id,
    shops: [LimitedPacks.shopId],
    name: `会员${level}专属礼包`,
    yuan,
    items: [gold(worth * GOLD_PER_YUAN), counted(ROSE, 5 * level)],
    ext: { yuanjia: worth, zengsong: bonus },
    refusal(player) {
      if (vipLevel(player) < level) return '会员等级不足';
      if (countOf(propsOf(player), LimitedPacks.boughtProp) & packBit(level)) return '已经购买过此礼包~';
    },
    bought: player => give(propsOf(player), LimitedPacks.boughtProp, packBit(level)),
  });
}
