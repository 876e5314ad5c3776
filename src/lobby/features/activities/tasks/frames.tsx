import { type NodeProps, Sprite } from '#engine';
import { Dialog } from '#kit';
import { moving } from '#lobby/base/offer/index';

export const dailyArt = (name: string): string => `hall:res/texture/daily/${name}`;

type DialogProps = Parameters<typeof Dialog>[0];

/** The largest dialog, with lotus flowers on both sides of its title. */
export const LotusDialog = ({ children, ...props }: DialogProps) => (
  <Dialog
    size={[1000, 620]}
    behind={<Sprite name="lotus" src={dailyArt('title-lotus')} at={[0, 332]} />}
    {...props}
  >
    {children}
  </Dialog>
);

/** Shines behind what can be claimed. */
export const Glow = (props: NodeProps) => (
  <node name="glow" {...props}>
    <Sprite src={dailyArt('slot-glow')} size={props.size} with={moving('pulse')} />
  </node>
);
