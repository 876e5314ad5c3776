import type { Feature } from '../../gateway/Feature';
import { offerPages, offerScripts } from './offers';
import { roomOffers } from './roomOffers';
import { shops } from './shops';
import { vip } from './vip';

export const shop: Feature = {
  scripts: { ...shops, ...vip, ...offerScripts, ...roomOffers },
  pages: offerPages,
};
