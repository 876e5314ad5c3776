import type { Sent } from '#framework/format/read';
import type { readTicketActInfo } from '#games/shuangkou/model/table/room';
import type { readTicketActConfig } from '#lobby/base/data/hallData';
import { dailyStateOf } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import { counted, grant } from '../../../gateway/goods';
import type { HandEnded } from '../../../gateway/notices';
import type { Player } from '../../../gateway/Player';
import { WELFARE_COUPON } from '../../../gateway/props';
import { reply } from '../../../gateway/scripts';
import type { World } from '../../../gateway/World';
import { goalOf, ticketConfig } from './config';

const STATE = { none: 0, running: 1, done: 3 } as const;

/** By game and level. `award` has been granted, and not yet reported. */
const daysOf = dailyStateOf('tickets', (_: Player): Record<string, { count: number; award: number }> => ({}));

const dayOf = (player: Player, game: number, level: number) =>
  (daysOf(player)[`${game}/${level}`] ??= { count: 0, award: 0 });

function countHand({ player, game, level, ranAway }: HandEnded): void {
  const goal = goalOf(game, level);
  if (!goal || ranAway) return;
  const day = dayOf(player, game, level);
  if (day.count >= goal.max || ++day.count < goal.max) return;
  grant(player, [counted(WELFARE_COUPON, goal.awd)]);
  day.award = goal.awd;
}

/** A table asks twice at every entry, and must show an award once. */
function progressOf(player: Player, game: number, level: number): Sent<typeof readTicketActInfo> {
  const goal = goalOf(game, level);
  if (!goal) return { state: STATE.none, count: 0, award: 0 };
  const day = dayOf(player, game, level);
  const progress = { state: day.count < goal.max ? STATE.running : STATE.done, ...day };
  day.award = 0;
  return progress;
}

const configIn = ({ options }: World) =>
  (options.ticketPopups ?? options.popups)
    ? ticketConfig
    : { ...ticketConfig, LobbyConfig: { ...ticketConfig.LobbyConfig, popMax: 0 } };

/** Welfare coupons for a day's hands in the higher card rooms. */
export const tickets: Feature = {
  start: world => world.notices.handEnded.on(countHand),
  scripts: {
    // The request counts the levels from 1.
    7783: ({ parameters, player, gameid, world }) =>
      parameters.getSelfGameInfo
        ? reply<typeof readTicketActInfo>(
            'TicketAct_respSelfGameInfo',
            progressOf(player, gameid, Number(parameters.level) - 1),
          )
        : reply<typeof readTicketActConfig>('TicketAct_respTicketActInfo', configIn(world)),
  },
};
