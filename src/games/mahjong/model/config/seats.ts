export const SEATS = 4;

export const ALL_SEATS: readonly number[] = [0, 1, 2, 3];

/** The local seat of the own player; the next player has 2, the one before him 0. */
export const OWN_LOCAL_SEAT = 1;

export const perSeat = <T>(make: (seat: number) => T): T[] => ALL_SEATS.map(seat => make(seat));

export const isSeat = (seat: number): boolean => ALL_SEATS.includes(seat);
