import { type Prop, PropConfig } from '#lobby/base/props/index';
import { StoreConfig } from '#lobby/base/purchase/index';
import { UserData } from '#session/userData';
import type { TileFace } from './tileFace';

export const soldProps = (): Prop[] =>
  StoreConfig.lobbyPropProducts.map(({ propid }) => PropConfig.lobbyNormalProp[propid]);

/** With what a prop is paid, and how much of that the player has. */
export const purseFor = ({ buyType }: Prop) =>
  buyType === 'zuanshi'
    ? ({ unit: '钻石', icon: 'diamond', balance: UserData.yb } as const)
    : ({ unit: '金币', icon: 'coin', balance: Number(UserData.sr) || 0 } as const);

export const propTile = (prop: Prop, place: number): TileFace => ({
  key: `prop_${place}`,
  plate: 'jade',
  picture: `hall:${prop.pic}`,
  pictureSize: [150, 150],
  name: prop.name,
  price: `${prop.price}`,
  currency: purseFor(prop).icon,
});
