import { dealBigNum } from '#framework/format/amounts';

/** Gold or diamonds as the player reads them everywhere in the lobby. */
export const purseText = (amount: unknown): string => dealBigNum(Number(amount) || 0, 2);
