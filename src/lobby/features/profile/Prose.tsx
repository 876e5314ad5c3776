import type { NodeProps } from '#engine';
import { Piece, ScrollBox, Text } from '#kit';

interface Props extends NodeProps {
  size: [number, number];
  heading?: string;
  paragraphs?: readonly string[];
}

const MARGIN = 26;

/** A longer text on a sheet of its own, which is scrolled. Children stand below the paragraphs. */
export const Prose = ({ heading, paragraphs = [], children, ...props }: Props) => {
  const [width, height] = props.size;
  return (
    <Piece art="cell" {...props}>
      <ScrollBox size={[width - 2 * MARGIN, height - MARGIN]} spacing={12}>
        {heading ? <Text style="heading" fontSize={28} lineHeight={52} text={heading} /> : null}
        {paragraphs.map(text => (
          <Paragraph text={text} width={width - 2 * MARGIN} />
        ))}
        {children}
      </ScrollBox>
    </Piece>
  );
};

export const Paragraph = ({ width, ...props }: NodeProps & { text?: string; width: number }) => (
  <Text fontSize={24} lineHeight={36} align="left" overflow="wrap" size={[width, 0]} {...props} />
);
