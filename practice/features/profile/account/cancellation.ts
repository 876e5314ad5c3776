import type { readStatus } from '#lobby/features/profile/account/zhuXiaoController';
import { Appointments } from '../../../gateway/Appointments';
import { DAY } from '../../../gateway/clock';
import type { Player } from '../../../gateway/Player';
import type { Scripts } from '../../../gateway/scripts';
import { accepted, forPlayer, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';

const FREEZE = 15 * DAY;

/** The ends of the accounts whose players have applied for it. */
export const cancellations = new Appointments('cancellations', player => player.world.players.remove(player));

const statusOf = (player: Player): number => Number(cancellations.has(player));

export const cancellationScripts: Scripts = {
  7766: ({ player }) => `respLogoutStatus|status=${statusOf(player)}`,
};

export const cancellationPages: Pages = {
  'GET /cancelaccount/getstatus': forPlayer(player =>
    accepted<typeof readStatus>({ status: statusOf(player) }),
  ),

  'POST /cancelaccount/apply': forPlayer(player => {
    if (!statusOf(player)) cancellations.make(player, FREEZE);
    return accepted();
  }),

  'POST /cancelaccount/withdrawapply': forPlayer(player => {
    if (!statusOf(player)) return refused('该账号没有注销申请');
    cancellations.cancel(player);
    return accepted();
  }),
};
