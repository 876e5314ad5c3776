import { isSameId, type MailRecord } from './mails';

export const FIRST_PAGE = 3;

/** The mails of some kinds, as far as they have come. */
export interface Pile {
  mails: MailRecord[];
  /** How many there are to come to. */
  total: number;
  /** A mail that arrives during a pull pushes the others back, so that one of them comes twice. */
  duplicates: number;
}

export const emptyPile = (): Pile => ({ mails: [], total: 0, duplicates: 0 });

/** Answers whether another page is to be had. */
export function addPage(pile: Pile, page: readonly MailRecord[], total = pile.total): boolean {
  const before = pile.duplicates;
  for (const mail of page) {
    if (pile.mails.some(held => isSameId(held.mailid, mail.mailid))) pile.duplicates++;
    else pile.mails.push(mail);
  }
  pile.total = pile.duplicates > before ? total - pile.duplicates : total;
  return page.length > 0 && pile.mails.length < pile.total;
}
