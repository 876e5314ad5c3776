/*
 * Joins the catalogue's tables, to find a prop by its id or to list them all.
 */
import { tableCloths, wallpapers } from './backgrounds';
import { cardBacks } from './cardBacks';
import { headFrames } from './headFrames';
import { normalProps } from './normalProps';
import { byId, type Prop } from './prop';
import { roles } from './roles';
import { bubbles, chatPacks } from './tableTalk';

export const lobbyDress = byId(...wallpapers, ...headFrames, ...cardBacks, ...chatPacks);

/** Without the coupons. No id is in two of them. */
const tables = [normalProps, lobbyDress, tableCloths, bubbles, roles];

export const allProps = (): Prop[] => tables.flatMap(table => Object.values(table));

/**
 * The test is on the entry and not on the id, so wallpaper 0 is found too, by 0 as by '0'. An
 * unknown id gives undefined.
 */
export const findProp = (id: number | string): Prop | undefined => tables.find(table => table[id])?.[id];
