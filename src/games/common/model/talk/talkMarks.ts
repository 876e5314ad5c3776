import { localStore } from '#engine';
import { UserData } from '#session/userData';

export type TalkTab = 'phrases' | 'emotions';

const MARKS: Record<TalkTab, string> = { phrases: 'text', emotions: 'sound' };

const keyOf = (tab: TalkTab, gameId: number): string => `gameTalk${MARKS[tab]}${gameId}${UserData.numid}`;

/** A tab of the chat is new, and has a red dot, until the player has opened it once in this game. */
export const isTabNew = (tab: TalkTab, gameId: number): boolean =>
  localStore.getItem(keyOf(tab, gameId)) !== '1';

export const hasNewTab = (gameId: number): boolean =>
  isTabNew('phrases', gameId) || isTabNew('emotions', gameId);

export const markTabSeen = (tab: TalkTab, gameId: number): void =>
  localStore.setItem(keyOf(tab, gameId), '1');
