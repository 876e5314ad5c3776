import { calls } from '#engine';
import { Button, Dialog, FormRow, Input, Row, Text } from '#kit';
import { hotChooseLayer } from './hotChooseLayer';

const choice: [number, number] = [226, 72];

export default (
  <Dialog
    name="hotChooseLayer"
    component={hotChooseLayer}
    binds={{ Label_nowHot: 'title' }}
    title="当前是正式环境"
    size={[800, 520]}
  >
    <Row spacing={21} at={[0, 146]}>
      <Button text="切回正式" size={choice} on={calls<hotChooseLayer>('onBtnChangeNormal')} />
      <Button text="切换到灰度" size={choice} on={calls<hotChooseLayer>('onBtnChangeDev')} />
      <Button text="切换到内网" size={choice} on={calls<hotChooseLayer>('onBtnChangeTest')} />
    </Row>
    <FormRow text="渠道号：" size={[720, 84]} at={[0, 46]}>
      <Input
        name="EditBox_channel"
        kind="number"
        placeholder="请输入要更新的渠道号"
        size={[550, 64]}
        at={[71, 0]}
      />
    </FormRow>
    <Text
      style="quiet"
      text="(友情提示，如果输入不同的渠道号，将会自动清除本地数据，然后再进入游戏)"
      overflow="wrap"
      size={[620, 0]}
      at={[0, -58]}
    />
    <Button kind="gold" text="开始游戏" on={calls<hotChooseLayer>('onBtnChangeOk')} at={[0, -182]} />
  </Dialog>
);
