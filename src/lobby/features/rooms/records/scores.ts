import { recordAmount } from '#framework/format/amounts';
import { dealNickNameShort } from '#framework/format/names';
import type { BoxRoomRecord } from '#session/rooms/gameRecords';
import { UserData } from '#session/userData';

/** Wider names would be too small to read in a player's column. */
const WIDEST_NAME = 10;

export const columnName = (name: string): string => dealNickNameShort(name, WIDEST_NAME);

/** The player's own column stands out among those of these players. */
export const columnColor = (players: readonly number[], column: number): string =>
  Number(players[column]) === Number(UserData.numid) ? '#924614' : '#000000';

export const totalOf = ({ winLost }: BoxRoomRecord, column: number): number =>
  winLost.reduce((sum, scores) => sum + (scores[column] ?? 0), 0);

export const LOSS = '#14695D';
/** Wins are red, as all that the player gets. */
export const scoreColor = (score: number): string => (score > 0 ? '#B52E25' : score < 0 ? LOSS : '#3A2414');

export const signed = (score: number): string => (score > 0 ? `+${score}` : String(score));

/** As +1.2万, from above 10000 on. */
export const shortScore = (score: number): string => (score > 0 ? '+' : '') + recordAmount(score);
