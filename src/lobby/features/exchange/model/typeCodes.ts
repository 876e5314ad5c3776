// A product's type code says with single decimal digits what it is and where it is listed.

/** Counted from the right, from 1. */
export const digit = (code: number, place: number): number => Math.floor(code / 10 ** (place - 1)) % 10;

/** Goes to the player's mobile number. */
export const onCheckNowRankTypeIsFictitious = (code = 0): boolean => [2, 3].includes(digit(code, 7));

/** Is delivered inside the game. */
export const onCheckNowRankTypeIsGame = (code: number): boolean => digit(code, 4) === 1;

/** Only the last two digits stay; the others make it goods of a welfare activity. */
const checkRealTypeById = (code: number): number => 100_100 + (code % 100);

const FIRST_ACTIVITY_ID = 10_000;

export const typeOf = ({ nID, nType }: { nID: number; nType: number }): number =>
  nID >= FIRST_ACTIVITY_ID ? checkRealTypeById(nType) : nType;
