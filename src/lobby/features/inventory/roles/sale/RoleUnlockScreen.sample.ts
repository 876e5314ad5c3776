/*
 * Gallery samples of the sale's screens over a filled inventory; the shop's also taps a card.
 */
import { sample } from '#gallery/sample';
import { fillInventory } from '../../samples.fixture';

export default sample(['roleUnlockPopLayer', 'roleFaceLayer'], { before: fillInventory });
export const onSale = sample('StoreRolePanel', {
  before: fillInventory,
  show: ({ tap }) => tap('role120420'),
});
