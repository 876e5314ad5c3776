import { type NodeProps, Sprite } from '#engine';
import { Text } from '#kit';

export const FLOW = { width: 800, row: 42, column: 170, titleX: -340 };

export const columnX = (seat: number): number => -195 + seat * FLOW.column;

const GAIN = '#F14C23';
const NO_GAIN = '#41CC47';

interface Props extends NodeProps {
  title: string;
  /** By server seat; a hand that is still to be played has none. */
  scores?: readonly number[];
  fontSize?: number;
}

/** One ruled line of the score sheet. */
export const FlowRow = ({ title, scores = [], fontSize = 26, ...props }: Props) => (
  <node size={[FLOW.width, FLOW.row]} {...props}>
    <Sprite color="#9B7A58" opacity={70} size={[FLOW.width, 1.5]} at={[0, FLOW.row / 2]} />
    <Text
      name="INDEX"
      style="strong"
      color="#6B4A2E"
      fontSize={fontSize - 2}
      text={title}
      at={[FLOW.titleX, 0]}
    />
    {scores.map((score, seat) => (
      <Text
        name={`SCORE${seat}`}
        style="strong"
        fontSize={fontSize}
        color={score > 0 ? GAIN : NO_GAIN}
        text={String(score)}
        at={[columnX(seat), 0]}
      />
    ))}
  </node>
);
