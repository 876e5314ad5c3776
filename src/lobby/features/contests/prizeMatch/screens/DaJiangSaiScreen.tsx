import { calls } from '#engine';
import { Button, CloseButton, Dialog, Icon, Piece, RoundButton, Text } from '#kit';
import { DaJiangSai } from './daJiangSai';
import { GiftPoster } from './GiftPoster';
import { MatchBoard } from './MatchBoard';
import { MatchFooter } from './MatchFooter';
import { ROW_WIDTH } from './MatchRow';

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
      name="btnSelfPos"
      text="我的位置"
      size={[160, 60]}
      on={calls<DaJiangSai>('onBtnScrollToSelfPos')}
      at={[86, 244]}
    />
    <Button
      name="btnHistory"
      text="历史排行"
      size={[160, 60]}
      on={calls<DaJiangSai>('onBtnHistory')}
      at={[258, 244]}
    />
    <RoundButton name="btnRule" icon="help" width={60} on={calls<DaJiangSai>('onBtnRule')} at={[376, 244]} />
    <MatchBoard height={364} at={[0, -10]} />
    <Piece art="cell-on" name="footerPlate" size={[ROW_WIDTH, 100]} at={[0, -248]} />
    <MatchFooter at={[0, -248]} />
    <CloseButton name="ZW_Button_Close" at={[436, 296]} />
  </Dialog>
);
