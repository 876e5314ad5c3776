import type { Feature } from '../../../gateway/Feature';
import { adPages } from './ads';
import { welfare } from './welfare';

export const specials: Feature = { scripts: welfare, pages: adPages };
