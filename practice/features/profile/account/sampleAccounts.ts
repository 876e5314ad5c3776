import type { LoggingIn } from '../../../gateway/notices';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { passwordChangeOf } from './password';

const sampleOf = stateOf('sampleAccount', (_: Player) => ({ hasBegun: false }));

/** Two accounts reach screens that nobody else does: the real-name form, and the change of an issued password. */
export function playSampleAccounts({ player, password, ext }: LoggingIn): void {
  if (player.account === 'noname' && !sampleOf(player).hasBegun) {
    sampleOf(player).hasBegun = true;
    player.isRegistered = false;
  }
  // Only its hash is kept here, so the issued password is the one that he has just given.
  if (player.account === 'oldhand' && password && !passwordChangeOf(player).isDone)
    Object.assign(ext, { qx: 1, pwd: password });
}
