import { calls } from '#engine';
import { Button, Dialog, RewardCell, Row, Text } from '#kit';
import { GiftCells } from './GiftCells';
import { TeHui_EveryDay_Gift_Bg, TeHui_GiftInfo_Bg } from './giftPopups';

const frame = { size: [880, 520] as [number, number] };

const Contents = ({ text }: { text?: string }) => (
  <Text name="ZW_TeHui_Gift_Tip" style="quiet" fontSize={24} text={text} size={[780, 64]} at={[0, -72]} />
);

export const giftInfo = (
  <Dialog name="TeHui_GiftInfo_Bg" component={TeHui_GiftInfo_Bg} title="礼包详情" {...frame}>
    <GiftCells size={[790, 208]} at={[0, 84]} />
    <Contents />
    <Button
      name="ZW_TeHui_Price"
      kind="gold"
      on={calls<TeHui_GiftInfo_Bg>('onBtnTrue')}
      size={[300, 84]}
      at={[0, -168]}
    />
  </Dialog>
);

export const everyDayGift = (
  <Dialog name="TeHui_EveryDay_Gift_Bg" component={TeHui_EveryDay_Gift_Bg} title="每日福利" {...frame}>
    <Row spacing={28} at={[0, 84]}>
      <RewardCell lit picture="hall:res/texture/public/gold/gold_3" text="金币" amount="600-1000" />
      <RewardCell lit picture="icon-gift" text="随机道具" amount="x1" />
    </Row>
    <Contents text="内含 随机金币600-1000、随机道具（茶水，玫瑰或板砖）" />
    <Button
      name="btnTrue"
      kind="gold"
      text="免费领取"
      on={calls<TeHui_EveryDay_Gift_Bg>('onBtnTrue')}
      size={[300, 84]}
      at={[0, -168]}
    />
  </Dialog>
);
