import { calls } from '#engine';
import { withTap } from '#kit';
import { hostessPlace, OnLotus } from './Hostess';
import { HallTouchRotation } from './hallTouchRotation';

/** The role in use, between the collection edition's activities and its games. */
export const Mascot = () => (
  <node name="mascot" component={HallTouchRotation} binds={{ roleNode: 'figure' }} {...hostessPlace}>
    <node {...withTap({ on: calls<HallTouchRotation>('onGotoRole') }, { name: 'role', size: [210, 440] })}>
      <OnLotus scale={0.69} />
    </node>
  </node>
);
