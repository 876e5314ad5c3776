import { calls } from '#engine';
import { Button, CloseButton, Dialog, Icon, Piece, RoundButton, Text } from '#kit';
import { DaJiangSai } from './daJiangSai';
import { GiftPoster } from './GiftPoster';
import { MatchBoard } from './MatchBoard';
import { MatchFooter } from './MatchFooter';

export default (
  <Dialog
    name="daJiangSai"
    component={DaJiangSai}
    title="大奖赛"
    size={[900, 620]}
    panel="ZW_Act_Bg"
    close={null}
    behind={<GiftPoster at={[462, 0]} />}
  >
    <Icon icon="clock" width={40} at={[-398, 242]} />
    <Text name="ZW_Time_Text" style="strong" text="正在加载中……" anchor={[0, 0.5]} at={[-370, 242]} />
    <Button
      name="btnHistory"
      text="历史排行"
      size={[170, 58]}
      on={calls<DaJiangSai>('onBtnHistory')}
      at={[240, 244]}
    />
    <RoundButton name="btnRule" icon="help" width={58} on={calls<DaJiangSai>('onBtnRule')} at={[366, 244]} />
    <MatchBoard height={322} at={[0, 11]} />
    <Piece art="cell-on" name="footerPlate" size={[840, 140]} at={[0, -220]} />
    <MatchFooter at={[0, -242]} />
    <Button
      name="btnSelfPos"
      text="我的位置"
      size={[170, 58]}
      on={calls<DaJiangSai>('onBtnScrollToSelfPos')}
      at={[-318, -242]}
    />
    <CloseButton name="ZW_Button_Close" at={[436, 296]} />
  </Dialog>
);
