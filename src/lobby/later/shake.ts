import { OFF, type Reply } from './answers';

/** Draws that are free, earned by tasks, or for sale. */
interface ShakeOffer {
  isBuy: number;
  freeLeft: number;
  taskLeft: number;
}

/** The shaking game: closed. */
export const shakeActController = {
  init(): void {},
  getActInfo: (answer?: (reply: Reply<ShakeOffer>) => void): void => answer?.({ code: OFF }),
  onHandleMsgNew(
    _handler: (event: string, offer: ShakeOffer) => void,
    _context: unknown,
    _owner: string,
  ): void {},
};
