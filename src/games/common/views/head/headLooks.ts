import { Hall } from '#framework/hall';
import { isWeChatMode } from '#framework/util/builds';
import { NO_WECHAT_HEAD } from '../../model/noWeChatHead';

export interface HeadInfo {
  headid?: number;
  headUrl?: string;
}

/** A path in the lobby's bundle, or an address. In the mini-game an `address` that names nothing gives its default. */
export function headPath({ headid, headUrl }: HeadInfo, address?: string): string {
  if (isWeChatMode() && (address === '' || address === NO_WECHAT_HEAD))
    return `res/texture/game/${NO_WECHAT_HEAD}`;
  return Hall.lobbyHeadController.getUserHeadPath(undefined, headid, headUrl);
}

const HEADFRAME_KING_ID = 120208;
const HEADFRAME_MASTER_ID = 120209;
const HEADFRAME_VIP_ID = 120182;
const TOP_VIP_LEVEL = 10;

const isTitle = (id: number): boolean => id === HEADFRAME_KING_ID || id === HEADFRAME_MASTER_ID;

interface Dress {
  title?: number;
  frame?: { id: number; animation: string };
}

/** Of each kind the last prop counts, and any other frame goes before that of the VIPs. */
export function dressOf(propIds: readonly number[], vipLevel: number): Dress {
  const title = propIds.filter(isTitle).at(-1);
  const id = propIds.filter(prop => !isTitle(prop) && prop !== HEADFRAME_VIP_ID).at(-1);
  if (id) return { title, frame: { id, animation: 'animation' } };
  if (!propIds.includes(HEADFRAME_VIP_ID)) return { title };
  const level = Math.min(vipLevel || 1, TOP_VIP_LEVEL);
  return { title, frame: { id: HEADFRAME_VIP_ID, animation: `animation${level}` } };
}
