import { calls, component, Sprite } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { Button } from '#kit';
import { moving, Poster } from '#lobby/base/offer/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { propLook } from '../../common/propLook';
import type { PrizeFace } from '../awardFaces';
import { AwardItem } from '../items/AwardItem';
import { treasureArt } from '../items/parts';
import { report, tapped } from '../report';

const showpieces: PrizeFace[] = [
  { look: propLook(120393), name: '限定头像框', amount: '永久', grade: '2', intro: '' },
  { look: { picture: 'res/texture/shop/gold-6' }, name: '海量金币', amount: '大奖', grade: '1', intro: '' },
  { look: propLook(120394), name: '限定牌面', amount: '永久', grade: '2', intro: '' },
];

/** Invites to the hunt when the player comes into the lobby. */
@component('TreasureFaceView')
class TreasureFaceView extends baseUI {
  override start(): void {
    report('SHOW_FACE', '拍脸图曝光');
  }

  onBtnGo(): void {
    tapped('BTN_FACE_GO', '拍脸图点击前往寻宝');
    this.close();
    openFeature('TreasureView');
  }

  override onBtnClose(): void {
    report('BTN_FACE_CLOSE', '拍脸图点击关闭');
    super.onBtnClose();
  }
}

const openBox = (
  <node with={moving('float')}>
    {['box-lid-open', 'box-light', 'box-hoard', 'box-body'].map(name => (
      <Sprite src={treasureArt(name)} scale={0.9} />
    ))}
  </node>
);

export default (
  <Poster
    name="TreasureFaceView"
    component={TreasureFaceView}
    tone="red"
    hero={{ own: openBox }}
    title="新春寻宝"
    line="每天免费抽3次，十连必得稀有"
  >
    {showpieces.map((face, i) => (
      <AwardItem
        face={face}
        nameColor="#FFFBF0"
        at={[156 * (i - 1), 0]}
        with={moving('appear', 0.2 + 0.08 * i)}
      />
    ))}
    <Button
      kind="gold"
      text="前往寻宝"
      size={[320, 92]}
      at={[0, -186]}
      on={calls<TreasureFaceView>('onBtnGo')}
    />
  </Poster>
);
