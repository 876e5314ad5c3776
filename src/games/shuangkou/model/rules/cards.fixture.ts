import { type Cards, faceOf, getCardByValue } from './cardCode';

/** One letter a face; the small and the big joker are s and b. */
const LETTERS = 'A23456789TJQKsb';

/** Such as "3333 TT s". The copies of a face go through the suits. */
export function cardsOf(text: string): number[] {
  const letters = [...text.replaceAll(' ', '')];
  return letters.map((letter, at) => {
    const copy = letters.slice(0, at).filter(other => other === letter).length;
    return getCardByValue(LETTERS.indexOf(letter) + 1, (copy % 4) + 1);
  });
}

export const textOf = (cards: Cards): string => cards.map(card => LETTERS[faceOf(card) - 1]).join('');
