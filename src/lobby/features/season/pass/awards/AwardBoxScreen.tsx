import { calls } from '#engine';
import { Button, Text } from '#kit';
import { RewardPopup } from '../../common/RewardPopup';
import { RivEvivEdavawardBox } from './rivEvivEdavawardBox';

export default (
  <RewardPopup name="rivEvivEdavawardBox" component={RivEvivEdavawardBox}>
    <node name="nodeBg" />
    <Text
      name="adAwardLabel"
      style="scene"
      fontSize={26}
      text="“现在解锁diz，额外领取”"
      at={[0, -15]}
      active={false}
    />
    <Button
      name="lookAdBtn"
      kind="gold"
      text="立即解锁"
      on={calls<RivEvivEdavawardBox>('onBtnLookAD')}
      at={[0, -258]}
      active={false}
    />
  </RewardPopup>
);
