import { calls } from '#engine';
import { Button, Dialog, FormRow, Input, Text } from '#kit';
import { changePwd } from './changePwd';

const WIDTH = 720;
const BUTTON: [number, number] = [0, -196];
const RULE = '6-14位字母和数字组合';
/** Its length tells nothing of the password's. */
const MASKED = '您的密码：********';

const Notice = ({ text }: { text: string }) => (
  <Text text={text} overflow="wrap" lineHeight={40} size={[WIDTH - 20, 0]} at={[0, 160]} />
);

const Account = ({ suffix = '' }) => (
  <node>
    <FormRow icon="friends" size={[WIDTH, 88]} at={[0, 40]}>
      <Text name={`ZW_userid${suffix}`} style="strong" align="left" size={[600, 40]} at={[24, 1]} />
    </FormRow>
    <FormRow icon="lock" size={[WIDTH, 88]} at={[0, -60]}>
      <Text
        name={`ZW_pwd${suffix}`}
        style="strong"
        text={MASKED}
        align="left"
        size={[600, 40]}
        at={[24, 1]}
      />
    </FormRow>
  </node>
);

const Password = ({ name, text, hint, y }: { name: string; text: string; hint: string; y: number }) => (
  <FormRow text={text} size={[WIDTH, 84]} at={[0, y]}>
    <Input name={name} password placeholder={hint} size={[500, 66]} at={[99, 1]} />
  </FormRow>
);

export default (
  <Dialog name="changePwd" component={changePwd} title="游戏账号" size={[820, 560]}>
    <node name="ZW_ShowTip_Bg">
      <Notice text={'您的账号已升级，今后可以使用账号和密码登录。\n建议您把系统分配的密码改成自己的密码。'} />
      <Account />
      <Button kind="gold" text="修改密码" on={calls<changePwd>('onBtnGoChangePwd')} at={BUTTON} />
    </node>
    <node name="ZW_ChangePwd_Bg" active={false}>
      <Text text="为确保您的账号安全，您可重新设置密码" at={[0, 192]} />
      <Password name="ZW_Old_Pwd_Bg" text="老 密 码：" hint="请输入老账号" y={110} />
      <Password name="ZW_New_Pwd_Bg" text="新 密 码：" hint={RULE} y={16} />
      <Password name="ZW_ReNew_Pwd_Bg" text="重复新密码：" hint={RULE} y={-78} />
      <Button kind="gold" text="立即修改" on={calls<changePwd>('onBtnChangePwd')} at={BUTTON} />
    </node>
    <node name="ZW_SuccessTip_Bg" active={false}>
      <Notice text="密码修改成功！请牢记您的账号和新密码。" />
      <Account suffix="_Success" />
      <Button kind="gold" text="确定" on={calls<changePwd>('onBtnClose')} at={BUTTON} />
    </node>
  </Dialog>
);
