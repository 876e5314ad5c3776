import { type Layer, moves, type Puppet } from '#engine';
import { Head } from '#kit';
import { centreArt, seatArt } from '../tableArt';

const { bob, spin, sway, wave } = moves;

const ROUND_MS = 4000;
const RADIUS = 150;

/** It is carried round, and turns back by as much. */
const circling = (who: Layer, x: number, y: number): Layer => ({
  ...who,
  at: [x * RADIUS, y * RADIUS],
  move: { angle: { 0: 0, [ROUND_MS]: 360 }, every: ROUND_MS },
});

const vacant: Layer = { art: seatArt('seat-empty') };

export const matching: Puppet = {
  folder: centreArt(),
  layers: [
    { art: 'match-pond' },
    { art: 'match-lotus', move: [spin(20_000), wave('scale', 0.94, 1, 2000)] },
    {
      move: spin(ROUND_MS),
      layers: [
        circling({ node: <Head head={1} /> }, 0, 1),
        circling(vacant, 1, 0),
        circling({ node: <Head head={4} /> }, 0, -1),
        circling(vacant, -1, 0),
      ],
    },
  ],
  animations: { animation: { seconds: ROUND_MS / 1000 } },
};

export const robot: Puppet = {
  layers: [{ art: 'hall:res/texture/parts/robot', pivot: [0, -60], move: [bob(4, 1600), sway(4, 3200)] }],
  animations: { animation: { seconds: 3.2 } },
};
