import { type Node, type NodeProps, part, Sprite } from '#engine';
import { offerAmount } from '#framework/format/amounts';
import { Piece, Text } from '#kit';
import { FitInside } from '#kit/fitInside';
import { PropConfig } from '../props/propConfig';
import { type ChargeItem, ChargeItemType, getIconLevel } from '../tools/chargeItems';
import { moving } from './motion';
import { shopArt } from './shopArt';

/** One thing that an offer brings. */
export interface Prize {
  /** An address. */
  picture?: string;
  name: string;
  amount: string;
}

/** A heap that grows with the amount; on a poster even the smallest gift is worth a look. */
export const goldHeap = (gold: number): string =>
  shopArt(`gold-${Math.min(6, getIconLevel('gold', gold * 4) + 1)}`);

/** Stand for props that have only an animation. */
const emblems: Partial<Record<number, string>> = { 120188: 'res/texture/public/Head/caishen' };

export const propPicture = (id = 0): string | undefined => {
  const path = PropConfig.getPropInfo(id)?.pic || emblems[id];
  return path && `hall:${path}`;
};

export function prizeOf({ type, propid = 0, value = 0 }: ChargeItem): Prize {
  const amount = `×${offerAmount(value)}${type === ChargeItemType.PROP_TIME ? '天' : ''}`;
  if (type === ChargeItemType.GOLD) return { picture: goldHeap(value), name: '金币', amount };
  if (type === ChargeItemType.ZUANSHI) return { picture: shopArt('diamond-3'), name: '钻石', amount };
  return { picture: propPicture(propid), name: PropConfig.getPropInfo(propid)?.name ?? '道具', amount };
}

/** A picture of any shape, as large as the `size` allows. */
export const Fitted = ({ picture, ...props }: NodeProps & { picture?: string }) => (
  <node name="picture" {...props}>
    {picture ? <Sprite name="icon" src={picture} with={[part(FitInside)]} /> : null}
  </node>
);

const ROW = 460;
const GAP = 16;

/** Its nodes "picture", "name" and "num" can also be filled later. */
export const PrizeCell = ({
  picture,
  name,
  amount,
  width = 176,
  ...props
}: Partial<Prize> & NodeProps & { width?: number }) => (
  <Piece art="cell-on" name="prize" size={[width, 208]} {...props}>
    <Fitted picture={picture} size={[width - 40, 116]} at={[0, 36]} />
    <Text name="name" style="quiet" text={name} size={[width - 20, 30]} at={[0, -44]} />
    <Text name="num" style="amount" text={amount} size={[width - 20, 36]} at={[0, -76]} />
  </Piece>
);

/** The place of a poster's prizes. */
export const Prizes = (props: NodeProps) => <node name="prizes" at={[0, -18]} {...props} />;

/** Lays prizes side by side, one after the other. */
export function showPrizes(place: Node, prizes: readonly Prize[]): void {
  const step = Math.min(200 + GAP, (ROW + GAP) / prizes.length);
  const width = prizes.length === 1 ? 300 : step - GAP;
  place.destroyAllChildren();
  for (const [i, prize] of prizes.entries()) {
    const x = (i - (prizes.length - 1) / 2) * step;
    const cell = <PrizeCell {...prize} width={width} at={[x, 0]} with={moving('appear', 0.06 * i)} />;
    place.addChild(cell.build());
  }
}
