import { type Cards, CardValue, faceOf, strCardValue } from '../../model/rules/cardCode';

const { CV_A, CV_2, CV_SJ, CV_BJ } = CardValue;

/** The counter's columns, strongest first. */
export const COUNTED_FACES = [CV_BJ, CV_SJ, CV_2, CV_A, 13, 12, 11, 10, 9, 8, 7, 6, 5, 4, 3];

/** How many cards of a face the two packs hold besides those that were seen. */
export const unseen = (face: number, seen: Cards): number =>
  (face >= CV_SJ ? 2 : 8) - seen.filter(card => faceOf(card) === face).length;

/** A seat's plays, newest first, without suits and passes. */
export function recordLine(plays: readonly Cards[]): string {
  const written = plays
    .filter(play => play.length)
    .map(play => play.map(card => strCardValue[faceOf(card)]).join(''));
  return `${written
    .reverse()
    .map(play => `${play}  `)
    .join('')} `;
}
