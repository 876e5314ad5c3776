import { activities } from './activities';
import { audition } from './audition';
import { guideTasks } from './guideTasks';
import { lobbyRecord } from './lobbyRecord';
import { logout } from './logout';
import { mail } from './mail';
import { marquee } from './marquee';
import { newPlayers } from './newPlayers';
import { relief } from './relief';
import { replays } from './replays';
import { roomOffers } from './roomOffers';
import type { Scripts } from './Script';
import { service } from './service';
import { shops } from './shops';
import { videos } from './videos';
import { vip } from './vip';

/** Who answers which script request. Every feature has a file of its own here. */
export const scripts: Scripts = {
  ...activities,
  ...audition,
  ...guideTasks,
  ...lobbyRecord,
  ...logout,
  ...mail,
  ...marquee,
  ...newPlayers,
  ...relief,
  ...replays,
  ...roomOffers,
  ...service,
  ...shops,
  ...videos,
  ...vip,
};
