// The anchors by seat, on a screen of the design's size.

export const HAND_PLACES = [
  { x: 0, y: -272, scale: 0.926 },
  { x: 380, y: 136, scale: 0.8 },
  { x: 106, y: 234, scale: 0.7 },
  { x: -358, y: 136, scale: 0.8 },
];

/** The plays step aside for hands that lie open, and the last one for what comes after the hand. */
export const PLAY_PLACES = {
  usual: [
    { x: 0, y: -62, scale: 1 },
    { x: 327, y: 56, scale: 1 },
    { x: 0, y: 176, scale: 1 },
    { x: -299, y: 56, scale: 1 },
  ],
  aside: [
    { x: 0, y: -108, scale: 0.8 },
    { x: 162, y: 34, scale: 0.76 },
    { x: 0, y: 138, scale: 0.8 },
    { x: -140, y: 34, scale: 0.76 },
  ],
  last: [
    { x: 0, y: 40, scale: 0.9 },
    { x: 327, y: 56, scale: 1 },
    { x: 0, y: 76, scale: 0.9 },
    { x: -299, y: 56, scale: 1 },
  ],
};
