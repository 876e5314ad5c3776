/*
 * Shows a gift card as name, number and secret, with a copy button for each of the last two. The
 * opener hands the card to `onShowRecordCardUI`. From then on the labels are the one place where
 * the values are held, and the copy handlers read them back from there. A further button leads to
 * the ways of using the card.
 */
import { calls, component, fields, type Handler, Label, Sprite } from '#engine';
import { copy } from '#framework/ui/copy';
import { baseUI } from '#framework/views/baseUI';
import { Button, Dialog, Text } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import type { GiftCard } from '../model/records';
import { exchangeArt } from '../pictures';

/** A gift card with its number and its secret. */
@component('ExchangeHistroyJD')
export class ExchangeHistroyJD extends fields(baseUI, {
  Label_cardName: Label,
  Label_cardNum: Label,
  Label_cardNum_pwd: Label,
}) {
  onShowRecordCardUI({ name, number, secret }: GiftCard): void {
    this.Label_cardName.text = name;
    this.Label_cardNum.text = number;
    this.Label_cardNum_pwd.text = secret;
  }

  onBtnCopy(): void {
    // Copies what the label shows, so the label must hold the bare number. Spaces or a caption
    // added for looks would be copied too.
    copy(this.Label_cardNum.text);
  }

  onBtnCopyPwd(): void {
    copy(this.Label_cardNum_pwd.text);
  }

  onBtnJDBox(): void {
    playClick();
    openFeature('ExchangeJDBox').playAnimation();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exchangeHistroyJD: ExchangeHistroyJD;
  }
}

/**
 * `label` names the text node, so it must equal a field of the view. The button gets the same name
 * with `_copy` behind it, which keeps the two apart.
 */
const Line = ({ caption, label, on, y }: { caption: string; label: string; on: Handler; y: number }) => (
  <node at={[0, y]}>
    <Text style="quiet" fontSize={24} text={caption} at={[-236, 0]} />
    <Text name={label} style="strong" align="left" size={[350, 36]} at={[-22, 0]} />
    <Button name={`${label}_copy`} text="复制" on={on} size={[112, 50]} at={[218, 0]} />
  </node>
);

/**
 * The lines are children of the card picture and move with it. The card sits at 48, so the line at
 * -54 appears at -6 in the dialog.
 */
export default (
  <Dialog name="ExchangeHistroyJD" component={ExchangeHistroyJD} title="我的卡券" size={[780, 620]}>
    <Sprite src={exchangeArt('card-gift')} size={[616, 398]} at={[0, 48]}>
      <Text name="Label_cardName" style="red" fontSize={44} align="left" size={[340, 64]} at={[-92, 110]} />
      <Line caption="卡号" label="Label_cardNum" on={calls<ExchangeHistroyJD>('onBtnCopy')} y={-54} />
      <Line caption="卡密" label="Label_cardNum_pwd" on={calls<ExchangeHistroyJD>('onBtnCopyPwd')} y={-111} />
    </Sprite>
    <Button kind="gold" text="使用方式" on={calls<ExchangeHistroyJD>('onBtnJDBox')} at={[0, -222]} />
  </Dialog>
);
