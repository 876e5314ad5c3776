import { Label, type NodeProps, type Settings } from '#engine';
import { labelStyle, type TextStyleName } from './textStyles';

type Props = NodeProps & Settings<Label> & { style?: TextStyleName };

/** A text in one of the shared styles. With a `size` and no other word on it, it shrinks into that box. */
export const Text = ({ style = 'body', ...props }: Props) => (
  <Label overflow={props.size ? 'shrink' : 'none'} {...labelStyle(style)} {...props} />
);
