/*
 * Lays out the upgrade dialog as five panels, of which one is meant to be seen at a time: the
 * first notice, the form, the success and two notices for accounts that are already bound. Only
 * the first starts active, so `ResetAccountLayer` has to switch between them. Buttons and inputs
 * reach that component by the names of its methods.
 */
import { calls, type NodeProps } from '#engine';
import { Button, Dialog, FormRow, Icon, Input, RoundButton, Text, withTap } from '#kit';
import { ResetAccountLayer } from './resetAccountLayer';

/**
 * `text` may be left out, as in the success panel, where the text depends on the new account; that
 * panel names its label so that it can be told from the others.
 */
interface NoticeProps extends NodeProps {
  icon: string;
  text?: string;
  /** Name of the text's node. */
  label?: string;
}

/** A panel of the dialog that only tells something. */
const Notice = ({ icon, text, label = 'Label', children, ...props }: NoticeProps) => (
  <node {...props}>
    <Icon icon={icon} width={96} at={[0, 92]} />
    <Text name={label} text={text} overflow="wrap" size={[600, 0]} at={[0, -20]} />
    {children}
  </node>
);

const row: [number, number] = [720, 84];
/**
 * The account's box is narrower, 420 at 50 instead of 506 at 93, which leaves room for the help
 * button. Both begin at the same left edge: 50 - 210 = 93 - 253 = -160.
 */
const box: [number, number] = [506, 64];

/**
 * Return in the second password field sends the form just as the button does; the first two fields
 * only report the end of editing. Both notices for bound accounts lead to `onBtnClose`. The button
 * of the last one has a name because its text varies with the kind of account, for example for
 * usertype 1025.
 */
export default (
  <Dialog name="resetAccountLayer" component={ResetAccountLayer} title="您的账号已升级" size={[800, 520]}>
    <Notice
      name="bgTips"
      icon="gift"
      text="您的账号已升级，需要进行转化后才可正常登录， 升级成功可获得丰厚奖励"
    >
      <Button kind="gold" text="立即升级" on={calls<ResetAccountLayer>('onBtnShowResetBg')} at={[0, -182]} />
    </Notice>
    <node name="bgAgainPwd" active={false}>
      <FormRow text="账 号：" size={row} at={[0, 152]}>
        <Input
          name="editUserAccout"
          placeholder="请输入新的账号"
          onEnded={calls<ResetAccountLayer>('onTouchAccountEditBox')}
          size={[420, 64]}
          at={[50, 0]}
        />
        <RoundButton icon="help" width={64} on={calls<ResetAccountLayer>('onBtnShowTips')} at={[312, 0]} />
      </FormRow>
      <FormRow text="新密码：" size={row} at={[0, 58]}>
        <Input
          name="editUserPwd"
          password
          placeholder="请输入新密码"
          onEnded={calls<ResetAccountLayer>('onTouchPwdEditBox')}
          size={box}
          at={[93, 0]}
        />
      </FormRow>
      <FormRow text="确认新密码：" size={row} at={[0, -36]}>
        <Input
          name="editUserAgainPwd"
          password
          placeholder="请再次输入密码"
          onReturned={calls<ResetAccountLayer>('onBtnUpdateAccount')}
          size={box}
          at={[93, 0]}
        />
      </FormRow>
      <Button
        kind="gold"
        text="立即升级"
        on={calls<ResetAccountLayer>('onBtnUpdateAccount')}
        at={[0, -182]}
      />
      <Text
        name="labelTips"
        style="quiet"
        text="1-5个中文或1-10个数字字母，首位不得为数字"
        active={false}
        {...withTap({ on: calls<ResetAccountLayer>('onBtnTipsClose') }, { at: [0, -110] })}
      />
    </node>
    <Notice name="bgSuccessTips" icon="check" label="labelSuccessNode" active={false}>
      <Button kind="gold" text="立即登录" on={calls<ResetAccountLayer>('onBtnLogin')} at={[0, -182]} />
    </Notice>
    <Notice
      name="bgOtherTips"
      icon="friends"
      text="您的游客账号已绑定其他账号，因账号升级系统，为避免您的不必要损失，请使用账号登录"
      active={false}
    >
      <Button kind="gold" text="前往账号登录" on={calls<ResetAccountLayer>('onBtnClose')} at={[0, -182]} />
    </Notice>
    <Notice
      name="bgThirdTips"
      icon="friends"
      text="您的游客账号已绑定微信/appstore账号，因账号系统升级，为避免您的不必要损失，请使用微信/appstore登录"
      active={false}
    >
      <Button
        name="btnLoginThird"
        kind="gold"
        text="去登录"
        on={calls<ResetAccountLayer>('onBtnClose')}
        at={[0, -182]}
      />
    </Notice>
  </Dialog>
);
