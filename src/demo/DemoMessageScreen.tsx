/*
 * A message box whose two buttons both call onBtnClose, so cancelling and confirming come to the
 * same. DemoScene also stacks it upon `demoSetting`.
 */
import { calls } from '#engine';
import { Button, Dialog, Text } from '#kit';
import { DemoView } from './demoView';

export default (
  <Dialog name="demoMessage" component={DemoView} title="提示" size={[680, 400]}>
    <Text text="网络出现波动,请点击确认后重新登录!" overflow="wrap" size={[560, 0]} at={[0, 30]} />
    <Button kind="jade" text="取消" size={[220, 80]} at={[-130, -122]} on={calls<DemoView>('onBtnClose')} />
    <Button kind="gold" text="确认" size={[220, 80]} at={[130, -122]} on={calls<DemoView>('onBtnClose')} />
  </Dialog>
);
