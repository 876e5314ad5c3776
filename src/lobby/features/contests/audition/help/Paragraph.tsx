import { Text } from '#kit';

/** The size of each of the help screen's pages. */
export const PAGE: [number, number] = [710, 530];

interface Props {
  name?: string;
  text?: string;
  isHeading?: boolean;
}

export const Paragraph = ({ isHeading, ...props }: Props) => (
  <Text
    style={isHeading ? 'heading' : 'body'}
    fontSize={isHeading ? 28 : 24}
    align="left"
    overflow="wrap"
    size={[PAGE[0], 0]}
    {...props}
  />
);
