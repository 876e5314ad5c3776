import type { Prefab } from '#engine';
import { TIP_GREY, TIP_ORANGE, TipText } from '#games/common/views/result/index';
import { Text } from '#kit';
import type { Term } from './explanations';

const TERM = { width: 132, height: 70 };
const BONUS = { width: 250, height: 34 };

/** The place of the n-th of so many things that lie around the middle. */
const spread = (n: number, count: number, step: number): number => (n - (count - 1) / 2) * step;

export const plainTip = (text: string): Prefab => <TipText text={text} />;

export function sumsTip(sums: Term[][]): Prefab {
  const columns = Math.max(...sums.map(({ length }) => length));
  return (
    <node size={[columns * TERM.width, sums.length * TERM.height]}>
      {sums.map((terms, line) => (
        <node at={[0, -spread(line, sums.length, TERM.height)]}>
          {terms.map(([caption, value], i) => (
            <node at={[spread(i, columns, TERM.width), 0]}>
              <Text text={caption} fontSize={20} color={TIP_GREY} at={[0, 17]} />
              <Text
                style="strong"
                text={value}
                color={i ? '#3A2414' : TIP_ORANGE}
                size={[104, 34]}
                at={[0, -14]}
              />
            </node>
          ))}
          <Text style="strong" text="=" color={TIP_GREY} at={[spread(0.5, columns, TERM.width), -14]} />
        </node>
      ))}
    </node>
  );
}

export const bonusTip = (bonuses: Term[]): Prefab => (
  <node size={[BONUS.width, bonuses.length * BONUS.height]}>
    {bonuses.map(([caption, gold], line) => (
      <node at={[0, -spread(line, bonuses.length, BONUS.height)]}>
        <Text text={caption} fontSize={22} color={TIP_GREY} anchor={[0, 0.5]} at={[-BONUS.width / 2, 0]} />
        <Text text={gold} fontSize={22} bold color={TIP_ORANGE} anchor={[1, 0.5]} at={[BONUS.width / 2, 0]} />
      </node>
    ))}
  </node>
);
