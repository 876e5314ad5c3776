import { calls, Edges, part } from '#engine';
import { withTap } from '#kit';
import { margin } from '#lobby/base/screens/margins';
import { Figure } from '../roles/Figure';
import { HallTouchRotation } from './hallTouchRotation';

const place = part(Edges, { left: margin.left, verticalCenter: -30, keepSafe: true });

/** The role in use, between the collection edition's activities and its games. */
export const Mascot = () => (
  <node
    name="mascot"
    component={HallTouchRotation}
    binds={{ roleNode: 'figure' }}
    size={[margin.mascot, 420]}
    with={[place]}
  >
    <node
      {...withTap(
        { on: calls<HallTouchRotation>('onGotoRole') },
        { name: 'role', size: [margin.mascot - 30, 420] },
      )}
    >
      <Figure scale={0.64} />
    </node>
  </node>
);
