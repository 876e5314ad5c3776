import { smallBgPath } from '#framework/bundles/loadImages';
import { HallData } from '#lobby/base/data/hallData';
import { type Prop, PropConfig } from '#lobby/base/props/index';
import { StoreConfig } from '#lobby/base/purchase/index';
import { getBgIndexByPropType } from '#lobby/base/tools/dressIndex';
import { UserData } from '#session/userData';
import type { Standing } from './terms';

/** Wallpapers, table cloths and chat bubbles. */
const kinds = {
  beijin: { type: PropConfig.lobbyBgType, list: 'lobbyFashionBgList' },
  zhuobu: { type: PropConfig.gameBgType, list: 'gameFashionBgList' },
  qipao: { type: PropConfig.tipsType, list: 'lobbyFashionTipsList' },
} as const;

export type DressKind = keyof typeof kinds;
export type BackgroundKind = Exclude<DressKind, 'qipao'>;

/** In the order of the shop. */
export const dressOf = (kind: DressKind): Prop[] =>
  StoreConfig[kinds[kind].list].flatMap(({ propid }) => PropConfig.getPropInfo(propid) ?? []);

export const indexInUse = (kind: DressKind): number => getBgIndexByPropType(kinds[kind].type);

/** When a prop that the player owns will end, in seconds; nothing when he has no time left on it. */
export function ownedUntil({ id }: Prop): number | undefined {
  const end = UserData.getPropInfo(id)?.timeend ?? 0;
  return end > Date.now() / 1000 ? end : undefined;
}

export const smallPicture = ({ pic, picIcon = '' }: Prop): string => `hall:${smallBgPath(pic || picIcon)}`;

export const standingTo = (prop: Prop): Standing => ({
  vipLevel: HallData.getLobbyVipLv(),
  end: ownedUntil(prop),
});
