import { calls } from '#engine';
import { Button, Dialog, LinkRow, Text } from '#kit';
import { loginTipsLayer } from './loginTipsLayer';

const text =
  '欢迎您！在进入游戏之前，请您仔细阅读下面的协议，了解我们收集哪些信息、如何使用和保护，以及您的权利。\n点击“同意”，即表示您已阅读并接受全部内容。';

export default (
  <Dialog
    name="loginTipsLayer"
    component={loginTipsLayer}
    title="用户协议与隐私"
    size={[820, 520]}
    close={null}
  >
    <Text text={text} lineHeight={40} align="left" overflow="wrap" size={[700, 0]} at={[0, 96]} />
    <LinkRow
      name="titleUserXy"
      text="《用户协议》"
      on={calls<loginTipsLayer>('onProtocoBtn')}
      at={[-180, -52]}
    />
    <LinkRow
      name="titleGameXy"
      text="《隐私权政策》"
      on={calls<loginTipsLayer>('onPrivacyBtn')}
      at={[180, -52]}
    />
    <Button
      name="btnNo"
      kind="jade"
      text="拒绝"
      size={[240, 80]}
      on={calls<loginTipsLayer>('onBtnClose')}
      at={[-140, -182]}
    />
    <Button
      name="btnOk"
      kind="gold"
      text="同意"
      size={[240, 80]}
      on={calls<loginTipsLayer>('onBtnSure')}
      at={[140, -182]}
    />
  </Dialog>
);
