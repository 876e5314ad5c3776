/** Partners sit opposite each other, and the turn goes upwards. */
export const SEATS: readonly number[] = [0, 1, 2, 3];

export const nextSeat = (seat: number): number => (seat + 1) % SEATS.length;
export const partnerOf = (seat: number): number => (seat + 2) % SEATS.length;
export const onOneSide = (a: number, b: number): boolean => a % 2 === b % 2;
export const opponentsOf = (seat: number): number[] => SEATS.filter(other => !onOneSide(seat, other));

export const sum = (numbers: readonly number[]): number => numbers.reduce((total, n) => total + n, 0);
