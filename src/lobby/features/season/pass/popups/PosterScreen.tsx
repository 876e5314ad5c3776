import { type Children, calls, component, fields, Mask, Node, part, Sprite } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { Closable } from '#framework/views/closable';
import { Button, CloseButton, Layer, Piece, Text } from '#kit';
import { showFace } from '#lobby/base/boxes/showFace';
import { playClick } from '#lobby/base/data/soundConfig';
import { Headline, moving, PosterText } from '#lobby/base/offer/index';
import { passArt } from '../art';
import { rewardLook } from '../awards/faces';
import { report } from '../events';
import { RewardId } from '../records';
import { Snow } from '../Snow';

/** Invites the player to the season. */
@component('rivEvivEdavAD')
class rivEvivEdavAD extends fields(Closable, { headFrame: Node }) {
  override start(): void {
    report('AD_SHOW');
    showFace(this.headFrame, rewardLook(RewardId.headFrame));
  }

  override onBtnClose(): void {
    report('AD_INFO');
    super.onBtnClose();
  }

  onBtnShowRivEvivEdavLayer(): void {
    playClick();
    report('AD_CLOSE');
    this.close();
    UIEmit.emit('HallBottom', 'onShowRivEvivEdav');
  }
}

const Prize = ({ x, text, children }: { x: number; text: string; children: Children }) => (
  <node at={[x, -40]} with={moving('appear', 0.2)}>
    <Piece art="rays" size={[400, 400]} with={moving('turn')} />
    <node with={moving('float')}>{children}</node>
    <Sprite src={passArt('panel-night')} size={[220, 52]} at={[0, -152]}>
      <Text style="lightStrong" text={text} />
    </Sprite>
  </node>
);

export default (
  <Layer name="rivEvivEdavAD" component={rivEvivEdavAD} dim={0.84}>
    <Sprite src={passArt('panel-night')} size={[1040, 560]} with={moving('unroll')}>
      <node size={[1016, 536]} with={[part(Mask)]}>
        <Sprite src={passArt('bg-snow-bridge')} at={[-110, -150]} scale={1.12} />
        <Snow />
        <Prize x={-340} text="专属头像框">
          <Piece art="head-2" size={[172, 172]} />
          <node name="headFrame" size={[210, 210]} />
        </Prize>
        <Prize x={340} text="稀有牌面">
          <Sprite src={passArt('ks_bg_28')} />
        </Prize>
      </node>
      <Headline tone="blue" text="断桥残雪" fontSize={80} at={[0, 200]} />
      <PosterText tone="blue" text="对局升级，领取五十级赛季好礼" at={[0, -112]} size={[420, 42]} />
      <Button
        name="Button_receive"
        kind="gold"
        text="了解详情"
        size={[300, 88]}
        on={calls<rivEvivEdavAD>('onBtnShowRivEvivEdavLayer')}
        at={[0, -192]}
      />
    </Sprite>
    <CloseButton name="Button_close" at={[514, 274]} />
  </Layer>
);
