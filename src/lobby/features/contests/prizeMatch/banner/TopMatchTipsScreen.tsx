import { BlockInput, type Clip, ClipPlayer, calls, Edges, part, RichText } from '#engine';
import { Button, Icon, Piece } from '#kit';
import { TopMatchTips } from './topMatchTips';

const SIZE: [number, number] = [860, 92];
const AWAY = 200;

const clips: Record<string, Clip> = {
  slideDown: { seconds: 0.35, motions: [{ y: { 0: AWAY, 100: [0, 'backOut'] }, opacity: { 0: 0, 40: 1 } }] },
  slideUp: { seconds: 0.25, motions: [{ y: { 0: 0, 100: [AWAY, 'quadIn'] }, opacity: { 60: 1, 100: 0 } }] },
};

export default (
  <node
    name="topMatchTips"
    component={TopMatchTips}
    size={SIZE}
    with={[part(Edges, { top: 96, keepSafe: true })]}
  >
    <Piece art="cell-on" name="AniNode" size={SIZE} with={[part(ClipPlayer, { clips }), part(BlockInput)]}>
      <Icon icon="trophy" width={72} at={[-376, 2]} />
      <RichText name="richText" fontSize={25} lineHeight={32} bold at={[-44, 1]} />
      <Button
        name="btnSignUp"
        kind="gold"
        text="去报名"
        size={[160, 64]}
        on={calls<TopMatchTips>('onBtnSignUp')}
        at={[334, 0]}
      />
    </Piece>
  </node>
);
