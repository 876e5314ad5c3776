/** The windows, in design units, that every screen must fit. */
export const shapes = {
  '16x9': [1334, 750],
  '4x3': [1334, 1000],
  '20x9': [1667, 750],
} as const;
