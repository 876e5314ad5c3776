import { expect, it } from 'vitest';
import { LimitedPacks } from '#lobby/features/shop/vip/limitedPacks';
import { UpToLvConfig } from '#lobby/features/shop/vip/upToLvConfig';
import { goodsWithId, termsOf } from '../../../gateway/goods/sell';
import { serversWith } from '../../activities/servers.fixture';

it('adds to the pack of a level the gold that the upgrade to it promises', () => {
  const { player } = serversWith('anna');
  const promises = UpToLvConfig.props.flatMap(({ upLv, benefits }) =>
    benefits
      .flatMap(({ text }) => /^比例(\d+)%专属限购礼包$/.exec(text)?.[1] ?? [])
      .map(percent => [upLv, Number(percent)]),
  );
  expect(promises).not.toEqual([]);
  for (const [level, percent] of promises)
    expect(termsOf(goodsWithId(LimitedPacks.goodsIds[level - 1])!, player).ext).toMatchObject({
      zengsong: percent,
    });
});
