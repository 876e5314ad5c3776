/*
 * Draws a cell that can be tapped, with the text and a mirrored "back" icon placed by the cell's
 * size.
 */
import type { NodeProps } from '#engine';
import { type TapProps, withTap } from './Button';
import { Icon, Piece } from './Piece';
import { Text } from './Text';

interface Props extends NodeProps, Pick<TapProps, 'on' | 'data'> {
  text: string;
}

/** Leads on to a page, such as an agreement. */
export const LinkRow = ({ text, on, data, ...props }: Props) => {
  // At 340 wide, the text gets 244 and the arrow stands at 134.
  const [width, height] = props.size ?? [340, 68];
  return (
    <Piece art="cell" size={[width, height]} {...withTap({ on, data }, props)}>
      <Text name="Label" style="strong" color="#0F4F47" text={text} size={[width - 96, 36]} at={[-14, 1]} />
      <Icon icon="back" width={32} scale={[-1, 1]} at={[width / 2 - 36, 1]} />
    </Piece>
  );
};
