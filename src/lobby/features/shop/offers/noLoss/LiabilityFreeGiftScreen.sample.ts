import { sample } from '#gallery/sample';
import { LiabilityFreeGift } from './liabilityFreeGift';

const data = { id: 9001, price: 6, award: 45_000, awardext: 15_000, countdown: 90 };

const ofType = (type: number) =>
  sample('liabilityFreeGift', {
    show({ view }) {
      view(LiabilityFreeGift).setType(type);
      view(LiabilityFreeGift).updateUI({ flag: 1, data });
    },
  });

export default ofType(2);
export const free = ofType(1);
