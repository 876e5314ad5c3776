import { calls, RichText } from '#engine';
import { Button, Dialog, LinkRow } from '#kit';
import { tipsMessageBox } from './tipsMessageBox';

export default (
  <Dialog name="tipsMessageBox" component={tipsMessageBox} title="温馨提示" size={[820, 520]}>
    <RichText name="content" fontSize={26} lineHeight={40} overflow="wrap" size={[700, 0]} at={[0, 96]} />
    <LinkRow
      name="titleUserXy"
      text="《用户协议》"
      on={calls<tipsMessageBox>('onBtnProtoco')}
      at={[-180, -52]}
    />
    <LinkRow
      name="titleGameXy"
      text="《隐私权政策》"
      on={calls<tipsMessageBox>('onBtnPrivacy')}
      at={[180, -52]}
    />
    <Button
      name="btnOK"
      kind="red"
      text="确定"
      size={[240, 80]}
      on={calls<tipsMessageBox>('onBtnOk')}
      at={[0, -182]}
    />
  </Dialog>
);
