import type { Feature } from '../../../gateway/Feature';
import { chatPack } from './chatPack';
import { daySale } from './daySale';
import './firstCharge';
import { mysteryGift } from './mysteryGift';
import { noLossGift } from './noLossGift';
import './roomGifts';
import { tableOffers } from './tableOffers';

export const offers: readonly Feature[] = [chatPack, daySale, mysteryGift, noLossGift, tableOffers];
