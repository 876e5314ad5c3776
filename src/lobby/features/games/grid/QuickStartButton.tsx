import { calls, Edges, type NodeProps, part } from '#engine';
import type { Puppet } from '#engine/animation/puppets';
import { Button, Text } from '#kit';
import { margin } from '#lobby/base/screens/margins';
import type { MoreGameList } from '../more/moreGameList';

/** What runs over it in the collection edition. */
export const quickStartShine: Puppet = {
  look: 'sweep',
  size: [300, 92],
  animations: { animation2: { seconds: 3 } },
};

/** The shortest way to a table, which its second line names. */
export const QuickStartButton = ({ children, ...props }: NodeProps) => (
  <Button
    name="quickStartBtn"
    kind="gold"
    size={[300, 92]}
    on={calls<MoreGameList>('onQuickStartGameBtn')}
    with={[part(Edges, { right: margin.edge, bottom: 20, keepSafe: true })]}
    {...props}
  >
    {children}
    <Text style="gold" text="快速开始" fontSize={34} at={[0, 16]} />
    <Text name="quickStartGameLabel" style="gold" bold={false} fontSize={20} size={[240, 28]} at={[0, -19]} />
  </Button>
);
