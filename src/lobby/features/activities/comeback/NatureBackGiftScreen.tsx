import { calls, part, Skeleton, Sprite } from '#engine';
import { Button, Layer, Piece, Text, withTap } from '#kit';
import { FitInside } from '#kit/fitInside';
import { Headline, moving, Prizes } from '#lobby/base/offer/index';
import { NatureBackGift } from './natureBackGift';
import { letter } from './puppets';

const envelope = (
  <node name="envelope" active={false} with={moving('appear')}>
    <node name="btnOpen" {...withTap({ on: calls<NatureBackGift>('onBtnOpen') }, { size: [700, 620] })}>
      <Headline name="days" tone="red" fontSize={56} at={[0, 268]} />
      <node scale={1.15} at={[0, -14]}>
        <Skeleton name="letter" puppet={letter} />
        <Text name="nickname" style="strong" fontSize={30} size={[220, 42]} at={[0, -114]} />
      </node>
      <Text style="scene" fontSize={28} text="轻触拆开信封" at={[0, -262]} />
    </node>
  </node>
);

const paper = (
  <node name="giftLayer" active={false} with={moving('appear')}>
    <Sprite src="hall:res/texture/comeback/letter-paper" size={[612, 664]} />
    <node size={[170, 108]} at={[0, 240]}>
      <Sprite name="gameIcon" with={[part(FitInside)]} />
    </node>
    <Text style="amount" fontSize={52} text="欢迎回来" at={[0, 148]} />
    <Text text="牌友们都在等您，一份薄礼请收下" at={[0, 90]} />
    <Prizes at={[0, -52]} />
    <Button
      name="btnGetAward"
      kind="gold"
      text="领取"
      on={calls<NatureBackGift>('onBtnGetAward')}
      at={[0, -230]}
    />
  </node>
);

export default (
  <Layer name="natureBackGift" component={NatureBackGift} dim={0.84}>
    <Piece art="rays" scale={1.7} opacity={130} with={moving('turn')} />
    {envelope}
    {paper}
  </Layer>
);
