import { sample } from '#gallery/sample';
import { upgradeGiftController } from './upgradeGiftController';

export default sample('upgradeGift', {
  before() {
    const counts = { gold: 2000, brick: 5, tea: 3 };
    upgradeGiftController.known.awards = Object.entries(counts).map(([type, count]) => ({ type, count }));
  },
});
