import type { Sent } from '#framework/format/read';
import type { readGift, readTaskAward, readTaskInfo } from '#lobby/features/activities/comeback/replies';
import {
  COMEBACK_ACTIVITY,
  COMEBACK_SCRIPT,
  Command,
  MOST_PACKS,
  PACK_SHOP,
  Stage,
  VALID,
} from '#lobby/features/activities/comeback/wire';
import type { readPush } from '#lobby/features/activities/entries/comeback';
import { DAY } from '../../../gateway/clock';
import type { Feature } from '../../../gateway/Feature';
import { awardMapOf, counted, GOLD_PER_YUAN, gold, grant, sell } from '../../../gateway/goods';
import { pushIm } from '../../../gateway/im';
import type { Player } from '../../../gateway/Player';
import { EGG, ROSE } from '../../../gateway/props';
import { reply, type Script } from '../../../gateway/scripts';
import { stateOf } from '../../../gateway/stateOf';
import { hasComeBack } from '../../common/kinds';
import { awardList } from '../tasks/awardList';
import { books, claim, claimableCount, taskList } from './tasks';

const DAYS_AWAY = 30;
const PROGRAMME = 7 * DAY;
const OVER = '回归活动已结束';
const RED_POINTS = 13;

const gift = [gold(20_000), counted(EGG, 5), counted(ROSE, 5)];
/** `duos` is the percentage by which it brings more than the shop. */
const pack = { id: 2821, yuan: 6, duos: 200 };

/** The programme begins when he takes the gift. */
const returnOf = stateOf('comeback', (_: Player) => ({ until: 0, packs: 0 }));

const isGiftDue = (player: Player): boolean => hasComeBack(player) && !returnOf(player).until;
const leftTime = (player: Player): number => Math.max(0, returnOf(player).until - player.world.clock.now());

sell({
  id: pack.id,
  shops: [PACK_SHOP],
  name: '回归献礼',
  yuan: pack.yuan,
  items: [gold(pack.yuan * GOLD_PER_YUAN * (1 + pack.duos / 100))],
  ext: { duos: pack.duos },
  refusal(player) {
    if (!leftTime(player)) return OVER;
    return returnOf(player).packs < MOST_PACKS ? undefined : '回归礼包已售罄';
  },
  bought(player) {
    returnOf(player).packs++;
  },
});

function info(player: Player): Sent<typeof readGift> {
  // The letter forces its popup, so it waits for a lobby that may have one.
  if (isGiftDue(player) && player.world.options.popups)
    return { flag: Stage.greeting, day: DAYS_AWAY, award: awardMapOf(gift) };
  return { flag: leftTime(player) ? Stage.tasks : Stage.none };
}

function takeGift(player: Player): Sent<typeof readGift> {
  if (!isGiftDue(player)) return { flag: 0 };
  returnOf(player).until = player.world.clock.now() + PROGRAMME;
  grant(player, gift);
  return { flag: VALID, award: awardMapOf(gift) };
}

const taskInfo = (player: Player) => ({
  flag: leftTime(player) ? VALID : 0,
  leftTime: leftTime(player),
  buycnt: returnOf(player).packs,
  gift: { id: pack.id },
  info: { redcnt: claimableCount(player) },
  task: taskList(player),
});

function claimTask(player: Player, id: number): Sent<typeof readTaskAward> {
  const paid = leftTime(player) ? claim(player, id) : OVER;
  return typeof paid === 'string' ? { code: 1, message: paid } : { code: 0, awards: awardList(paid.items) };
}

const script: Script = ({ parameters: { cmdid, taskid }, player }) => {
  if (cmdid === Command.takeGift)
    return reply<typeof readGift>('respSkNatureBack_getAward', takeGift(player));
  if (cmdid === Command.tasks)
    return reply<typeof readTaskInfo>('respSkNatureBack_getTaskInfo', taskInfo(player));
  if (cmdid === Command.claimTask)
    return reply<typeof readTaskAward>('respSkNatureBack_getTaskAward', claimTask(player, Number(taskid)));
  return reply<typeof readGift>('respSkNatureBack_getInfo', info(player));
};

function pushRedPoint(player: Player): void {
  const push: Sent<typeof readPush> = { activeid: COMEBACK_ACTIVITY, redcnt: claimableCount(player) };
  pushIm(player, `type=${RED_POINTS};data=${JSON.stringify(push)}`);
}

/** What players get who have been away for long. */
export const comeback: Feature = {
  scripts: { [COMEBACK_SCRIPT]: script },
  start(world) {
    for (const book of books) book.count(world, leftTime, pushRedPoint);
  },
};
