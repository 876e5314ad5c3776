import { activities } from './activities';
import { audition } from './audition';
import { lobbyRecord } from './lobbyRecord';
import { logout } from './logout';
import { relief } from './relief';
import { roomOffers } from './roomOffers';
import type { Scripts } from './Script';
import { shops } from './shops';
import { vip } from './vip';

/** Who answers which script request. Every feature has a file of its own here. */
export const scripts: Scripts = {
  ...activities,
  ...audition,
  ...lobbyRecord,
  ...logout,
  ...relief,
  ...roomOffers,
  ...shops,
  ...vip,
};
