import type { Feature } from '../../gateway/Feature';
import { battlePass } from './pass';
import { treasure } from './treasure';

export const season: readonly Feature[] = [battlePass, treasure];
