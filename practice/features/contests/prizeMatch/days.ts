import { MatchState } from '#lobby/features/contests/prizeMatch/replies';
import { dayStart } from '../../../gateway/calendar';
import { MINUTE } from '../../../gateway/clock';
import { pushIm } from '../../../gateway/im';
import { passingStateOf } from '../../../gateway/stateOf';
import { Timers } from '../../../gateway/Timers';
import type { World } from '../../../gateway/World';
import { beginMatch, closeMatch, matchOf, stateIn } from './match';
import { recordMessage } from './reports';

const alarmOf = passingStateOf((world: World) => new Timers(world));

/** A client asks for the record only now and then, so it is told when the window changes. */
function sendRecords({ players }: World): void {
  for (const player of players.present) player.send(recordMessage(player));
}

/** Sees to it that those who are there hear of the next beginning. It looks each minute: machines sleep. */
export function awaitNextMatch(world: World): void {
  const { clock, options, players } = world;
  const { begin } = matchOf(world);
  const next = stateIn(world) === MatchState.early ? begin : dayStart(begin, 1);
  const alarm = alarmOf(world);
  alarm.cancel();
  alarm.after(Math.min(next - clock.exactly(), MINUTE), () => {
    if (clock.now() >= next) {
      sendRecords(world);
      if (options.popups) for (const player of players.present) pushIm(player, 'type=14;data=skdajiangsai');
    }
    if (players.present.length) awaitNextMatch(world);
  });
}

export function endMatchDay(world: World): void {
  matchOf(world);
  closeMatch(world);
  sendRecords(world);
}

/** Ends the match that runs, and holds another. */
export function beginMatchIn(world: World, seconds: number): void {
  beginMatch(world, world.clock.now() + seconds);
  sendRecords(world);
  awaitNextMatch(world);
}
