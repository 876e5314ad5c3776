import { AdCommand, type readAdGroups, SHOP_ADS } from '#lobby/features/shop/specials/ads';
import { dailyStateOf } from '../../../gateway/calendar';
import { counted, diamonds, type Goods, gold, sell, timed } from '../../../gateway/goods';
import { productOf } from '../../../gateway/goods/productLists';
import type { Player } from '../../../gateway/Player';
import { ROSE, TEA } from '../../../gateway/props';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';
import { readSignedQuery } from '../../../gateway/web/signedQuery';

const BROOK_FRAME = 120337;

/** How often, by goods id. */
const boughtToday = dailyStateOf('specialOffers', (_: Player): Record<number, number> => ({}));

/** The client has these pictures itself. */
const picture = (name: string): string => `res/texture/specials/${name}`;

/** Puts goods on sale so many times a day, and answers their ad. */
function offer(art: string, daybuylimit: number, terms: Pick<Goods, 'id' | 'name' | 'yuan' | 'items'>) {
  const countOf = (player: Player) => boughtToday(player)[terms.id] ?? 0;
  const goods: Goods = {
    ...terms,
    refusal: player => (countOf(player) >= daybuylimit ? '已经购买过此礼包~' : undefined),
    boughtToday(player) {
      boughtToday(player)[terms.id] = countOf(player) + 1;
    },
  };
  sell(goods);
  return (player: Player) => {
    const goodsinfo = productOf(goods, player);
    const ad = { imgurl: picture(art), name: goodsinfo.name, cmdtype: AdCommand.contents };
    return { ...ad, daybuylimit, daybuycount: countOf(player), goodsinfo };
  };
}

const offers = {
  Theme: offer('theme', 1, {
    id: 3101,
    name: '清凉礼包',
    yuan: 30,
    items: [gold(500_000), timed(BROOK_FRAME, 30), counted(ROSE, 20)],
  }),
  Deal1: offer('deal-gold', 1, {
    id: 3102,
    name: '金币小礼包',
    yuan: 3,
    items: [gold(45_000), counted(TEA, 3)],
  }),
  Deal2: offer('deal-diamonds', 2, {
    id: 3103,
    name: '钻石小礼包',
    yuan: 6,
    items: [diamonds(66), counted(ROSE, 2)],
  }),
};

const banners = ['zhouyueka', 'shouchong', 'meiritehui'].map(jump => ({
  imgurl: picture(`banner-${jump}`),
  cmdtype: AdCommand.jump,
  cmddata: JSON.stringify({ jump }),
}));

export const adPages: Pages = {
  'GET /ads/get'(query, { players }) {
    const fields = readSignedQuery(query, 'param');
    if (fields?.adclass !== SHOP_ADS) return undefined;
    const player = players.numbered(Number(fields.numid));
    if (!player) return refused('用户不存在');
    const offered = Object.entries(offers).map(([position, ad]) => ({ position, ads: [ad(player)] }));
    return accepted<typeof readAdGroups>([{ position: 'Banner', ads: banners }, ...offered]);
  },
};
