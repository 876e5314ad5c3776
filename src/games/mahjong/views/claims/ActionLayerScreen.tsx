import { calls, Skeleton, Sprite } from '#engine';
import { withTap } from '#kit';
import { LAYOUT } from '../tiles/layout';
import { ActionLayer } from './ActionLayer';
import { SEALS, type Seal } from './claimOptions';
import { callPuppet, SEAL_ART } from './puppets';

const NAMES: Record<Seal, string> = {
  win: 'btn_hu',
  chow: 'btn_chi',
  pung: 'btn_peng',
  kong: 'btn_gang',
  pass: 'btn_guo',
};

/** The outer node comes and goes, the inner one gives way to the finger. */
const SealButton = ({ seal }: { seal: Seal }) => (
  <node name={seal} active={false}>
    <Sprite
      name={NAMES[seal]}
      src={SEAL_ART[seal]}
      {...withTap({ on: calls<ActionLayer>('onSeal'), data: seal })}
    />
  </node>
);

export default (
  <node name="actionLayer" component={ActionLayer}>
    {LAYOUT.calls.map((at, view) => (
      <Skeleton name={`playerAct_${view}`} at={at} puppet={callPuppet} active={false} />
    ))}
    <node name="actSelfNode">
      {SEALS.map(seal => (
        <SealButton seal={seal} />
      ))}
    </node>
  </node>
);
