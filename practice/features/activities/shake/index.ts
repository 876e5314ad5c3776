import { findProp } from '#lobby/base/props/catalogue/findProp';
import {
  type readShakeAct,
  SHAKE_PRICES,
  SHAKE_SCRIPT,
  SHAKE_SHOP,
} from '#lobby/features/activities/shake/shakeAct';
import type { readDraw } from '#lobby/features/activities/shake/shakeActController';
import { dailyStateOf } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import { counted, GOLD_PER_YUAN, gold, type Item, sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { DOUBLE_CARD, ROSE } from '../../../gateway/props';
import { reply } from '../../../gateway/scripts';
import type { World } from '../../../gateway/World';
import { accepted, forSession } from '../../../gateway/web/forPlayer';

const FREE_A_DAY = 3;
const HANDS_A_SHAKE = 3;
const PRIZE_SECONDS = 300;
const FIRST_GOODS = 2811;
const NAME = '招财进宝';

const extras: Item[][] = [
  [],
  [counted(ROSE, 2)],
  [counted(ROSE, 5)],
  [counted(DOUBLE_CARD)],
  [counted(ROSE, 20)],
  [counted(DOUBLE_CARD, 3)],
];

const prizes = SHAKE_PRICES.map((price, i) => {
  const more = 50 + 20 * i;
  const money = (price * GOLD_PER_YUAN * (100 + more)) / 100;
  return { id: FIRST_GOODS + i, price, more, money, index: 1 + Math.floor(i / 2), extras: extras[i] };
});

const dayOf = dailyStateOf('shake', (_: Player) => ({
  shakes: 0,
  hands: 0,
  isBought: false,
  /** The goods of the last shake. */
  id: 0,
  prizeId: '',
  until: 0,
  isFirst: false,
}));

/** The goods that anybody has drawn today. */
const drawnIn = dailyStateOf('shakenPrizes', (_: World): number[] => []);

function secondsLeft(player: Player): number {
  const { isBought, until } = dayOf(player);
  return isBought ? 0 : Math.max(0, until - player.world.clock.now());
}

for (const { id, price, money, extras } of prizes)
  sell({
    id,
    shops: [SHAKE_SHOP],
    name: NAME,
    yuan: price,
    items: [gold(money), ...extras],
    refusal(player, { prizeId }) {
      const day = dayOf(player);
      if (day.isBought) return '一天只能招一次哦~请明日再来';
      return day.id === id && day.prizeId === prizeId && secondsLeft(player)
        ? undefined
        : '超时未购买，请再摇一次';
    },
    boughtToday(player) {
      dayOf(player).isBought = true;
    },
  });

/** The free shakes are used first. */
function chancesOf(player: Player) {
  const { shakes, hands, isBought } = dayOf(player);
  if (isBought) return { freeLeft: 0, taskLeft: 0 };
  const freeLeft = Math.max(0, FREE_A_DAY - shakes);
  return { freeLeft, taskLeft: FREE_A_DAY + Math.floor(hands / HANDS_A_SHAKE) - shakes - freeLeft };
}

const extraOf = ({ propid = 0, value: cnt }: Item) => ({ type: 'prop', name: findProp(propid)?.name, cnt });

function record(player: Player) {
  const { id: productId, prizeId, hands, isBought, isFirst } = dayOf(player);
  const prize = prizes.find(({ id }) => id === productId);
  return {
    ...chancesOf(player),
    isBuy: Number(isBought),
    taskNum: hands % HANDS_A_SHAKE,
    taskMax: HANDS_A_SHAKE,
    countdown: secondsLeft(player),
    productId,
    productName: NAME,
    prizeId,
    prize: prize && {
      index: prize.index,
      money: prize.money,
      more: prize.more,
      price: prize.price,
      isfirst: Number(isFirst),
      ext: prize.extras.map(extraOf),
    },
  };
}

function shake(player: Player) {
  const { world } = player;
  const day = dayOf(player);
  const { freeLeft, taskLeft } = chancesOf(player);
  if (!(freeLeft + taskLeft))
    return {
      code: 1,
      msg: day.isBought ? '一天只能招一次哦~请明日再来' : '今日招财机会已用完，对局可以获得更多机会',
    };
  const { id } = world.random.pick(prizes);
  const isFirst = !drawnIn(world).includes(id);
  if (isFirst) drawnIn(world).push(id);
  const until = world.clock.now() + PRIZE_SECONDS;
  Object.assign(day, { id, isFirst, until, shakes: day.shakes + 1, prizeId: `${until}-${day.shakes}` });
  return accepted<typeof readDraw>({ prize: record(player).prize });
}

/** The lucky cat, whose prize can be bought once a day. */
export const shaking: Feature = {
  start: ({ notices }) => notices.handEnded.on(({ player, ranAway }) => ranAway || dayOf(player).hands++),
  pages: {
    'GET /api/696': forSession(player => accepted<typeof readShakeAct>(record(player))),
    'POST /api/697': forSession(shake),
  },
  scripts: { [SHAKE_SCRIPT]: () => reply('respShakeAward') },
};
