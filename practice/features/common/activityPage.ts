import type { Player } from '../../gateway/Player';
import { refused, sessionIn } from '../../gateway/web/forPlayer';
import type { Page } from '../../gateway/web/pages';

/** The pages of activities and offers know the player by the session in the address alone. */
export const activityPage =
  (data: (player: Player) => unknown, isOpen = (_: Player) => true): Page =>
  (query, { players }) => {
    const player = players.withSession(sessionIn(query.get('ssid') ?? ''));
    if (!player) return refused('登录信息已失效');
    return isOpen(player) ? { code: 0, data: data(player) } : refused('活动未开放');
  };
