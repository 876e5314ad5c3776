import { list, u8 } from '#net/messages/declare';

export const SEATS = 4;

/** Card ids, one byte each; 0 is a hidden card. */
export const cards = { ucCount: u8, ucCards: list(u8, 'ucCount') };
