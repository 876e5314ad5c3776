/*
 * Lays out the login dialog and ties it to `AccountLayer` by method names: typing an account runs
 * `onTypeAccount`, while the button and the return key in the password field both run `onBtnSure`.
 * The inputs carry the names of the fields that the component declares.
 */
import { calls } from '#engine';
import { Button, Dialog, FormRow, Input } from '#kit';
import { AccountLayer } from './accountLayer';

export default (
  <Dialog name="accountLayer" component={AccountLayer} title="账号登录" size={[760, 440]}>
    <FormRow icon="friends" text="账号：" size={[680, 92]} at={[0, 84]}>
      <Input
        name="editUserAccout"
        placeholder="账号/手机号码"
        onChanged={calls<AccountLayer>('onTypeAccount')}
        size={[470, 68]}
        at={[93, 0]}
      />
    </FormRow>
    <FormRow icon="lock" text="密码：" size={[680, 92]} at={[0, -18]}>
      <Input
        name="editUserPwd"
        password
        placeholder="请输入密码"
        onReturned={calls<AccountLayer>('onBtnSure')}
        size={[470, 68]}
        at={[93, 0]}
      />
    </FormRow>
    <Button name="btnOk" kind="gold" text="登录" on={calls<AccountLayer>('onBtnSure')} at={[0, -142]} />
  </Dialog>
);
