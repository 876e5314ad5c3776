import { Component, component, Edges, fields, type NodeProps, part, Sprite } from '#engine';
import { nearBar } from '#kit';
import { HOSTESS, margin } from '#lobby/base/screens/margins';
import { Figure } from '../roles/Figure';
import { MASCOT } from '../roles/roleConfig';
import { roleData } from '../roles/roleData';
import { RoleFigure } from '../roles/roleFigure';

const ACTIVITIES = 184;
const GAMES = 1334 - HOSTESS - margin.edge;

/** Between the activities and the games, which grow a little on a wide screen. */
export const hostessPlace: NodeProps = {
  size: [0, 460],
  anchor: [0.4, 0.5],
  at: [0, -27],
  with: [part(Edges, { left: ACTIVITIES, right: GAMES - 5, keepSafe: true }), nearBar],
};

/** She stands on a lotus. Her ribbon would need more room than there is. */
export const OnLotus = ({ scale }: { scale: number }) => (
  <>
    <Sprite src="hall:res/texture/scenery/lamp" size={[170, 85]} at={[0, -292 * scale]} />
    <Figure scale={scale} hasRibbon={false} />
  </>
);

@component('HostessView')
class HostessView extends fields(Component, { figure: RoleFigure }) {
  override onEnable(): void {
    this.figure.show(roleData.useId || MASCOT);
  }
}

/** The role in use, on a screen that she only decorates. */
export const Hostess = () => (
  <node name="hostess" component={HostessView} {...hostessPlace}>
    <OnLotus scale={0.8} />
  </node>
);
