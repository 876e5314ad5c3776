import { activities } from './activities';
import { audition } from './audition';
import { lobbyRecord } from './lobbyRecord';
import { logout } from './logout';
import { mail } from './mail';
import { newPlayers } from './newPlayers';
import { relief } from './relief';
import { roomOffers } from './roomOffers';
import type { Scripts } from './Script';
import { service } from './service';
import { shops } from './shops';
import { vip } from './vip';

/** Who answers which script request. Every feature has a file of its own here. */
export const scripts: Scripts = {
  ...activities,
  ...audition,
  ...lobbyRecord,
  ...logout,
  ...mail,
  ...newPlayers,
  ...relief,
  ...roomOffers,
  ...service,
  ...shops,
  ...vip,
};
