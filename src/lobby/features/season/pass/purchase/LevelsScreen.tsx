import { calls, RichText, Sprite } from '#engine';
import { Button, Dialog, Icon, Piece, Row, SliderBar, Text, withTap } from '#kit';
import { passArt } from '../art';
import { Slot } from '../awards/Slot';
import { rivEvivEdavLV } from './rivEvivEdavLV';

export default (
  <Dialog name="rivEvivEdavLV" component={rivEvivEdavLV} title="购买等级" size={[860, 560]}>
    <RichText name="richTextAward" fontSize={28} bold color="#3A2414" at={[0, 190]} />
    <Sprite src={passArt('lane-plain')} size={[740, 144]} at={[0, 84]}>
      <Row name="listContentTask" spacing={18} size={[700, 96]} alignX="center" />
    </Sprite>
    <Slot name="listItemTask" active={false} />
    <RichText name="richTextLV" fontSize={28} color="#3A2414" at={[0, -28]} />
    <Button
      name="btnLess"
      text="-1"
      size={[116, 68]}
      on={calls<rivEvivEdavLV>('onBtnAddOrLess')}
      data="less"
      at={[-312, -92]}
    />
    <SliderBar
      name="sliderNode"
      width={440}
      on={calls<rivEvivEdavLV>('onTouchSilderProduct')}
      at={[0, -92]}
    />
    <Button
      name="btnAdd"
      text="+1"
      size={[116, 68]}
      on={calls<rivEvivEdavLV>('onBtnAddOrLess')}
      data="add"
      at={[312, -92]}
    />
    <Piece
      art="btn-gold"
      size={[340, 84]}
      {...withTap({ on: calls<rivEvivEdavLV>('onBtnBugProp') }, { name: 'btnOk', at: [0, -196] })}
    >
      <Row spacing={10} at={[0, 3]}>
        <Icon icon="diamond" width={44} />
        <Text name="labelPrice" style="gold" text="0钻石购买" />
      </Row>
    </Piece>
  </Dialog>
);
