import { type Layer, moves, type Puppet, Skeleton } from '#engine';
import { passArt } from './art';

const FLAKES = 20;
const [WIDTH, HEIGHT] = [1600, 1060];

/** Each falls at its own pace, and sets out from its own height. */
function flake(i: number): Layer {
  const every = 7000 + ((i * 1700) % 5000);
  const share = 0.02 + ((i * 0.618) % 0.96);
  const [from, lands] = [HEIGHT * (share - 0.5), Math.round(every * share)];
  return {
    art: passArt('snowflake'),
    at: [WIDTH * ((i + 0.5) / FLAKES - 0.5), 0],
    scale: 0.2 + (i % 4) * 0.1,
    move: [
      {
        y: {
          0: from,
          [lands]: [-HEIGHT / 2, 'linear'],
          [lands + 1]: [HEIGHT / 2, 'step'],
          [every]: [from, 'linear'],
        },
        every,
      },
      moves.wave('x', -20, 20, every / 2),
    ],
  };
}

const snow: Puppet = { layers: Array.from({ length: FLAKES }, (_, i) => flake(i)) };

export const Snow = () => <Skeleton name="snow" puppet={snow} startAnimation="animation" />;
