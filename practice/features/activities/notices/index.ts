import { GameIDList } from '#lobby/base/data/gameIDList';
import { AdPosition, LOBBY_ADS, type readAdGroups } from '#lobby/features/activities/notices/ads';
import type { Feature } from '../../../gateway/Feature';
import type { Player } from '../../../gateway/Player';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import type { Page } from '../../../gateway/web/pages';
import { readSignedQuery } from '../../../gateway/web/signedQuery';
import { giftTasksRun } from '../giftTasks';
import { boxIsOpen } from '../luckyBox';
import { type PosterName, posterPages } from './posters';

const LOBBY = 42108;

const pair = ([key, value]: [string, string | number]): string =>
  `${key}=${typeof value === 'string' ? `[[${value}]]` : value};`;

function ad(id: number, name: string, urlImage: PosterName, action: Record<string, string | number>) {
  const cmddata = Object.entries({ gameid: LOBBY, urlImage, ...action })
    .map(pair)
    .join('');
  return { id, name, version: '1', cmdtype: 1, cmddata, exdata: 'S:all:all', subgameid: 0 };
}

const topNotices = [ad(1, '招财进宝', 'welcome', { classfunc: 'shakeLayer', showtimes: 1 })];

const boxAd = ad(13, '幸运宝盒', 'box', { classfunc: 'luckyBoxLayer', islimit: 1 });
const activitiesFor = (player: Player) => [
  ad(11, '双扣争霸', 'cards', { gameid: GameIDList.VQSK, showtimes: 1 }),
  ad(12, '钻石商城', 'diamonds', { classfunc: 'StoreLayer', funcargs: 'zuanshi' }),
  ...(boxIsOpen(player) ? [boxAd] : []),
  { ...ad(14, '渠道专享', 'diamonds', { classfunc: 'StoreLayer' }), exdata: 'F:all:all' },
];

const { SKRVD, TPMJ } = GameIDList;
const gameNotices = (player: Player) => [
  // It opens the game's own guide in place of a picture.
  { ...ad(22, '翻倍牌玩法', 'cards', { guide: SKRVD }), subgameid: SKRVD },
  ...(giftTasksRun(player)
    ? [{ ...ad(21, '麻将任务', 'mahjong', { classfunc: 'attractTask' }), subgameid: TPMJ }]
    : []),
];

/** Nothing is advertised that is over for the player. The shop's ads have the same address. */
const ads: Page = (query, { options, players }) => {
  const fields = readSignedQuery(query, 'param');
  if (fields?.adclass !== LOBBY_ADS) return undefined;
  const player = players.numbered(Number(fields.numid));
  if (!player) return refused('用户不存在');
  return accepted<typeof readAdGroups>([
    { position: AdPosition.popInfo, ads: topNotices },
    { position: AdPosition.actInfo, ads: activitiesFor(player) },
    // No list of the room tree holds these back.
    { position: AdPosition.subGameInfo, ads: options.popups ? gameNotices(player) : [] },
  ]);
};

/** The lobby's announcements and activities, with their posters. */
export const notices: Feature = { pages: { 'GET /ads/get': ads, ...posterPages } };
