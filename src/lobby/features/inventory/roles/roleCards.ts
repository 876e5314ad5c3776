import { type Prop, PropConfig } from '#lobby/base/props/index';
import { getPropEndTimeStr } from '#lobby/base/props/lasting';
import { UserData } from '#session/userData';

/** What the role screen, the shop and the bag know of a role. */
export interface RoleCard {
  id: number;
  propInfo: Prop;
  isOwn: boolean;
  isUse: boolean;
  /** What is left of it, when it is owned. */
  endTime?: string;
}

function roleCard(propInfo: Prop): RoleCard {
  const { id } = propInfo;
  const owned = UserData.getPropInfo(id);
  const isUse = UserData.dressPropInfo[PropConfig.roleType]?.props_id === id;
  return { id, propInfo, isOwn: !!owned, isUse, endTime: owned && getPropEndTimeStr(owned.timeend) };
}

const allCards = (): RoleCard[] => Object.values(PropConfig.roleProp).map(roleCard);

export const cardsByQuality = (): RoleCard[] =>
  allCards().sort((a, b) => (b.propInfo.quality ?? 0) - (a.propInfo.quality ?? 0));

export const cardsMissingFirst = (): RoleCard[] =>
  allCards().sort((a, b) => Number(a.isOwn) - Number(b.isOwn));
