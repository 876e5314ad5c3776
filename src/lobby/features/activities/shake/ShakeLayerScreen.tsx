import { calls, Skeleton } from '#engine';
import { Button, DarkPlate, Piece, Row, Text } from '#kit';
import { BuyButton, Headline, moving, Poster, PosterText, Prizes, Seal } from '#lobby/base/offer/index';
import { CatShow } from './catShow';
import { luckyCat } from './puppets';
import { ShakeLayer } from './shakeLayer';

const tone = 'red';

const chances = (
  <node name="shakePanel" active={false} with={moving('fade')}>
    <PosterText tone={tone} text="摇一摇招财猫，金币加赠带回家" at={[0, 116]} />
    <Row spacing={14} at={[0, 44]}>
      <Text style="red" text="今日招财机会" />
      <Headline name="todayCountLabel" tone={tone} fontSize={64} text="0" />
      <Text style="red" text="次" />
    </Row>
    <Piece art="cell" size={[460, 88]} at={[0, -58]}>
      <Text style="strong" fontSize={24} text="对局赢机会" at={[-146, 1]} />
      <Text name="addCountLabel" style="amount" at={[-30, 1]} />
      <Button
        name="quickStartBtn"
        text="立即开始"
        on={calls<ShakeLayer>('onBtnStart')}
        size={[176, 66]}
        at={[128, 0]}
      />
    </Piece>
    <BuyButton name="shakeBtn" on={calls<ShakeLayer>('onBtnShake')} text="摇一摇" at={[0, -180]} />
  </node>
);

const prize = (
  <node name="detailLayer" active={false} with={moving('fade')}>
    <PosterText
      name="firstLabelNode"
      tone={tone}
      fontSize={26}
      text="太幸运啦!您是今日第一个摇中的！"
      at={[0, 122]}
    />
    <Prizes at={[0, -6]} />
    <Seal name="bonus" caption="加赠" label="deliveryLable" at={[-268, 64]} />
    <Row spacing={6} at={[0, -168]}>
      <Button
        name="shakeAgainBtn"
        text="再摇一次"
        on={calls<ShakeLayer>('onBtnShakeAgain')}
        size={[180, 76]}
      />
      <node size={[296, 84]}>
        <BuyButton name="buyBtn" size={[284, 84]} at={[0, 0]} />
      </node>
    </Row>
    <PosterText name="todayCountLabel2" tone={tone} fontSize={21} size={[210, 32]} at={[-140, -228]} />
    <PosterText name="downCountLabel" tone={tone} fontSize={21} size={[260, 32]} at={[100, -228]} />
    <PosterText
      name="noCountTips"
      tone={tone}
      fontSize={22}
      text="一天只能招一次哦~请明日再来"
      at={[0, -228]}
    />
  </node>
);

const tips = (
  <DarkPlate name="tipTable" size={[400, 150]} at={[-464, 164]} active={false}>
    <Text
      style="light"
      align="left"
      text={'摇出的礼包越大，加赠越多\n每天可免费摇，对局还能再得机会\n每天限购一次，超时需要重摇'}
    />
  </DarkPlate>
);

export default (
  <Poster
    name="shakeLayer"
    component={[CatShow, ShakeLayer]}
    binds={{ cat: 'shakeLayer', priceTag: 'buyBtn' }}
    tone={tone}
    hero={{ own: <Skeleton name="catAni" puppet={luckyCat} /> }}
    title="招财进宝"
    help={calls<ShakeLayer>('onBtnTips')}
  >
    {chances}
    {prize}
    {tips}
  </Poster>
);
