import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { UserData } from '#session/userData';
import { ActivityClient, sessionText } from '../requests/activityClient';
import type { Reply } from '../requests/answers';

/** The service that sells for the player's own gold or diamonds. Screens go through `exchange`. */
class PropExchangeController extends ActivityClient {
  readonly className = 'PropExchangeController';
  protected override readonly service = 'operations';

  /** `deductid` is a voucher to spend. */
  reqExhcangeProp(
    goodsid: number,
    deductid: number | undefined,
    num: number,
    answer: (reply: Reply) => void,
  ): void {
    const fields = { numid: UserData.numid, ssid: sessionText(), goodsid, deductid, num };
    this.claim('currencyexchange/exchange', fields, read.later, answer);
  }
}

export const propExchangeController = new PropExchangeController();

Hall.add('propExchangeController', propExchangeController);

declare module '#framework/hall' {
  interface HallServices {
    propExchangeController: PropExchangeController;
  }
}
