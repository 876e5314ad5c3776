import { calls } from '#engine';
import { Button, Icon, Input, Piece, Text } from '#kit';
import { Store_AwardCode_Bg } from './storeAwardCodeBg';

const NOTE = '温馨提示：\n活动期间输入福利码可领取相应礼包，每个福利码仅限使用一次。';

export default (
  <node name="Store_AwardCode_Bg" component={Store_AwardCode_Bg}>
    <Piece art="panel" size={[1056, 612]}>
      <Piece art="rays" size={[250, 250]} at={[0, 168]} />
      <Icon icon="gift" width={140} at={[0, 172]} />
      <Text style="heading" text="请输入福利码：" at={[0, 56]} />
      <Input
        name="ZW_AwardBox_editBoxNum"
        placeholder="点击输入福利码"
        fontSize={32}
        maxLength={16}
        onReturned={calls<Store_AwardCode_Bg>('onBtnAwardCode')}
        size={[520, 76]}
        at={[0, -20]}
      />
      <Button
        name="btnAwardCode"
        kind="gold"
        text="确定"
        on={calls<Store_AwardCode_Bg>('onBtnAwardCode')}
        at={[0, -124]}
      />
      <Text style="quiet" text={NOTE} lineHeight={32} at={[0, -224]} />
    </Piece>
  </node>
);
