import { type Layer, type Move, moves, type Puppet, type Skeleton } from '#engine';
import { rankArt } from '#lobby/base/ranks/index';

const { fadeIn, go, grow, slideIn, spin, sway } = moves;

const folder = rankArt('');

/** Once it has come, then for ever. */
export function enterAndIdle(skeleton: Skeleton): void {
  skeleton.setCompleteListener(
    ({ name }) => name === 'animation1' && skeleton.setAnimation(0, 'animation2', true),
  );
  skeleton.setAnimation(0, 'animation1');
}

const beams = (move: Move | Move[]): Layer[] =>
  [false, true].map(flip => ({
    flip,
    layers: [{ art: 'stage-beam', at: [-152, 35], scale: 0.9, angle: 20, pivot: [0, 300], move }],
  }));

const ring: Layer = { art: 'stage-ring', at: [0, 35], scale: 1.1 };

/** The lights go on, and their events call the rest of the screen. */
export const lights: Puppet = {
  folder,
  animations: {
    animation1: {
      seconds: 1.5,
      events: {
        add_01: 2,
        add_02: 10,
        add_03: 18,
        add_04: 28,
        add_05: 38,
        add_06: 48,
        add_07: 56,
        add_08: 64,
        add_09: 72,
      },
      layers: [
        { ...ring, move: fadeIn(300) },
        ...beams([fadeIn(500), go('angle', -24, 0, 1400, 'sineInOut')]),
      ],
    },
    animation2: { seconds: 3, layers: [ring, ...beams(sway(6, 3000))] },
  },
};

const step = (place: number, x: number, y: number): Layer => ({ art: `podium-${place}`, at: [x, y] });
const steps = [step(3, 168, -193), step(2, -168, -179), step(1, 0, -170)];

export const podium: Puppet = {
  folder,
  animations: {
    animation1: {
      seconds: 0.6,
      layers: steps.map((layer, i) => ({ ...layer, from: i * 140, move: slideIn(0, -70, 260) })),
    },
    animation2: { seconds: 1, layers: steps },
  },
};

const rays: Layer = { art: 'resources:res/texture/kit/rays', size: [270, 270], opacity: 0.7 };

/** Behind a winner's wreath. */
export const halo: Puppet = {
  animations: {
    animation1: { seconds: 0.4, layers: [{ ...rays, move: [fadeIn(200), grow(0.4, 1, 400)] }] },
    animation2: { seconds: 1, layers: [{ ...rays, move: spin(16_000) }] },
  },
};
