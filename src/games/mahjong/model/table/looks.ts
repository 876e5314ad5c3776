import type { HallServices } from '#framework/hall';

/** A prop to throw at another player, and how many the player owns. */
type TableProp = NonNullable<ReturnType<HallServices['PropConfig']['getPropInfo']>> & {
  count: number;
};

/** How the players look and sound. */
export interface Looks {
  /** By server seat. */
  dialectType: number[];
  headURL: string[];
  /** By local seat. */
  headVip: number[][];
  cardTipsType: (number | undefined)[];
  roleType: (number | undefined)[];
  /** By user id. */
  headMap: Map<number, { headid: number; headUrl: string }>;
  props: TableProp[];
  lastTip?: { tip: string; at: number };
}

export const newLooks = (): Looks => ({
  dialectType: [],
  headURL: [],
  headVip: [],
  cardTipsType: [],
  roleType: [],
  headMap: new Map(),
  props: [],
});
