import { calls, Edges, part, RichText, Skeleton, Sprite } from '#engine';
import { AwardScenery, Button, fill, Layer, Piece, Row, Text, withTap } from '#kit';
import { AwardBox, LARGEST } from './awardBox';
import { AwardItem } from './awardItem';

/** The pictures are seen in their own size when the row is drawn at its largest. */
const Item = () => (
  <node name="item" component={AwardItem} size={[140, 140]} scale={1 / LARGEST} active={false}>
    <node
      name="Act_Icon"
      at={[0, -36]}
      with={[part(Skeleton, { puppet: { look: 'burst', size: [290, 290] } })]}
    />
    <Piece art="cell-on" size={[188, 212]} at={[0, -36]} />
    <Sprite name="Pic_award" />
    <RichText
      name="Label_award"
      fontSize={22}
      color="#6B4A2E"
      overflow="shrink"
      size={[172, 74]}
      at={[0, -89]}
    />
  </node>
);

export default (
  <Layer name="awardBox" component={AwardBox} dim={0.84}>
    <AwardScenery />
    <node {...withTap({ on: calls<AwardBox>('onBtnClose') }, { name: 'closeArea', with: [fill] })} />
    <node name="items" at={[0, -27]} />
    <Item />
    <Row
      spacing={36}
      size={[1000, 92]}
      alignX="center"
      with={[part(Edges, { bottom: 64, horizontalCenter: 0 })]}
    >
      <Button
        name="btnVideo"
        text="多领1000金币"
        icon="play"
        size={[320, 92]}
        on={calls<AwardBox>('onBtnVideo')}
      />
      <Button
        name="btnTake"
        kind="gold"
        text="开心收下"
        size={[300, 92]}
        on={calls<AwardBox>('onBtnClose')}
      />
      <Button
        name="ZW_Define_Btn"
        kind="gold"
        text="前往对局"
        size={[300, 92]}
        on={calls<AwardBox>('onBtnDefine')}
      />
    </Row>
    <Text
      name="ZW_Label_tips"
      style="light"
      fontSize={22}
      text="点击任意位置退出"
      with={[part(Edges, { bottom: 18, horizontalCenter: 0 })]}
    />
  </Layer>
);
