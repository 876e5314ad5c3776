import { calls } from '#engine';
import { Button, Dialog, FormRow, Text } from '#kit';
import { MessageBoxUpgrade } from './messageBoxUpgrade';

const copy = { size: [180, 64] as [number, number], at: [196, 1] as [number, number] };

export default (
  <Dialog name="messageBoxUpgrade" component={MessageBoxUpgrade} title="账号升级" size={[720, 500]}>
    <Text name="content" overflow="wrap" size={[600, 0]} at={[0, 148]} />
    <FormRow size={[620, 84]} at={[0, 50]}>
      <Text name="labelAccount" style="strong" align="left" size={[380, 40]} at={[-96, 1]} />
      <Button text="复制账号" on={calls<MessageBoxUpgrade>('onBtnCopyAccount')} {...copy} />
    </FormRow>
    <FormRow size={[620, 84]} at={[0, -46]}>
      <Text name="labelPassword" style="strong" align="left" size={[380, 40]} at={[-96, 1]} />
      <Button text="复制密码" on={calls<MessageBoxUpgrade>('onBtnCopyPassword')} {...copy} />
    </FormRow>
    <Button
      name="btnOK"
      kind="gold"
      text="确定"
      on={calls<MessageBoxUpgrade>('onBtnOK')}
      size={[240, 80]}
      at={[0, -172]}
    />
  </Dialog>
);
