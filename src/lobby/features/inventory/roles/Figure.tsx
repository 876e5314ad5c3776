import { type NodeProps, Skeleton } from '#engine';
import { FIGURE_SIZE } from './figures';
import { RoleFigure } from './roleFigure';

/** The place of a role, 480 x 660 unless it is scaled. */
export const Figure = (props: NodeProps) => (
  <node name="figure" size={FIGURE_SIZE} {...props} component={RoleFigure}>
    <Skeleton name="skeleton" size={FIGURE_SIZE} />
  </node>
);
