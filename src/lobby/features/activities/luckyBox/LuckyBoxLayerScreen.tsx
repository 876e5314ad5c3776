import { calls, Skeleton } from '#engine';
import { Badge, Row } from '#kit';
import { BuyButton, moving, Poster, PosterText, Seal } from '#lobby/base/offer/index';
import { BoxOffer, Extra, TONE } from './BoxOffer';
import { BoxProp } from './box';
import { LuckyBoxLayer } from './luckyBoxLayer';
import { openBox, shutBox } from './puppets';

const box = (
  <node>
    <Skeleton name="shakeAni" puppet={shutBox} active={false} />
    <Skeleton name="openAni" puppet={openBox} active={false} />
    <node name="ratio" at={[161, 120]} active={false}>
      <node with={moving('float')}>
        <Seal caption="加赠" label="ratioLabel" at={[0, 0]} />
        <Badge name="topPrize" text="本期大奖" at={[0, -72]} />
      </node>
    </node>
  </node>
);

const invitation = (
  <node name="shakePanel" active={false} with={moving('fade')}>
    <PosterText tone={TONE} text="免费开盒，金币最高加赠700%" at={[0, 112]} />
    <PosterText tone={TONE} fontSize={24} text="还有机会掉落" at={[0, 52]} />
    <Row spacing={12} at={[0, -36]}>
      {Object.values(BoxProp).map(prop => (
        <Extra prop={prop} amount="" />
      ))}
    </Row>
    <BuyButton name="btnShake" on={calls<LuckyBoxLayer>('onBtnShake')} text="开启宝盒" at={[0, -176]} />
  </node>
);

export default (
  <Poster
    name="luckyBoxLayer"
    component={LuckyBoxLayer}
    tone={TONE}
    hero={{ own: box }}
    title="幸运宝盒"
    help={calls<LuckyBoxLayer>('onBtnHelp')}
  >
    {invitation}
    <BoxOffer name="purchase" active={false} />
  </Poster>
);
