import type { NodeProps } from '#engine';
import { type Handler } from '#engine';
import { Icon, Piece, RedDot, Row, Text, withTap } from '#kit';

interface Props extends NodeProps {
  size: [number, number];
  text: string;
  on: Handler;
  data: number;
  isChosen: boolean;
  hasDot: boolean;
  isLocked?: boolean;
  /** How it looks while it is not chosen. */
  plain?: string;
}

/** One of the screen's pages, or one of the days of the tasks. */
export function Tab({ text, on, data, isChosen, hasDot, isLocked, plain = 'tab-off', ...props }: Props) {
  const [width, height] = props.size;
  const fontSize = height > 70 ? 28 : 24;
  const look = isChosen
    ? ({ style: 'title', outline: '' } as const)
    : ({ style: 'strong', color: '#6B4A2E' } as const);
  return (
    <Piece art={isChosen ? 'tab-on' : plain} {...(isChosen ? props : withTap({ on, data }, props))}>
      <Row spacing={4}>
        {isLocked ? <Icon icon="lock" width={26} /> : null}
        <Text {...look} fontSize={fontSize} text={text} />
      </Row>
      {hasDot ? <RedDot at={[width / 2 - 8, height / 2 - 6]} /> : null}
    </Piece>
  );
}
