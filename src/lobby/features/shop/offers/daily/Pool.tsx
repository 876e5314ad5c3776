import type { Node, NodeProps } from '#engine';
import { roundedAmount } from '#framework/format/amounts';
import { art, Piece, Text } from '#kit';
import { Fitted, moving, Stamp, shopArt } from '#lobby/base/offer/index';
import type { DaySale } from './daySale';

const COLUMNS = 3;
const PLACES = 6;
const DRAWN = 1;

export const goldText = (gold: number): string => roundedAmount(Math.round(gold), 1_000_000);

interface Props extends NodeProps {
  prize: DaySale['pools'][number];
  /** Its place in the pool, whose prizes grow. */
  place: number;
  sureGold: number;
}

const PoolCell = ({ prize: { rate, state }, place, sureGold, ...props }: Props) => (
  <Piece art={place === PLACES - 1 ? 'cell-on' : 'cell'} name="prize" size={[146, 114]} {...props}>
    <node opacity={state === DRAWN ? 50 : 255}>
      <Fitted
        picture={rate ? shopArt(`gold-${place || 1}`) : art('icon-ticket')}
        size={[84, 58]}
        at={[0, 25]}
      />
      {state === DRAWN ? null : (
        <>
          <Text
            style="quiet"
            fontSize={20}
            text={rate ? goldText(sureGold * rate) : '免费抽一次'}
            at={[0, -14]}
          />
          <Text
            style="amount"
            fontSize={22}
            text={rate ? `加赠${Math.round(100 * rate)}%` : '明日免单'}
            at={[0, -38]}
          />
        </>
      )}
    </node>
    {state === DRAWN ? <Stamp /> : null}
  </Piece>
);

/** Lays out the prizes that a draw can bring. The first time they come one after the other. */
export function showPool(place: Node, { pools, unit, price }: DaySale): void {
  const isFirst = !place.children.length;
  place.destroyAllChildren();
  for (const [i, prize] of pools.slice(0, PLACES).entries()) {
    const at: [number, number] = [((i % COLUMNS) - 1) * 154, -Math.floor(i / COLUMNS) * 120];
    const entrance = isFirst ? moving('appear', 0.06 * i) : [];
    place.addChild(
      (<PoolCell prize={prize} place={i} sureGold={unit * price} at={at} with={entrance} />).build(),
    );
  }
}
