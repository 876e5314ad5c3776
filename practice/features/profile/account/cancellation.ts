import type { readStatus } from '#lobby/features/profile/account/zhuXiaoController';
import { type Cancel, DAY } from '../../../gateway/clock';
import type { Player } from '../../../gateway/Player';
import type { Scripts } from '../../../gateway/scripts';
import { passingStateOf, stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { accepted, forPlayer, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';

const FREEZE = 15 * DAY;

/** `endsAt` is 0 without an application. */
const applicationOf = stateOf('cancellation', (_: Player) => ({ endsAt: 0 }));
const timerOf = passingStateOf((_: Player): { cancel?: Cancel } => ({}));

const statusOf = (player: Player): number => (applicationOf(player).endsAt ? 1 : 0);

function awaitEnd(player: Player): void {
  const { clock, players } = player.world;
  const left = applicationOf(player).endsAt - clock.now();
  timerOf(player).cancel = clock.after(Math.max(0, left), () => players.remove(player));
}

/** The freeze goes on while the servers are down. */
export function resumeCancellations({ players }: World): void {
  for (const player of players.all.filter(statusOf)) awaitEnd(player);
}

export const cancellationScripts: Scripts = {
  7766: ({ player }) => `respLogoutStatus|status=${statusOf(player)}`,
};

export const cancellationPages: Pages = {
  'GET /cancelaccount/getstatus': forPlayer(player =>
    accepted<typeof readStatus>({ status: statusOf(player) }),
  ),

  'POST /cancelaccount/apply': forPlayer(player => {
    if (!statusOf(player)) {
      applicationOf(player).endsAt = player.world.clock.now() + FREEZE;
      awaitEnd(player);
    }
    return accepted();
  }),

  'POST /cancelaccount/withdrawapply': forPlayer(player => {
    if (!statusOf(player)) return refused('该账号没有注销申请');
    applicationOf(player).endsAt = 0;
    timerOf(player).cancel?.();
    return accepted();
  }),
};
