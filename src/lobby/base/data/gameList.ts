import { type GameInfo, GameInfoList } from './gameInfoList';
import { getTreeExtInfo } from './treeSettings';

// The games that the lobby shows. `HallData` offers all of this as its own.

type GameId = number | string;

/** A game in the order of the lobby, with what the client knows of it. */
export type GameRow = Omit<Partial<GameInfo>, 'gameid'> & { gameid: GameId };

/** A tile among the rooms of one game that leads to another game. */
export interface JumpTile {
  gameId: GameId;
  /** The other game. */
  jump: GameId;
  /** Its place among the rooms; without one it is not shown. */
  sort?: number;
  [more: string]: unknown;
}

let gameListConfig: GameRow[] = [];

const isGame = (id: GameId) => (row: GameRow) => String(row.gameid) === String(id);

export function setGameListConfig(list: GameRow[]): void {
  for (const row of list) Object.assign(row, GameInfoList[row.gameid]);
  gameListConfig = list;
}

export const getGameListConfig = (): GameRow[] => gameListConfig;
/** Its place among the games, from 0, or -1. */
export const placeOfGame = (id: GameId): number => gameListConfig.findIndex(isGame(id));
export const getHasLoaclGame = (id: GameId): boolean => placeOfGame(id) >= 0;
export const getGameinfoByGameid = (id: GameId): GameRow | null => gameListConfig.find(isGame(id)) ?? null;
export const getGamenameByGameid = (id: GameId): string => getGameinfoByGameid(id)?.name ?? '';

/** Whether the game helps out its new players. */
export const isSubsidised = (id: GameId): boolean => !!GameInfoList[id]?.subsidisedAs;

/** The tiles that stand among the rooms of a game. */
export function getJumpGame(gameId: GameId): JumpTile[] {
  return jumpTiles().filter(tile => String(tile.gameId) === String(gameId) && getHasLoaclGame(tile.jump));
}

function jumpTiles(): JumpTile[] {
  try {
    const tiles = JSON.parse(getTreeExtInfo('JUMP_GAME') || '[]');
    if (Array.isArray(tiles)) return tiles;
  } catch {}
  console.error("the room tree's JUMP_GAME is no list");
  return [];
}
