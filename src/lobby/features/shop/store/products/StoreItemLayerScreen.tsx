import { calls, Sprite } from '#engine';
import { Button, Dialog, Input, Piece, SliderBar, Text } from '#kit';
import { StoreItemLayer } from './storeItemLayer';

const Step = ({ way, sign, x }: { way: string; sign: string; x: number }) => (
  <Button
    name={way}
    text=""
    size={[112, 68]}
    on={calls<StoreItemLayer>('onBtnAddOrLess')}
    data={way}
    at={[x, -24]}
  >
    <Text style="jade" fontSize={42} text={sign} at={[0, 4]} />
  </Button>
);

export default (
  <Dialog name="StoreItemLayer" component={StoreItemLayer} title="购买道具" size={[720, 540]}>
    <Piece art="cell" size={[620, 164]} at={[0, 120]}>
      <Sprite name="propIcon" size={[128, 128]} at={[-218, 0]} />
      <Text name="titleName" style="heading" anchor={[0, 0.5]} at={[-124, 32]} />
      <Text name="titleContent" align="left" size={[410, 64]} anchor={[0, 0.5]} at={[-124, -26]} />
    </Piece>
    <Step way="less" sign="−" x={-170} />
    <Input
      name="editCount"
      kind="number"
      maxLength={4}
      fontSize={32}
      onChanged={calls<StoreItemLayer>('onTypeCount')}
      onEnded={calls<StoreItemLayer>('onTouchEditProduct')}
      size={[190, 68]}
      at={[0, -24]}
    />
    <Step way="add" sign="+" x={170} />
    <SliderBar name="slider" on={calls<StoreItemLayer>('onTouchSilderProduct')} width={520} at={[0, -102]} />
    <Button
      name="btnOk"
      kind="gold"
      on={calls<StoreItemLayer>('onBtnBugProp')}
      size={[320, 84]}
      at={[0, -190]}
    >
      <Text name="labelPrice" style="gold" size={[260, 46]} at={[0, 3]} />
    </Button>
  </Dialog>
);
