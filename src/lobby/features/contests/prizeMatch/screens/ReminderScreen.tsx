import { calls, RichText } from '#engine';
import { Button, Dialog, Input, Text } from '#kit';
import { DaJiangSaiBaoMing } from './daJiangSaiBaoMing';

export default (
  <Dialog
    name="daJiangSaiBaoMing"
    component={DaJiangSaiBaoMing}
    title="手机提醒"
    size={[820, 520]}
    close={null}
  >
    <RichText name="tip" fontSize={26} lineHeight={40} at={[0, 150]} />
    <Text style="strong" text="手 机 号：" at={[-270, 44]} />
    <Input name="phone" placeholder="请输入11位数字" size={[530, 68]} at={[70, 44]} />
    <Text style="strong" text="验 证 码：" at={[-270, -46]} />
    <Input name="code" placeholder="请输入验证码" size={[310, 68]} at={[-40, -46]} />
    <Button
      name="btnGetCode"
      text="获取验证码"
      size={[204, 68]}
      on={calls<DaJiangSaiBaoMing>('reqGetCode')}
      at={[233, -46]}
    />
    <Button name="btnRefuse" text="残忍拒绝" on={calls<DaJiangSaiBaoMing>('onBtnClose')} at={[-160, -176]} />
    <Button
      name="btnSetTip"
      kind="gold"
      text="设置提醒"
      on={calls<DaJiangSaiBaoMing>('reqSetTip')}
      at={[160, -176]}
    />
  </Dialog>
);
