/*
 * Shows a fixed notice that fuka is about to expire; its text is written into the layout.
 */
import { component, Sprite } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { Badge, Dialog, Text } from '#kit';
import { exchangeArt } from '../pictures';

/**
 * Adds nothing to the base view, but gives the dialog a component registered under its own name.
 */
@component('ExchangeMail')
class ExchangeMail extends baseUI {}

export default (
  <Dialog name="ExchangeMail" component={ExchangeMail} title="福卡过期提醒" size={[760, 380]}>
    <Sprite src={exchangeArt('icon-fuka')} size={[150, 150]} angle={8} at={[-240, 10]} />
    <Badge text="过期提醒" at={[-240, -94]} />
    <Text
      text="亲爱的玩家，福卡将于2022年8月31号全部过期，请您在过期之前使用完您的福卡道具。"
      align="left"
      overflow="wrap"
      size={[450, 0]}
      at={[90, -10]}
    />
  </Dialog>
);
