import { calls, RichText, Sprite } from '#engine';
import { art, Button, Dialog, Icon, Piece, Row, Text, withTap } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { BoxName } from '../define';
import { GiftBox } from '../items/GiftBox';
import { Wine } from '../items/parts';
import { TreasureBuyDialogView } from './treasureBuyDialogView';

const Count = () => (
  <node at={[100, -28]}>
    <Text name="caption" style="strong" text="数量" at={[-130, 0]} />
    <Piece art="input" size={[150, 64]}>
      <Text name="count" style="amount" size={[130, 40]} />
    </Piece>
    <node name="steps">
      <Button text="-2" size={[92, 68]} at={[-128, 0]} on={calls<TreasureBuyDialogView>('onBtnReduce')} />
      <Button text="+2" size={[92, 68]} at={[128, 0]} on={calls<TreasureBuyDialogView>('onBtnAdd')} />
      <Button
        name="btnMax"
        text="最大"
        size={[112, 68]}
        at={[236, 0]}
        on={calls<TreasureBuyDialogView>('onBtnMax')}
      />
    </node>
  </node>
);

export default (
  <Dialog name="TreasureBuyDialogView" component={TreasureBuyDialogView} title="购买礼盒" size={[880, 480]}>
    <Wine size={[290, 370]} at={[-255, -15]}>
      <Sprite src={art('rays')} size={[280, 280]} with={moving('turn')} />
      <node with={moving('float')}>
        <GiftBox scale={0.8} />
      </node>
    </Wine>
    <Text style="heading" text={BoxName} anchor={[0, 0.5]} at={[-74, 140]} />
    <RichText
      name="contents"
      bold
      fontSize={24}
      color="#5b82bc"
      overflow="wrap"
      align="left"
      size={[466, 0]}
      anchor={[0, 1]}
      at={[-74, 104]}
    />
    <Count />
    <Piece
      art="btn-gold"
      {...withTap(
        { on: calls<TreasureBuyDialogView>('onBtnBuy') },
        { name: 'btnBuy', size: [300, 88], at: [158, -152] },
      )}
    >
      <Row spacing={11} at={[0, 3]}>
        <Icon icon="diamond" width={49} />
        <Text name="cost" style="gold" />
      </Row>
    </Piece>
  </Dialog>
);
