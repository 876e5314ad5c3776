import { calls } from '#engine';
import { Button, Dialog, Grid, Piece, Text } from '#kit';
import { SpecfLayer } from './SpecfLayer';

export default (
  <Dialog name="specfLayer" component={SpecfLayer} title="选牌" size={[1000, 620]} close={null}>
    <Grid name="cardLayer" columns={10} spacingX={6} spacingY={4} anchor={[0, 1]} at={[-457, 260]} />
    <Piece art="input" size={[914, 80]} at={[0, -148]} />
    <Grid name="selectLayer" columns={14} anchor={[0, 1]} at={[-441, -118]} />
    <Text name="selectCount" style="strong" anchor={[0, 0.5]} at={[-450, -240]} />
    <Button text="关闭" size={[180, 68]} at={[-40, -240]} on={calls<SpecfLayer>('onBtnCloseCB')} />
    <Button text="清空" size={[180, 68]} at={[162, -240]} on={calls<SpecfLayer>('onBtnCannelCB')} />
    <Button
      kind="gold"
      text="确认"
      size={[180, 68]}
      at={[364, -240]}
      on={calls<SpecfLayer>('onBtnConfirmCB')}
    />
  </Dialog>
);
