/*
 * Gathers the three contests and adds, as the last feature, the page that holds their shortcuts.
 */
import type { Feature } from '../../gateway/Feature';
import { audition } from './audition';
import { shortcutsPage } from './common/shortcutsPage';
import { onlineMatch } from './online';
import { prizeMatch } from './prizeMatch';

const held = [audition, onlineMatch, prizeMatch];

export const contests: readonly Feature[] = [...held, shortcutsPage(held)];
