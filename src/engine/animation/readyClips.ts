import type { Clip } from './clips';

/** Clips that every node can play by name. */
export const readyClips: Record<string, Clip> = {
  open: {
    seconds: 0.18,
    motions: [{ scale: { 0: 0.9, 100: [1, 'quadOut'] }, opacity: { 0: 0, 100: 1 } }],
  },
  fadeIn: { seconds: 0.2, motions: [{ opacity: { 0: 0, 100: 1 } }] },
  fadeOut: {
    seconds: 0.15,
    motions: [{ scale: { 0: 1, 100: [0.94, 'quadIn'] }, opacity: { 0: 1, 100: 0 } }],
  },
  pop: {
    seconds: 0.36,
    motions: [{ scale: { 0: 0.5, 100: [1, 'backOut'] }, opacity: { 0: 0, 40: 1 } }],
  },
  drop: {
    seconds: 0.45,
    motions: [{ y: { 0: 120, 100: [0, 'bounceOut'] }, opacity: { 0: 0, 25: 1 } }],
  },
  shake: {
    seconds: 0.4,
    motions: [{ x: { 0: 0, 15: -10, 35: 9, 55: -6, 75: 4, 100: 0 } }],
  },
  float: {
    seconds: 2.4,
    loops: true,
    motions: [{ y: { 0: 0, 50: [10, 'sineInOut'], 100: [0, 'sineInOut'] } }],
  },
  pulse: {
    seconds: 1.2,
    loops: true,
    motions: [{ scale: { 0: 1, 50: [1.06, 'sineInOut'], 100: [1, 'sineInOut'] } }],
  },
  blink: {
    seconds: 1,
    loops: true,
    motions: [{ opacity: { 0: 1, 50: [0.35, 'sineInOut'], 100: [1, 'sineInOut'] } }],
  },
  spin: { seconds: 1.1, loops: true, motions: [{ angle: { 0: 0, 100: -360 } }] },
};
