import { calls, type NodeProps, RichText, Sprite } from '#engine';
import { Button, Dialog, Text } from '#kit';
import { Headline, moving, shopArt } from '#lobby/base/offer/index';
import { VideoAwardLayer } from './videoAwardLayer';

const Film = ({ picture, words, ...props }: NodeProps & { picture: string; words: string }) => (
  <node {...props}>
    <node at={[-124, 34]} with={moving('appear', 0.1)}>
      <Sprite src={shopArt(picture)} with={moving('float')} />
    </node>
    <Text style="heading" text={words} at={[126, 84]} />
  </node>
);

export default (
  <Dialog name="VideoAwardLayer" component={VideoAwardLayer} title="看视频领奖励" size={[800, 580]}>
    <Sprite src="hall:res/texture/videos/cinema" at={[0, 42]}>
      <Film name="forGold" picture="gold-3" words="免费领金币" />
      <Film name="forDiamonds" picture="diamond-3" words="免费领钻石" />
      <Headline name="amount" tone="red" fontSize={64} text="" at={[126, 6]} />
      <RichText name="count" bold fontSize={28} at={[0, -160]} />
    </Sprite>
    <Button
      name="btnWatch"
      kind="gold"
      icon="play"
      text="立即领取"
      on={calls<VideoAwardLayer>('onBtnWatch')}
      size={[320, 84]}
      at={[0, -218]}
    />
  </Dialog>
);
