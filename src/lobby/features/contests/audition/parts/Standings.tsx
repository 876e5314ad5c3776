import type { NodeProps } from '#engine';
import { Row, Text } from '#kit';
import { RankRow } from '#lobby/base/ranks/index';

/** Where the columns of a board of this width stand. */
export const columnsIn = (width: number) => ({
  name: 86 - width / 2,
  score: width * 0.025,
  award: width * 0.335,
});

export const Headings = ({ width, ...props }: NodeProps & { width: number }) => {
  const { name, score, award } = columnsIn(width);
  return (
    <node {...props}>
      {Object.entries({ 玩家排名: name, 积分: score, 奖励: award }).map(([text, x]) => (
        <Text style="heading" fontSize={22} text={text} at={[x, 0]} />
      ))}
    </node>
  );
};

/** A player's name and score; the children tell his prize. */
export const StandingRow = ({ width, children }: NodeProps & { width: number }) => {
  const { name, score } = columnsIn(width);
  const nameWidth = score - name - 52;
  return (
    <RankRow size={[width, 74]}>
      <Text
        name="txtName"
        style="strong"
        align="left"
        overflow="wrap"
        lineHeight={30}
        size={[nameWidth, 0]}
        at={[name + nameWidth / 2, 0]}
      />
      <Text name="txtScore" style="strong" color="#14695D" fontSize={24} size={[96, 38]} at={[score, 0]} />
      {children}
    </RankRow>
  );
};

interface FigureProps extends NodeProps {
  caption?: string;
  /** The names of the two labels. */
  labels: [caption: string, value: string];
}

/** A caption and its value on a night-blue plate, from the left on. */
export const Figure = ({ caption = '', labels, ...props }: FigureProps) => (
  <Row spacingX={12} anchor={[0, 0.5]} {...props}>
    <Text name={labels[0]} style="light" text={caption} />
    <Text name={labels[1]} style="number" fontSize={30} color="#FFE49A" />
  </Row>
);
