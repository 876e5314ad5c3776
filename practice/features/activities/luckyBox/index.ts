import {
  BOX_PRICES,
  BoxProp,
  BoxState,
  type readBox,
  type readPage,
} from '#lobby/features/activities/luckyBox/box';
import type { Feature } from '../../../gateway/Feature';
import { counted, GOLD_PER_YUAN, gold, type Item, sell, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { daysFor, isWithinDays } from '../../common/offerTimes';

export const BOX_DAYS = 7;
const BOX_SECONDS = 180;
const FIRST_GOODS = 2801;
const { frame, doubleCard, noLossCard } = BoxProp;

/** As the rules tell: a band's extra gold begins at `least` percent and ends below the next. */
const bands = [
  { percent: 45, least: 300, extras: [counted(doubleCard, 3)] },
  { percent: 35, least: 400, extras: [counted(doubleCard, 5), counted(noLossCard, 3)] },
  { percent: 15, least: 500, extras: [timed(frame, 7), counted(doubleCard, 8)] },
  { percent: 5, least: 600, extras: [timed(frame, 30), counted(doubleCard, 10), counted(noLossCard, 10)] },
].map((band, i) => ({ ...band, id: FIRST_GOODS + i, yuan: BOX_PRICES[i] }));
type Band = (typeof bands)[number];

/** The box that he has opened last. */
const boxOf = stateOf('luckyBox', (_: Player) => ({ id: 0, scale: 0, until: 0, isBought: false }));

const secondsLeft = (player: Player): number => Math.max(0, boxOf(player).until - player.world.clock.now());
const worth = ({ yuan }: Band, player: Player): number => (yuan * (100 + boxOf(player).scale)) / 100;
const goldIn = (band: Band, player: Player): number => Math.round(worth(band, player) * GOLD_PER_YUAN);

function whyShut(player: Player): string | undefined {
  if (boxOf(player).isBought) return '您已购买过幸运宝盒';
  return isWithinDays(player, BOX_DAYS) ? undefined : '活动已结束';
}

export const boxIsOpen = (player: Player): boolean => !whyShut(player);

for (const band of bands)
  sell({
    id: band.id,
    name: '幸运宝盒',
    yuan: band.yuan,
    items: player => [gold(goldIn(band, player)), ...band.extras],
    refusal: player =>
      whyShut(player) ??
      (boxOf(player).id === band.id && secondsLeft(player) ? undefined : '您已超时，请再开一次~'),
    bought(player) {
      boxOf(player).isBought = true;
    },
  });

const awardOf = ({ propid, value }: Item) => [propid === frame ? 'dprop' : 'prop', 0, value, propid];

function openBox(player: Player) {
  const { id, scale } = boxOf(player);
  const band = bands.find(one => one.id === id);
  if (!band) return undefined;
  const value = Math.round(worth(band, player));
  return {
    pid: id,
    price: band.yuan,
    old_price: value,
    gold: goldIn(band, player),
    discount: Math.round((100 * band.yuan) / value) / 10,
    scale,
    countdown: secondsLeft(player),
    ext: { value, flag: Number(band === bands.at(-1)), awards: band.extras.map(awardOf) },
  };
}

function draw(player: Player) {
  const { random, clock } = player.world;
  const { id, least } = random.weighted(bands, ({ percent }) => percent);
  const scale = least + 10 * random.int(10);
  Object.assign(boxOf(player), { id, scale, until: clock.now() + BOX_SECONDS });
  return openBox(player);
}

function page(player: Player) {
  const box = openBox(player);
  return { ...daysFor(player, BOX_DAYS), state: box ? BoxState.open : BoxState.shut, box };
}

const whileOpen = (answer: (player: Player) => object) =>
  forSession(player => {
    const refusal = whyShut(player);
    return refusal ? refused(refusal) : answer(player);
  });

/** A box that is opened for free, and can be bought once. */
export const luckyBox: Feature = {
  pages: {
    'GET /202303/skluckybox/show': whileOpen(() => accepted()),
    'GET /202303/skluckybox/info': whileOpen(player => accepted<typeof readPage>(page(player))),
    'POST /202303/skluckybox/lottery': whileOpen(player => accepted<typeof readBox>(draw(player))),
  },
};
