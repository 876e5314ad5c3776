import { moves, type Puppet } from '#engine';
import { art } from '#kit';

const { bob, spin, sway, wave } = moves;

const SPARKLE = 'hall:res/texture/shop/sparkle';
const body = { art: 'hall:res/texture/parts/robot', scale: 0.8 };

const twinkle = (at: [number, number], every: number) => ({
  art: SPARKLE,
  size: [36, 36] as [number, number],
  at,
  move: wave('scale', 0.3, 1.1, every),
});

/** "animation1" while it waits, "animation2" while it draws. */
export const robot: Puppet = {
  animations: {
    animation1: { seconds: 2.4, layers: [{ ...body, move: bob(5, 2400) }] },
    animation2: {
      seconds: 1.2,
      layers: [
        { ...body, move: [sway(9, 600), bob(6, 300)] },
        twinkle([-62, 34], 600),
        twinkle([64, -26], 400),
      ],
    },
  },
};

/** Stands where the picture will be. */
export const drawing: Puppet = {
  animations: {
    animation: {
      seconds: 6,
      layers: [
        { art: art('rays'), size: [250, 250], move: spin(6000) },
        {
          layers: [twinkle([0, 84], 1000), twinkle([-73, -42], 750), twinkle([73, -42], 600)],
          move: spin(3000),
        },
      ],
    },
  },
};
