import { ClipPlayer, calls, part, Sprite } from '#engine';
import { Button, CloseButton, Layer, Piece, Text } from '#kit';
import { TurningRays } from '../TurningRays';
import { MessageBoxBag } from './messageBoxBag';

export default (
  <Layer name="messageBoxBag" component={MessageBoxBag} dim={0.86}>
    <node name="AniNode" with={[part(ClipPlayer, { defaultClip: 'open', playOnLoad: true })]}>
      <TurningRays width={760} at={[0, 24]} />
      <Piece art="panel-title" size={[380, 80]} at={[0, 266]}>
        <Sprite name="sprTitle" size={[198, 53]} />
      </Piece>
      <Sprite name="sprProp" size={[224, 304]} angle={-8} at={[0, 24]} />
      <Text name="desc" style="scene" fontSize={26} at={[0, -180]} />
      <Button
        name="btnUse"
        kind="gold"
        text="使用"
        size={[290, 88]}
        on={calls<MessageBoxBag>('onBtnUse')}
        at={[0, -262]}
      />
      <CloseButton at={[300, 266]} />
    </node>
  </Layer>
);
