import { type Layer, moves, type Puppet } from '#engine';
import { lasting } from '../effects/swashes';

const { after, fadeIn, go, hops, pop, wave } = moves;

export const centreArt = (name: string): string => `42092:res/texture/centre/${name}`;

/** The lit side of the compass, drawn for the own seat. */
export const turnPuppet: Puppet = lasting(1400, [
  { art: centreArt('compass-lit'), at: [0, -3], move: wave('opacity', 0.78, 1, 1400) },
]);

const TUMBLES = [1, 2, 3].map(n => centreArt(`dice-tumble-${n}`));
const LANDS = 700;

/** The second die is a little behind the first. */
function die(value: number, index: number): Layer {
  const side = index ? 1 : -1;
  return {
    at: [side * 50, side * -6],
    from: index * 50,
    move: [go('x', side * 150, 0, LANDS), fadeIn(90)],
    layers: [
      { art: centreArt('fx-shadow'), at: [0, -36] },
      {
        art: index ? TUMBLES : [...TUMBLES].reverse(),
        scale: 0.9,
        until: LANDS,
        fade: 0,
        move: [hops([90], 320), after(320, hops([40], 230)), after(550, hops([12], 150))],
      },
      {
        name: `chipNode${index + 1}`,
        art: centreArt(`dice-${value}`),
        from: LANDS,
        move: [pop(1.2, 160), go('angle', side * 24, side * -5, 220, 'backOut')],
      },
    ],
  };
}

export const dicePuppet = (values: number[]): Puppet => lasting(1200, values.map(die));
