import { type NodeProps, part, Skeleton } from '#engine';
import { FIGURE_SIZE } from './figures';
import { RoleFigure } from './roleFigure';

/** The place of a role, 480 x 660 unless it is scaled. */
export const Figure = ({ hasRibbon = true, ...props }: NodeProps & { hasRibbon?: boolean }) => (
  <node name="figure" size={FIGURE_SIZE} {...props} with={[part(RoleFigure, { hasRibbon })]}>
    <Skeleton name="skeleton" size={FIGURE_SIZE} />
  </node>
);
