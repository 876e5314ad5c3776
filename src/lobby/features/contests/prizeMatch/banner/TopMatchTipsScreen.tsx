import { BlockInput, type Clip, ClipPlayer, calls, Edges, part, RichText } from '#engine';
import { Button, Icon, Piece } from '#kit';
import { TopMatchTips } from './topMatchTips';

/** As high as the gap between the lobby's top bar and its game tiles, so that it takes no tap of theirs. */
const SIZE: [number, number] = [860, 70];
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
    with={[part(Edges, { top: 97, keepSafe: true })]}
  >
    <Piece art="cell-on" name="AniNode" size={SIZE} with={[part(ClipPlayer, { clips }), part(BlockInput)]}>
      <Icon icon="trophy" width={54} at={[-384, 1]} />
      <RichText name="richText" fontSize={24} lineHeight={29} bold at={[-44, 1]} />
      <Button
        name="btnSignUp"
        kind="gold"
        text="去报名"
        size={[150, 52]}
        on={calls<TopMatchTips>('onBtnSignUp')}
        at={[342, 1]}
      />
    </Piece>
  </node>
);
