import type { Feature } from '../../gateway/Feature';
import { onlineCounts } from './onlineCounts';
import { replays } from './replays';

/** What surrounds the rooms. The way into them and to a seat is the gateway's own. */
export const rooms: Feature = { scripts: replays, pages: onlineCounts };
