import { moves } from '#engine';
import { effectArt, lasting, liveWord, swash } from './swashes';

const { fadeIn, go, stamp } = moves;

/** How a hand ends that nobody has won. */
export const noWinPuppets = {
  drawn: lasting(1500, [
    {
      until: 1500,
      layers: [
        swash('ink'),
        { art: effectArt('word-draw'), from: 100, move: stamp() },
        {
          art: effectArt('title-cloud'),
          at: [200, -84],
          scale: 0.8,
          move: [go('x', -40, 40, 1500), fadeIn(400)],
        },
      ],
    },
  ]),
  escaped: lasting(2000, [{ until: 2000, layers: [swash('ink'), liveWord('逃跑', 'ink')] }]),
};
