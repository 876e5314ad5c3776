import type { Feature } from '../../gateway/Feature';
import { cards } from './cards';
import { offers } from './offers';
import { specials } from './specials';
import { store } from './store';
import { vip } from './vip';

export const shop: readonly Feature[] = [store, cards, ...offers, vip, specials];
