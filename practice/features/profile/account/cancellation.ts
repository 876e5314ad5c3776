import type { readStatus } from '#lobby/features/profile/account/zhuXiaoController';
import { type Cancel, DAY } from '../../../gateway/clock';
import type { Player } from '../../../gateway/Player';
import type { Scripts } from '../../../gateway/scripts';
import { passingStateOf, stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { accepted, forPlayer, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';
import { numericEntries } from '../../../numericEntries';

const FREEZE = 15 * DAY;

/** When the accounts end whose players have applied for it, by number. */
export const endsIn = stateOf('cancellations', (_: World): Record<number, number> => ({}));
const timerOf = passingStateOf((_: Player): { cancel?: Cancel } => ({}));

const statusOf = ({ numid, world }: Player): number => Number(numid in endsIn(world));

function awaitEnd(player: Player): void {
  const { numid, world } = player;
  const left = endsIn(world)[numid] - world.clock.now();
  timerOf(player).cancel = world.clock.after(Math.max(0, left), () => {
    delete endsIn(world)[numid];
    world.players.remove(player);
  });
}

/** The freeze goes on while the servers are down. */
export function resumeCancellations(world: World): void {
  for (const [numid] of numericEntries(endsIn(world))) awaitEnd(world.players.numbered(numid)!);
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
      endsIn(player.world)[player.numid] = player.world.clock.now() + FREEZE;
      awaitEnd(player);
    }
    return accepted();
  }),

  'POST /cancelaccount/withdrawapply': forPlayer(player => {
    if (!statusOf(player)) return refused('该账号没有注销申请');
    delete endsIn(player.world)[player.numid];
    timerOf(player).cancel?.();
    return accepted();
  }),
};
