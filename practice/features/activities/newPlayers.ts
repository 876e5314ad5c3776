import { reply, type Scripts } from '../../gateway/scripts';

/** Gold with which a game helps out its new players, free or for sale. */
export const newPlayers: Scripts = {
  7851: () =>
    reply('respXinRenBuZhuInfo', {
      nCountDown: 432_000,
      nMaxGotFree: 3,
      nCntGotFree: 1,
      nIsPayed: 0,
      nMaxGotPayed: 5,
      nCntGotPayed: 0,
    }),
};
