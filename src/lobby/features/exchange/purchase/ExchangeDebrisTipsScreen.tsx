/*
 * Shows the dialog that follows a won prize, with the delivery notes, a short burst of art and two
 * buttons. `onUpdateData` sets it all going: it fills the label, plays the animation and sends a
 * request over the exchange link. One button closes the dialog, the other replaces it with the
 * purchase records.
 */
import { calls, component, fields, Label, type Puppet, Skeleton, scatter } from '#engine';
import { deployment } from '#framework/config/deployment';
import { baseUI } from '#framework/views/baseUI';
import { art, Button, Dialog, Text } from '#kit';
import { shopArt } from '#lobby/base/offer/shopArt';
import { openFeature } from '#lobby/base/screens/openFeature';
import { awaitReply } from '../awaitReply';
import { exchangeLink } from '../model/link';
import { exchangeArt } from '../pictures';

/**
 * A function, so the customer service contacts are read from the deployment when the dialog is
 * filled and not when the module loads. The separator is a line break and eight spaces, which
 * indents the lines after the first.
 */
const tips = (): string =>
  [
    '领奖成功！实物奖励将于７个工作日内寄出，游戏道具请在大厅邮件领取，会员卡券请再对应的账号中查看。',
    '如有问题，可联系客服：',
    `电话（9:00-22:00）：${deployment.customerServicePhone}`,
    `QQ(24小时全年无休)：${deployment.customerServiceQQ}`,
  ].join(`\n${' '.repeat(8)}`);

/**
 * The burst lasts 1.3 seconds, so a layer that is added here has to end within that time to be
 * seen in full.
 */
const celebration: Puppet = {
  animations: {
    burst: {
      seconds: 1.3,
      layers: [
        ...scatter({ art: shopArt('sparkle'), from: 150 }, { count: 14, reach: 260, ms: 1000, fall: 50 }),
        ...scatter(
          { art: art('icon-star'), scale: 0.4, from: 200 },
          { count: 9, reach: 200, ms: 900, fall: 70 },
        ),
        { art: exchangeArt('goods-parcel'), scale: 0.9, move: { scale: { 0: 0.2, 420: [1, 'backOut'] } } },
        {
          art: art('icon-check'),
          scale: 0.7,
          at: [62, -44],
          from: 380,
          move: { scale: { 0: 2, 160: [1, 'quadIn'] } },
        },
      ],
    },
  },
};

/** Tells how a prize will come. */
@component('ExchangeDebrisTips')
export class ExchangeDebrisTips extends fields(baseUI, { Label_tips: Label, celebration: Skeleton }) {
  onUpdateData(): void {
    this.Label_tips.text = tips();
    // The name must match the key in `celebration`. The last argument turns looping off, so the
    // burst plays once.
    this.celebration.setAnimation(0, 'burst', false);
    exchangeLink.ReqExchangeProps();
    awaitReply();
  }

  /**
   * Closes this dialog before the records open, so the two don't lie on top of each other. The
   * records ask for their own data when they are enabled, so nothing is handed over.
   */
  onBtnHistroy(): void {
    this.onBtnClose();
    openFeature('ExchangeHistroy').playAnimation();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exchangeDebrisTips: ExchangeDebrisTips;
  }
}

export default (
  <Dialog name="ExchangeDebrisTips" component={ExchangeDebrisTips} title="领奖成功" size={[800, 580]}>
    <Text name="Label_tips" fontSize={24} align="left" overflow="wrap" size={[660, 0]} at={[0, -44]} />
    <Button
      text="购买记录"
      on={calls<ExchangeDebrisTips>('onBtnHistroy')}
      size={[240, 80]}
      at={[-140, -208]}
    />
    <Button
      name="btnDone"
      kind="gold"
      text="确定"
      on={calls<ExchangeDebrisTips>('onBtnClose')}
      size={[240, 80]}
      at={[140, -208]}
    />
    <Skeleton name="celebration" puppet={celebration} at={[0, 152]} />
  </Dialog>
);
