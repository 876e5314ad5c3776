import type { Player } from '../../gateway/Player';
import { forSession, refused } from '../../gateway/web/forPlayer';
import type { Page } from '../../gateway/web/pages';

/** A page that only shows something of an activity or an offer, while that is open to the player. */
export const activityPage = (data: (player: Player) => unknown, isOpen = (_: Player) => true): Page =>
  forSession(player => (isOpen(player) ? { code: 0, data: data(player) } : refused('活动未开放')));
