/*
 * Shows the tracking number of a parcel and copies it on a tap. Whoever opens the dialog hands the
 * number to `onShowRecordEMSUI`, which stores it for the copy button.
 */
import { calls, component, fields, Label, Sprite } from '#engine';
import { copy } from '#framework/ui/copy';
import { baseUI } from '#framework/views/baseUI';
import { Button, Dialog, Piece, Text } from '#kit';
import { exchangeArt } from '../pictures';

/** The tracking number of a parcel. */
@component('ExchangeHistroyEMS')
export class ExchangeHistroyEMS extends fields(baseUI, { Label_EMSTips: Label }) {
  /**
   * Kept apart from the label, whose text has a caption in front that must not end up on the
   * clipboard.
   */
  private expressnum = '';

  onShowRecordEMSUI(expressnum: string): void {
    this.expressnum = expressnum;
    // An empty number leaves the label empty, without a caption that has nothing after it.
    this.Label_EMSTips.text = expressnum && `快递单号:${expressnum}`;
  }

  onBtnCopy(): void {
    copy(this.expressnum);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exchangeHistroyEMS: ExchangeHistroyEMS;
  }
}

export default (
  <Dialog name="ExchangeHistroyEMS" component={ExchangeHistroyEMS} title="物流信息" size={[720, 500]}>
    <Sprite src={exchangeArt('goods-parcel')} scale={0.8} at={[0, 124]} />
    <Text fontSize={24} text="快递已发出，您可以通过快递单号查询配送进度" at={[0, 22]} />
    <Piece art="cell" size={[560, 72]} at={[0, -54]}>
      <Text name="Label_EMSTips" style="strong" fontSize={28} size={[520, 40]} />
    </Piece>
    <Button kind="gold" text="点击复制" on={calls<ExchangeHistroyEMS>('onBtnCopy')} at={[0, -166]} />
  </Dialog>
);
