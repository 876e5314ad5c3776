import { calls, Sprite } from '#engine';
import { Button, Icon, Piece, RedDot, RoundButton, Row, ScrollBox, Tabs, Text } from '#kit';
import { BuyButton, Headline, moving, Seal, shopArt } from '#lobby/base/offer/index';
import { LotusDialog } from '../tasks/frames';
import { NatureBackTask } from './natureBackTask';

const PAGE: [number, number] = [920, 464];
const TAB = 180;

const letterFullOfGold = (
  <node at={[-230, -50]} scale={0.72}>
    <Piece art="rays" at={[0, 70]} with={moving('turn')} />
    <Sprite src="hall:res/texture/comeback/letter-flap" at={[0, 272]} scale={[1, -1]} />
    <Sprite src="hall:res/texture/comeback/letter-back" />
    <node at={[0, 120]} scale={1.9}>
      <Sprite src={shopArt('gold-5')} with={moving('float')} />
    </node>
    <Sprite src="hall:res/texture/comeback/letter-front" />
    <Text style="amount" fontSize={34} text="回归献礼" at={[0, -114]} />
  </node>
);

const pack = (
  <Piece art="cell-on" name="page0" size={PAGE} at={[0, -50]}>
    {letterFullOfGold}
    <node at={[214, 0]}>
      <Text style="heading" fontSize={38} text="尽享福利，快乐翻倍！" at={[10, 156]} />
      <Row spacing={12} at={[0, 52]}>
        <Icon icon="coin" width={76} />
        <Headline name="gold" tone="red" fontSize={68} />
      </Row>
      <Text name="oldPrice" style="quiet" fontSize={26} at={[0, -36]} />
      <BuyButton at={[0, -116]} />
      <Button
        name="soldOut"
        text="已售罄"
        interactable={false}
        size={[340, 92]}
        at={[0, -116]}
        active={false}
      />
      <Seal caption="多送" label="discount" at={[172, -74]} />
      <Text style="quiet" text="每人限购3次" at={[0, -188]} />
    </node>
  </Piece>
);

export default (
  <LotusDialog name="natureBackTask" component={NatureBackTask} title="回归献礼">
    <node at={[-180, 226]}>
      <Tabs
        items={{ tab0: '回归礼包', tab1: '对局任务', tab2: '充值任务' }}
        on={calls<NatureBackTask>('onClickLeftBtn')}
        tab={[TAB, 62]}
        gap={10}
      />
      <RedDot name="redPoint1" at={[TAB / 2 - 10, 24]} active={false} />
      <RedDot name="redPoint2" at={[1.5 * TAB, 24]} active={false} />
    </node>
    <Text name="timeLeft" style="strong" fontSize={24} anchor={[1, 0.5]} at={[384, 226]} />
    <RoundButton
      name="btnTips"
      icon="help"
      width={56}
      on={calls<NatureBackTask>('onBtnTips')}
      at={[426, 226]}
    />
    {pack}
    <ScrollBox name="page1" size={PAGE} spacing={8} at={[0, -50]} active={false} />
    <ScrollBox name="page2" size={PAGE} spacing={8} at={[0, -50]} active={false} />
  </LotusDialog>
);
