/** A point of the table: the origin is the middle of the screen, and y points up. */
export type At = [x: number, y: number];

/** A tile at scale 1: its face, and the side that shows below or above it. */
export const TILE = { width: 88, face: 120, depth: 18, height: 138 };

/**
 * Where things stand on a table of 1334 x 750; a larger screen only adds felt around it. Lists go by view: the own
 * seat, right, top, left. Points are the centres of sprites, but of tiles that lie face up the centres of their faces.
 */
export const LAYOUT = {
  compass: [0, 74] as At,
  wallCount: [-160, 74] as At,
  jokerPlate: [160, 72] as At,
  joker: { at: [181, 78] as At, scale: 0.48 },
  heads: [
    [-604, -156],
    [592, 232],
    [-342, 327],
    [-592, 232],
  ] as At[],
  /** Where a seat's moves are called out: its claims, its discard before the flight, its win. */
  calls: [
    [0, -150],
    [372, 74],
    [0, 232],
    [-372, 74],
  ] as At[],

  /** At the end of a hand: where the lightning strikes the winner, his title, and each seat's score. */
  endings: [
    { strike: [612, -290], title: [0, 10], score: [0, -150] },
    { strike: [486, -20], title: [350, 74], score: [310, 74] },
    { strike: [0, 330], title: [0, 180], score: [0, 232] },
    { strike: [-486, -20], title: [-350, 74], score: [-310, 74] },
  ] as { strike: At; title: At; score: At }[],
  dice: [0, -70] as At,
  /** Over the top wall, between the top seat's plate and the buttons. */
  marquee: { at: [122, 298] as At, size: [700, 48] as At, scale: 0.84 },

  roomPlate: [-540, 330] as At,
  roundCounter: [-540, 317] as At,
  buttons: {
    menu: [622, 330] as At,
    exit: [542, 330] as At,
    rules: [462, 330] as At,
    chat: [622, -160] as At,
    ting: [542, -160] as At,
    flow: [-382, -156] as At,
    /** Between the own wall or discards and the hand that has been laid down. */
    start: [0, -232] as At,
    doubleCard: [336, -182] as At,
    bankrupt: [450, -182] as At,
  },
  seals: { right: 440, y: -166, step: 102 },
  popupFoot: [58, -168] as At,

  /** `end` is the last tile of a row, at the side where the drawn one joins it `gap` apart. */
  ownHand: { end: 469.5, y: -300, step: 89, gap: 39, raise: 30 },
  ownLaidHand: { right: 642, y: -314, scale: 0.72, gap: 16 },
  topHand: { left: -135, y: 341, scale: 0.38, gap: 10 },
  sideHand: { x: 486, top: 244, leftTop: 244, scale: 0.56, step: 22.4, gap: 14 },
  /** The left one lies higher, since it ends above the own name. */
  sideLaidHand: { x: 486, top: 262, leftTop: 282, scale: 0.32, gap: 10 },

  melds: [
    { first: [-547, -314], step: [204, 0], scale: 0.72 },
    { first: [592, 84], step: [0, -55], scale: 0.4 },
    { first: [307, 344], step: [-112, 0], scale: 0.4 },
    { first: [-592, 84], step: [0, -55], scale: 0.4 },
  ] as { first: At; step: At; scale: number }[],

  /** A line runs `along` from `first`; the next one lies `outwards` of it. */
  rivers: [
    { first: [-198, -36], along: [44, 0], outwards: [0, -63.5] },
    { first: [286, -80.75], along: [0, 63.5], outwards: [44, 0] },
    { first: [198, 189], along: [-44, 0], outwards: [0, 63.5] },
    { first: [-286, 236.75], along: [0, -63.5], outwards: [-44, 0] },
  ] as { first: At; along: At; outwards: At }[],
  riverScale: 0.5,

  /** The own wall stands a little to the left, clear of a third seal. */
  walls: [
    { middle: [-34, -162], along: [1, 0], scale: 0.3 },
    { middle: [445, 74], along: [0, 1], scale: 0.26 },
    { middle: [0, 296], along: [-1, 0], scale: 0.24 },
    { middle: [-445, 74], along: [0, -1], scale: 0.26 },
  ] as { middle: At; along: At; scale: number }[],
};
