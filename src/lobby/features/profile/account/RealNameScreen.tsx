import { calls, type Handler } from '#engine';
import { Button, Dialog, FormRow, Input, Text } from '#kit';
import { RealName } from './realName';

interface FieldProps {
  field: 'name' | 'id';
  icon: string;
  text: string;
  check: Handler;
  y: number;
}

const Field = ({ field, icon, text, check, y }: FieldProps) => (
  <FormRow icon={icon} text={text} size={[720, 88]} at={[0, y]}>
    <Input
      name={`${field}EditBox`}
      placeholder="点击输入"
      onBegan={calls<RealName>('onEditBegan')}
      onEnded={check}
      size={[490, 68]}
      at={[103, 1]}
    />
    <Text name={`${field}ErrTip`} style="amount" fontSize={22} anchor={[0, 0.5]} at={[-122, -62]} />
  </FormRow>
);

export default (
  <Dialog name="realName" component={RealName} title="实名认证" size={[820, 560]} close={null}>
    <Text
      text="按照主管部门相关规定，网络游戏用户需要使用有效身份证件完成实名认证才能正常登陆游戏"
      overflow="wrap"
      lineHeight={38}
      size={[700, 0]}
      at={[0, 178]}
    />
    <Field field="name" icon="friends" text="姓名" check={calls<RealName>('checkName')} y={74} />
    <Field field="id" icon="task" text="身份证号" check={calls<RealName>('checkId')} y={-54} />
    <Button name="btnSubmit" kind="gold" text="提交认证" on={calls<RealName>('onBtnSubmit')} at={[0, -196]} />
  </Dialog>
);
