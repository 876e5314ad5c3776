import { calls, RichText } from '#engine';
import { Button, Dialog, HostessBust, LinkRow } from '#kit';
import { tipsMessageBox } from './tipsMessageBox';

const link: [number, number] = [302, 68];

export default (
  <Dialog name="tipsMessageBox" component={tipsMessageBox} title="温馨提示" size={[840, 430]}>
    <HostessBust />
    <RichText name="content" fontSize={28} lineHeight={40} overflow="wrap" size={[620, 0]} at={[88, 98]} />
    <LinkRow
      name="titleUserXy"
      text="《用户协议》"
      on={calls<tipsMessageBox>('onBtnProtoco')}
      size={link}
      at={[-71, -18]}
    />
    <LinkRow
      name="titleGameXy"
      text="《隐私权政策》"
      on={calls<tipsMessageBox>('onBtnPrivacy')}
      size={link}
      at={[247, -18]}
    />
    <Button
      name="btnOK"
      kind="red"
      text="确定"
      size={[240, 80]}
      on={calls<tipsMessageBox>('onBtnOk')}
      at={[88, -136]}
    />
  </Dialog>
);
