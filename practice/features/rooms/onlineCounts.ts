import type { Page } from '../../gateway/web/pages';

/** "x:4100:236:4101:518R_": 236 players on server 4100. */
const counts: Page = (query, { rooms }) =>
  `x:${rooms
    .online(Number(query.get('gameid')))
    .flat()
    .join(':')}R_`;

export const onlineCounts = { 'GET /gettq_online.php': counts };
