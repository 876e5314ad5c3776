type At = [x: number, y: number];

export interface SeatPlaces {
  head: At;
  headWidth: number;
  /** Of the name and the coins. */
  plate: At;
  /** Of the cards that are left, and later of the rank. */
  count: At;
  /** A side seat's stands where its play will lie: the row above belongs to the contests. */
  clock: At;
  /** Of "准备" and "不出", where the seat's play would lie. */
  mark: At;
}

/** By local seat, on a screen of the design's size. */
export const SEAT_PLACES: readonly SeatPlaces[] = [
  {
    head: [-604, -112],
    headWidth: 80,
    plate: [-497, -112],
    count: [-384, -44],
    clock: [-99, -100],
    mark: [0, -16],
  },
  { head: [592, 92], headWidth: 80, plate: [592, 24], count: [500, 94], clock: [420, 90], mark: [396, 64] },
  { head: [-112, 322], headWidth: 71, plate: [-9, 322], count: [98, 322], clock: [176, 320], mark: [0, 208] },
  {
    head: [-592, 92],
    headWidth: 80,
    plate: [-592, 24],
    count: [-500, 94],
    clock: [-420, 90],
    mark: [-396, 64],
  },
];
