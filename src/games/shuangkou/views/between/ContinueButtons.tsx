import { calls, type NodeProps, part, Toggle } from '#engine';
import { Button, Piece, Text, withTap } from '#kit';
import type { BetweenHands } from '../buttons/BetweenHands';
import type { ResultLayerNew } from '../result/gold/ResultLayerNew';
import { AutoStart } from './AutoStart';

const SIZE: [number, number] = [280, 84];

/**
 * The gold button, with the tick box up to 335 right of its middle. Bind it as `autoStart: AutoStart`. The view
 * has `onReadyCB` (also called by the countdown), `onAutoReadyCB` and `onAutoStartTicked`.
 */
export const ContinueButtons = (props: NodeProps) => (
  <node name="autoStart" active={false} {...props} component={AutoStart}>
    <Button
      name="readyNode"
      kind="gold"
      text="继续游戏"
      size={SIZE}
      on={calls<BetweenHands | ResultLayerNew>('onReadyCB')}
    />
    <Piece
      art="btn-gold"
      size={SIZE}
      {...withTap({ on: calls<BetweenHands | ResultLayerNew>('onAutoReadyCB') }, { name: 'autoStartNode' })}
    >
      <Text style="gold" text="自动开始" at={[-26, 2]} />
      <Text name="autoStartTime" style="amount" fontSize={32} at={[66, 2]} />
    </Piece>
    <node
      name="toggle"
      size={[170, 70]}
      at={[250, -2]}
      with={[part(Toggle, { on: calls<AutoStart>('onBtnToggleCB') })]}
    >
      <Piece art="check-off" at={[-54, 0]}>
        <Piece art="check-on" name="checkmark" />
      </Piece>
      <Text style="scene" text="自动开始" at={[26, 0]} />
    </node>
  </node>
);
