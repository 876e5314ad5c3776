/*
 * Checks that the pictures which the lobby's tables and the picture recipes ask for exist in the
 * bundles. The wanted addresses, written as bundle:path, are gathered from the tables while the
 * tests are being declared. They are then looked up in one map of the picture files of four
 * bundles. A failing test shows the addresses it did not find.
 */
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { smallBgPath } from '#framework/bundles/loadImages';
import { UrlUtil } from '#framework/format/urlUtil';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { HeadConfig } from '#lobby/base/identity/headConfig';
import type { Prop } from '#lobby/base/props/catalogue/prop';
import { GetProp } from '#lobby/base/props/getProp';
import { PropConfig } from '#lobby/base/props/propConfig';
import { type BundleFile, listBundle } from '../build/bundleFiles';

const pictures = (bundle: string): BundleFile[] =>
  listBundle(join(import.meta.dirname, bundle)).filter(f => f.kind === 'picture');

const bundles = ['resources', 'hall', 'hall_DVSK', 'commonSkin'];
/**
 * The bundle is part of the key, so the same path in two bundles makes two entries. An address in
 * a bundle that isn't listed above counts as not drawn.
 */
const drawn = new Map<string, BundleFile>(
  bundles.flatMap(b => pictures(b).map(f => [`${b}:${f.path}`, f] as const)),
);

/**
 * Leaves out null, undefined and empty paths, so a prop without, say, a title picture does not
 * count as a fault.
 */
const hall = (paths: (string | null | undefined)[]): string[] =>
  paths.filter(path => path).map(path => `hall:${path}`);

const props: Prop[] = [
  PropConfig.lobbyNormalProp,
  PropConfig.lobbyFashionBgProp,
  PropConfig.gameFashionBgProp,
  PropConfig.gameTipsProp,
  PropConfig.roleProp,
  PropConfig.couponProp,
  PropConfig.couponPropByWeb,
].flatMap(table => Object.values(table));
/** Those of which there is a small copy. */
const backgrounds = [
  ...props.flatMap(({ pic = '', picIcon = '' }) => [pic, picIcon]),
  'res/texture/publicDyna/LobbyBg/bg_01',
].filter(path => smallBgPath(path) !== path);
/**
 * An entry without a value becomes an empty array, which flatMap drops.
 */
const games = Object.values(GameInfoList).flatMap(game => game ?? []);
/**
 * Levels 0 to 10, both included.
 */
const vipLevels = Array.from({ length: 11 }, (_, level) => level);
const heaps = [1, 2, 3, 4, 5, 6];
/**
 * Asks for the path in the same way for all kinds; those without heaps leave the heap at 0.
 */
const money = (kind: string, heap = 0): string => GetProp.getInstance().getPropPath(kind, 0, heap).pathPic;

// Each row holds a title for the test's name and the addresses it wants. The backgrounds appear
// with their full and their small path, as both files have to be there.
it.each([
  ['props', hall(props.flatMap(p => [p.pic, p.picIcon, p.picTitle, p.picLeft, p.picRight, p.picUp]))],
  ['backgrounds', hall([...backgrounds, ...backgrounds.map(smallBgPath)])],
  ['heads', hall(Object.values(HeadConfig.headList).map(({ res }) => res))],
  ['vouchers', hall([money('telFee'), money('ticket'), money('coupon')])],
  ['money', hall(heaps.flatMap(heap => [money('gold', heap), money('zuanshi', heap)]))],
  [
    'VIP levels',
    hall(vipLevels.flatMap(level => [UrlUtil.getVipInfoUrl(level), UrlUtil.getVipMinIconUrl(level)])),
  ],
  [
    'games',
    games.flatMap(({ gameid }) => [
      ...hall([
        `res/texture/gameIcon/img_game_btn_${gameid}`,
        `res/texture/gameIcon/img_more_game_btn_${gameid}`,
      ]),
      `hall_DVSK:res/texture/gameIcon/btn_game_${gameid}`,
    ]),
  ],
  [
    'corner marks',
    games.flatMap(({ rightTopTips: mark }) =>
      mark ? ['hall', 'commonSkin'].map(b => `${b}:res/texture/gameIcon/${mark}`) : [],
    ),
  ],
  [
    'rules',
    games.flatMap(({ ruleImgPath }) => (ruleImgPath ? `commonSkin:res/texture/rule/${ruleImgPath}` : [])),
  ],
])('has all pictures of the %s', (_, wanted) => {
  // An empty list would pass the next check without testing anything, for instance after a field
  // in the tables was renamed.
  expect(wanted.length).toBeGreaterThan(1);
  // Comparing the filtered list with an empty one, instead of counting, makes the failure name
  // each absent picture.
  expect(wanted.filter(address => !drawn.has(address))).toEqual([]);
});

it('has all art that recipes ask for', () => {
  // Pictures without a recipe and layers without art add nothing to the list.
  const wanted = [...drawn.values()].flatMap(({ picture }) =>
    (picture?.recipe?.layers ?? []).flatMap(layer => ('art' in layer ? layer.art : [])),
  );
  // Guards against a change in the shape of recipes that would leave next to nothing to check.
  expect(wanted.length).toBeGreaterThan(100);
  expect(wanted.filter(address => !drawn.has(address))).toEqual([]);
});
