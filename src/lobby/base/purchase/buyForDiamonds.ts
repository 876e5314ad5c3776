import { Hall } from '#framework/hall';
import { isWeChatMode } from '#framework/util/builds';
import { PayMode, type Product } from '#platform/payment/product';
import { showMessage } from '../boxes/openBoxes';
import { buy, refusesToSell } from './buy';
import { exchange } from './exchange';
import { isTillTaken } from './till';

/**
 * Buys goods for diamonds, which the mini-game takes at the exchange only. `name` is the screen's in the analytics.
 * False when the exchange doesn't have them.
 */
export function buyForDiamonds(goods: Product | undefined, name: string, arrived?: () => void): boolean {
  if (!goods || !isWeChatMode()) {
    buy(goods, { name, paymode: PayMode.diamonds, arrived });
    return true;
  }
  const id = Number(goods.ext?.exchange);
  const texts = { waitText: '正在支付中...', failureText: '购买失败，请稍后再试' };
  if (id) exchange(id, { name, goods, ...texts, arrived });
  else showMessage('无法购买，请联系客服！');
  return !!id;
}

Hall.add('buyForDiamonds', buyForDiamonds);
Hall.add('refusesToSell', refusesToSell);
Hall.add('isTillTaken', isTillTaken);

declare module '#framework/hall' {
  interface HallServices {
    buyForDiamonds: typeof buyForDiamonds;
    refusesToSell: typeof refusesToSell;
    isTillTaken: typeof isTillTaken;
  }
}
