import type { Node } from '#engine';
import { offerAmount } from '#framework/format/amounts';
import { Piece, Text } from '#kit';
import { Fitted, moving } from '#lobby/base/offer/index';
import { awardPicture } from './awardLook';
import { type CardConfig, CardTypeString, type Total } from './monthConfig';

export const WIDTH = 624;
const GAP = 12;

interface Props {
  title: string;
  totals: readonly Total[];
  y: number;
}

function TotalsRow({ title, totals, y }: Props) {
  const step = (WIDTH + GAP) / totals.length;
  return (
    <node at={[0, y]}>
      <Text style="heading" fontSize={26} text={title} anchor={[0, 0.5]} at={[-WIDTH / 2, 84]} />
      {totals.map(({ type, num }, i) => (
        <Piece
          art="cell"
          size={[step - GAP, 118]}
          at={[(i - (totals.length - 1) / 2) * step, 0]}
          with={moving('appear', 0.04 * i)}
        >
          <Fitted picture={awardPicture(type, num)} size={[step * 0.44, 96]} at={[-step * 0.23, 2]} />
          <Text
            style="quiet"
            text={type === 'head' ? '头像框' : CardTypeString[type]}
            anchor={[0, 0.5]}
            at={[step * 0.02, 18]}
          />
          <Text
            style="amount"
            fontSize={26}
            text={type === 'head' ? `${num}日` : `x${offerAmount(num)}`}
            align="left"
            size={[step * 0.39, 36]}
            anchor={[0, 0.5]}
            at={[step * 0.02, -16]}
          />
        </Piece>
      ))}
    </node>
  );
}

/** Lays out what the logins and the tasks of a whole period bring. */
export function showTotals(place: Node, { days, awardTotalBase, awardTotalTask }: CardConfig): void {
  place.destroyAllChildren();
  place.addChild((<TotalsRow title={`登录奖励(${days}日总计)`} totals={awardTotalBase} y={96} />).build());
  place.addChild((<TotalsRow title={`任务奖励(${days}日总计)`} totals={awardTotalTask} y={-78} />).build());
}
