import { HallData } from '../data/hallData';
import { dressOffers } from '../props/dressOffers';
import { type Prop, PropConfig } from '../props/propConfig';

const { lobbyBgType, gameBgType, tipsType, lobbyFashionBgProp, gameFashionBgProp, gameTipsProp } = PropConfig;

interface Kind {
  worn: () => number | null;
  /** The shop's list. */
  list: keyof typeof dressOffers;
  props: Readonly<Record<number, Prop>>;
}

/** By dress type. */
const kinds: Record<number, Kind> = {
  [lobbyBgType]: { worn: HallData.getLobbyBgId, list: 'lobbyFashionBgList', props: lobbyFashionBgProp },
  [gameBgType]: { worn: HallData.getGameBgId, list: 'gameFashionBgList', props: gameFashionBgProp },
  [tipsType]: { worn: HallData.getTipsBgId, list: 'lobbyFashionTipsList', props: gameTipsProp },
};

/** Where the worn dress of a type stands in the shop; one that isn't sold counts as the first one of all players. */
export function getBgIndexByPropType(type: number = lobbyBgType): number {
  const { worn, list, props } = kinds[type] ?? kinds[lobbyBgType];
  const id = worn();
  const offered = Object.entries(dressOffers[list]).find(([, { propid }]) => propid === id);
  return offered ? Number(offered[0]) : (Object.values(props).find(prop => prop.isDef)?.index ?? 0);
}
