import type { Feature } from '../../gateway/Feature';
import { newPlayers } from './newPlayers';
import { pages } from './pages';
import { relief } from './relief';
import { scripts } from './scripts';
import { videos } from './videos';

export const activities: Feature = { scripts: { ...scripts, ...newPlayers, ...relief, ...videos }, pages };
