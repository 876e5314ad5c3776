import type { Feature } from '../../../gateway/Feature';
import { giftGoods, offerGift } from './gift';
import { relieve } from './relief';
import { noteRuins } from './shortage';

/** For a player who is short of gold at a table. */
export const rescue: Feature = {
  start: noteRuins,
  scripts: { 7763: relieve, 7836: offerGift },
  pages: { 'GET /202303/skbankrupt/getgoods': giftGoods },
};
