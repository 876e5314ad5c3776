/*
 * Offers two ways to use a gift card, side by side, each with a button that opens a page. The
 * addresses come from the deployment, and `openPage` shows a toast where one is empty.
 */
import { calls, component, Sprite } from '#engine';
import { deployment } from '#framework/config/deployment';
import { baseUI } from '#framework/views/baseUI';
import { Button, Dialog, Piece, Text } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { shopArt } from '#lobby/base/offer/shopArt';
import { openPage } from '../openPage';
import { exchangeArt } from '../pictures';

/** The two ways to use a gift card. */
@component('ExchangeJDBox')
class ExchangeJDBox extends baseUI {
  onBtnJD(): void {
    playClick();
    openPage(deployment.exchange.giftCardAccount);
  }

  onBtnOther(): void {
    playClick();
    openPage(deployment.exchange.giftCardResale);
  }
}

/**
 * The order counts: the first entry stands on the left, the second on the right.
 */
const ways = [
  {
    picture: exchangeArt('goods-gift-card'),
    text: '绑定到账户，购物时抵用',
    button: '去绑定',
    on: calls<ExchangeJDBox>('onBtnJD'),
  },
  {
    picture: shopArt('gold-2'),
    text: '在二手平台转卖闲置卡',
    button: '去转卖',
    on: calls<ExchangeJDBox>('onBtnOther'),
  },
];

/**
 * The placing is made for exactly two cells. At -176 and 176 with a width of 330 they leave a gap
 * of 22, and a third entry would land on top of the second.
 */
export default (
  <Dialog name="ExchangeJDBox" component={ExchangeJDBox} title="使用方式" size={[800, 480]}>
    {ways.map(({ picture, text, button, on }, i) => (
      <Piece art="cell" size={[330, 350]} at={[i ? 176 : -176, -14]}>
        <Sprite src={picture} scale={0.9} at={[0, 74]} />
        <Text fontSize={24} text={text} at={[0, -38]} />
        <Button text={button} on={on} size={[220, 72]} at={[0, -114]} />
      </Piece>
    ))}
  </Dialog>
);
