import { calls, RichText, Sprite } from '#engine';
import { Button, Dialog, Piece, Row, Text } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { rescueArt } from './art';
import { DibaoLayer } from './dibaoLayer';

export default (
  <Dialog name="dibaoLayer" component={DibaoLayer} title="救济金" size={[760, 560]}>
    <Text text="您已破产，系统将自动赠送您每日低保金" fontSize={28} at={[0, 196]} />
    <Piece art="cell-on" size={[660, 230]} at={[0, 44]}>
      <node at={[-170, 0]} with={moving('appear', 0.1)}>
        <Sprite src={rescueArt('umbrella')} />
      </node>
      <node at={[136, 0]} with={moving('stamp', 0.3)}>
        <Text name="gold" style="amount" fontSize={64} size={[340, 90]} />
      </node>
    </Piece>
    <Row spacing={10} at={[0, -118]}>
      <Sprite name="vipBadge" size={[76, 76]} />
      <RichText name="vipText" bold fontSize={28} />
    </Row>
    <Row spacing={40} at={[0, -206]}>
      <Button name="btnVip" text="开通会员" on={calls<DibaoLayer>('onBtnVip')} />
      <Button name="btnStart" kind="gold" text="开始游戏" on={calls<DibaoLayer>('onBtnStart')} />
    </Row>
  </Dialog>
);
