import { calls, type Handler, RichText, Sprite } from '#engine';
import { Button, CheckBox, Dialog, ScrollBox, Text } from '#kit';
import { AgreementLinks } from './AgreementLinks';
import { MonthCardProLayer, MonthCardProLayerHW } from './termsDialogs';

const SIZE: [number, number] = [1000, 620];
const CONSENT =
  '您即将开通自动续费服务，开通后代表您同意在您选择的商品的时间周期结束前，同意我们从您指定的账户内进行无需确认的续费扣款。';

const Answers = ({ cancel }: { cancel: Handler }) => (
  <node at={[0, -248]}>
    <Button name="btnCancel" text="取消" on={cancel} size={[240, 76]} at={[-150, 0]} />
    <Button
      name="btnContinue"
      kind="gold"
      text="继续"
      on={calls<MonthCardProLayer>('onBtnContinue')}
      size={[240, 76]}
      at={[150, 0]}
    />
  </node>
);

export const appStore = (
  <Dialog name="monthCardProLayer" component={MonthCardProLayer} title="您正在通过App Store购买" size={SIZE}>
    <Sprite name="card" size={[264, 170]} at={[-330, 120]} />
    <Text name="txtTitle" style="heading" at={[-330, 0]} />
    <Text name="txtTips" style="quiet" overflow="wrap" size={[250, 0]} at={[-330, -64]} />
    <ScrollBox size={[630, 410]} at={[145, 48]}>
      <Text name="terms" fontSize={22} lineHeight={33} overflow="wrap" align="left" size={[620, 0]} />
    </ScrollBox>
    <AgreementLinks at={[0, -184]} />
    <Answers cancel={calls<MonthCardProLayerHW>('onBtnClose')} />
  </Dialog>
);

export const huawei = (
  <Dialog name="monthCardProLayerHW" component={MonthCardProLayerHW} title="订阅说明" size={SIZE}>
    <ScrollBox size={[900, 324]} at={[0, 92]}>
      <RichText name="terms" fontSize={24} lineHeight={38} overflow="wrap" align="left" size={[890, 0]} />
    </ScrollBox>
    <CheckBox name="Toggle_check" at={[-420, -122]} />
    <Text style="quiet" text={CONSENT} overflow="wrap" align="left" size={[820, 0]} at={[34, -122]} />
    <AgreementLinks first="renewal" at={[0, -184]} />
    <Answers cancel={calls<MonthCardProLayerHW>('onBtnCancel')} />
  </Dialog>
);
