/*
 * Gallery samples of the subsidy dialog, before the payment and after it with the free awards used
 * up. The info is stored before the dialog opens, since it draws from there.
 */
import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { HallData } from '#lobby/base/data/hallData';

const terms = {
  nCountDown: 500_000,
  nGoldAddFree: 4000,
  nMaxGotFree: 3,
  nGoldAddPayed: 10_000,
  nMaxGotPayed: 3,
};

const showing = (state: object) =>
  sample('xinRenBuZhu', {
    before() {
      fillRooms();
      HallData.setData('respXinRenBuZhuInfo', { ...terms, ...state });
    },
  });

export default showing({});
export const activated = showing({ nCntGotFree: 3, nIsPayed: 1 });
