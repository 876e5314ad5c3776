import * as read from '#framework/format/read';
import type { readNewPlayerAward } from '#lobby/base/requests/subsidies';
import type { readClaim, readWelfare } from '#lobby/features/activities/newPlayers/welfare';
import type { Feature } from '../../../gateway/Feature';
import { gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import type { SignedFields } from '../../../gateway/web/signedQuery';
import { kindOf, registeredAt } from '../../common/kinds';
import { isActivated } from './activation';
import { countClaimable, dayOf, endOf, timeLeft } from './programme';
import { claimDay, signPage } from './signIn';
import { subsidy } from './subsidy';
import { claimFortune, claimTask, countTasks, taskPage } from './tasks';
import { cardPage, claimCard, hasPaidCard } from './weekCards';

const MEETING_GOLD = 8888;

const meetingOf = stateOf('meetingGift', (player: Player) => ({ isTaken: kindOf(player) === 'newbroke' }));

function claimMeetingGift(player: Player) {
  if (meetingOf(player).isTaken) return refused('见面礼已领取');
  meetingOf(player).isTaken = true;
  grant(player, [gold(MEETING_GOLD)]);
  return accepted<typeof readClaim>({ award: { type: 'gold', count: MEETING_GOLD } });
}

function awardWaits(player: Player): boolean {
  if (cardPage(player).redDot) return true;
  if (!timeLeft(player)) return false;
  const { taskRedDot, exchangeList } = taskPage(player);
  return signPage(player).redDot + countClaimable(exchangeList) > 0 || taskRedDot.some(Boolean);
}

const firstAwardInfo = (player: Player) => ({
  isGet: Number(meetingOf(player).isTaken || !timeLeft(player)),
  sTime: registeredAt(player),
  eTime: endOf(player) - 1,
  countdown: timeLeft(player),
  redDot: Number(awardWaits(player)),
  // The lobby opens this popup also where the room tree doesn't list it.
  noPopup: !player.world.options.popups,
});

const actInfo = (player: Player) => ({
  countdown: timeLeft(player),
  sort: dayOf(player),
  isBuyCard: Number(isActivated(player)),
  pageTask: timeLeft(player) ? taskPage(player) : [],
  pageSign: timeLeft(player) ? signPage(player) : [],
  pageCard: cardPage(player),
});

const pageWhile =
  (isOpen: (player: Player) => unknown) => (answer: (player: Player, fields: SignedFields) => object) =>
    forSession((player, fields) => (isOpen(player) ? answer(player, fields) : refused('活动已结束')));

const inFirstWeek = pageWhile(timeLeft);
const whileCardsPay = pageWhile(player => timeLeft(player) || hasPaidCard(player));

/** What a new player gets in his first week. */
export const newPlayers: Feature = {
  start: countTasks,
  scripts: { 7851: subsidy },
  pages: {
    'GET /api/700': whileCardsPay(player => accepted<typeof readNewPlayerAward>(firstAwardInfo(player))),
    'GET /api/701': whileCardsPay(player => accepted<typeof readWelfare>(actInfo(player))),
    'POST /api/702': inFirstWeek(claimMeetingGift),
    'POST /api/703': inFirstWeek((player, { sort, id }) => claimTask(player, Number(sort), Number(id))),
    'POST /api/704': inFirstWeek((player, { id }) => claimFortune(player, Number(id))),
    'POST /api/705': inFirstWeek((player, { sort, ids }) => claimDay(player, Number(sort), read.text(ids))),
    'POST /api/706': whileCardsPay((player, { type }) => claimCard(player, Number(type))),
  },
};
