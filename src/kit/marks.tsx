import type { NodeProps } from '#engine';
import { Piece } from './Piece';
import { Text } from './Text';

interface DotProps extends NodeProps {
  /** Without a number the dot is small; the child "Label" shows it. */
  count?: number;
}

/** Something new waits here. */
export const RedDot = ({ count, ...props }: DotProps) => {
  if (!count) return <Piece art="reddot" size={[26, 26]} {...props} />;
  return (
    <Piece art="reddot" size={[count > 9 ? 46 : 34, 34]} {...props}>
      <Text
        name="Label"
        style="light"
        bold
        fontSize={20}
        text={count > 99 ? '99+' : String(count)}
        at={[0, 1]}
      />
    </Piece>
  );
};

interface BadgeProps extends NodeProps {
  text: string;
}

/** A short red word at the corner of a tile. */
export const Badge = ({ text, ...props }: BadgeProps) => (
  <Piece art="badge" size={[text.length * 21 + 26, 38]} {...props}>
    <Text name="Label" style="light" bold fontSize={20} text={text} at={[0, 2]} />
  </Piece>
);
