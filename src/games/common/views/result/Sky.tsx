import { type Layer, moves, type NodeProps, type Puppet, part, Skeleton, Sprite } from '#engine';
import { art } from '#kit';
import { Cover } from '#kit/cover';
import { type Mood, RESULT_ART } from './resultArt';

const { fadeIn, spin, sway } = moves;

const FALL = 6000;

/** A sheet of confetti that falls without end; `late` is the part of a fall by which it follows the first. */
export const confetti = (x: number, late: number): Layer => ({
  art: `${RESULT_ART}confetti`,
  at: [x, 0],
  from: late * FALL,
  move: [
    { y: { 0: 520, [FALL]: -260 }, opacity: { 0: 0, 400: 1, 4500: 1, [FALL]: 0 }, every: FALL },
    sway(4, 3000),
  ],
});

export const rays = (at: [number, number], width: number): Layer => ({
  art: art('rays'),
  at,
  size: [width, width],
  move: spin(30_000),
});

const sky = (mood: Mood, more: Layer[] = []) => ({
  seconds: 3600,
  layers: [
    {
      move: fadeIn(),
      layers: [{ node: <Sprite src={`${RESULT_ART}sky-${mood}`} with={[part(Cover)]} /> }, ...more],
    },
  ],
});

const sunshine = [rays([-450, 70], 1000), rays([190, 250], 760)];

const puppet: Puppet = {
  animations: {
    win: sky('win', [
      ...sunshine,
      confetti(-400, 0),
      confetti(300, 0.05),
      confetti(-300, 0.5),
      confetti(420, 0.55),
    ]),
    calm: sky('win', sunshine),
    loss: sky('loss'),
  },
};

/** Fills the screen behind a result. Bind it as a `Skeleton` and loop "win", "loss", or "calm": a win without confetti. */
export const Sky = (props: NodeProps) => <Skeleton name="sky" puppet={puppet} {...props} />;
