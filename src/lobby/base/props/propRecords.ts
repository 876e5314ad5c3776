import { localStore } from '#engine';
import { GlobalData } from '#framework/config/globalData';
import { storedRecord } from '#framework/util/jsonRecord';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { DressType } from './catalogue/prop';

/** The prop that the player has chosen on this device, by dress type. */
export type DressMap = Record<number, number>;

// `HallData` offers all of this as its own. What is stored is kept for each player.

const SEEN = 'USERDATA_PROP_INFO_';
const TOUCHED = 'USERDATA_TOUCH_PROP_INFO_';
const DRESS = 'USERDATA_DRESS_INFO_';

function readIds(key: string): number[] {
  try {
    const ids = JSON.parse(localStore.getItem(key + UserData.userId) ?? '');
    return Array.isArray(ids) ? ids : [];
  } catch {
    return [];
  }
}

const store = (key: string, value: object): void =>
  localStore.setItem(key + UserData.userId, JSON.stringify(value));

/** The props that the bag no longer marks as new. */
export const readLocalPropInfo = (): number[] => readIds(SEEN);
export const saveLocalPropInfo = (ids: number[]): void => store(SEEN, ids);

/** The props that the player has tapped in the bag. */
export function readLocalTouchPropInfo(): number[] {
  const touched = readIds(TOUCHED);
  return touched.length ? touched : readLocalPropInfo();
}
export const saveLocalTouchPropInfo = (ids: number[]): void => store(TOUCHED, ids);

const chosen = visitState((): { dress?: DressMap } => ({}));

/** The whole map, which changes as the player dresses, or the prop of one type. */
export function readLocalDressInfo(): DressMap;
export function readLocalDressInfo(type: number): number | null;
export function readLocalDressInfo(type?: number): DressMap | number | null {
  const dress = (chosen.dress ??= (storedRecord(DRESS + UserData.userId) ?? {}) as DressMap);
  return type === undefined ? dress : (dress[type] ?? null);
}

export function saveLocalDressInfo(map: DressMap): void {
  chosen.dress = map;
  store(DRESS, map);
}

/** What is worn in this run; before that is known, the choice of an earlier one. */
const worn = visitState((): DressMap => ({}));
const wornOr = (type: number): number | null => worn[type] ?? readLocalDressInfo(type);
/** The tables draw it until the next player's props are known. */
let bubble: number | undefined;

export const getHeadFrameId = (): number | null => wornOr(DressType.headFrame);
export const getLobbyBgId = (): number | null => wornOr(DressType.lobbyBackground);
export const getGameBgId = (): number | null => wornOr(DressType.tableBackground);
export const getTipsBgId = (): number | null => bubble ?? readLocalDressInfo(DressType.bubble);

export const setHeadFrameId = (id: number): void => void (worn[DressType.headFrame] = id);
export const setLobbyBgId = (id: number): void => void (worn[DressType.lobbyBackground] = id);
export function setGameBgId(id: number): void {
  worn[DressType.tableBackground] = id;
  GlobalData.gameBgPropId = id;
}
export const setTipsBgId = (id: number): void => void (bubble = id);
