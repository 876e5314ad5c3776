import { calls } from '#engine';
import { Button, CheckBox, Dialog, Icon, Text } from '#kit';
import { Prose } from '../Prose';
import { ZhuXiao } from './zhuXiao';

const conditions = [
  '申请注销前，请确认您的账号满足以下全部条件：',
  '1. 账号处于正常使用状态，没有被封禁，也没有被盗的风险。',
  '2. 账号内的游戏收益已经结清；尚未结清的，视为您自愿放弃。',
  '3. 账号没有尚未了结的投诉、举报、仲裁或诉讼。',
  '特别提示：注销后，该账号在所有登录过的设备上都将无法使用。账号的数据，包括头像、昵称、游戏记录、充值与消费记录、位置信息和聊天记录，将被删除或匿名化处理，且无法恢复。申请处理期间，请不要登录该账号。',
  '温馨提示：审核期间，您可以通过“注销账号”撤回申请。',
];

const Conditions = () => (
  <node name="ZW_PNL_LOGOUT_1">
    <Text style="strong" text="阅读游戏账号注销条件 并在页面底部勾选确认" at={[0, 232]} />
    <Prose heading="《账号注销条件》" paragraphs={conditions} size={[880, 376]} at={[0, 12]} />
    <CheckBox
      name="ZW_GouXuan"
      text="我已详细阅读并满足账号注销条件"
      on={calls<ZhuXiao>('onBtnCheck')}
      at={[-410, -232]}
    />
    <Button
      name="ZW_ZhuXiao"
      kind="red"
      text="申请注销"
      on={calls<ZhuXiao>('onBtnGoZhuXiao')}
      size={[250, 76]}
      at={[315, -232]}
    />
  </node>
);

const Outcome = ({ icon, heading, text }: { icon: string; heading: string; text: string }) => (
  <node>
    <Icon icon={icon} width={104} at={[0, 150]} />
    <Text style="heading" text={heading} at={[0, 52]} />
    <Text text={text} overflow="wrap" lineHeight={42} size={[760, 0]} at={[0, -44]} />
  </node>
);

export default (
  <Dialog name="ZhuXiao" component={ZhuXiao} title="注销账号" size={[960, 610]}>
    <Conditions />
    <node name="ZW_PNL_LOGOUT_2">
      <Outcome
        icon="clock"
        heading="注销申请处理中"
        text="尊敬的玩家您好： 您的账号注销申请已提交成功，工作人员将在15天内对账号进行注销！"
      />
      <Button
        name="ZW_CheXiao"
        text="账号注销申请撤销"
        on={calls<ZhuXiao>('onBtnGoCheXiao')}
        size={[360, 80]}
        at={[0, -196]}
      />
    </node>
    <node name="ZW_PNL_LOGOUT_3">
      <Outcome icon="check" heading="您已成功提交撤销申请" text="尊敬的玩家您好： 您的账号注销申请已撤销！" />
      <Button kind="gold" text="确定" on={calls<ZhuXiao>('onBtnClose')} at={[0, -196]} />
    </node>
  </Dialog>
);
