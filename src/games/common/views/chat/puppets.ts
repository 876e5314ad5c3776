import { type Layer, type Move, moves, type Puppet, scatter } from '#engine';
import { type Emotion, ZW_PATH_EMOTION } from '#games/common/model/talk/talkSets';
import { art } from '#kit';

const { pop, sway, wave } = moves;

const SHOWN_MS = 2200;

const hopping: Move[] = [
  { y: { 0: 0, 180: [10, 'quadOut'], 360: [0, 'quadIn'] }, every: 360 },
  {
    scaleY: { 0: 0.94, 140: 1.04, 300: 1, 360: 0.94 },
    scaleX: { 0: 1.04, 140: 0.98, 300: 1, 360: 1.04 },
    every: 360,
  },
];
const trembling: Move[] = [wave('x', -3, 3, 90), wave('scale', 1, 1.07, 700)];
const swaying: Move[] = [sway(5, 900), wave('scaleY', 0.97, 1.03, 450)];

const pictures = (buns: number[], mascots: number[]): string[] => [
  ...buns.map(n => `btn_bq_moren${n}`),
  ...mascots.map(n => `btn_bq_xn${n}`),
];
const GLAD = pictures([3, 5, 6, 7], [3, 5, 7, 10]);
const UPSET = pictures([4, 10, 12], [2, 11]);

const stars = scatter(
  { art: art('icon-star'), size: [24, 24], from: 80 },
  { count: 6, reach: 96, ms: 700, fall: 14 },
);

/** "once" pops up, moves and fades; "held" moves for as long as it is looked at. */
export function emotionPuppet({ txt }: Emotion): Puppet {
  const isGlad = GLAD.includes(txt);
  const move = isGlad ? hopping : UPSET.includes(txt) ? trembling : swaying;
  const figure: Layer = { art: txt, pivot: [0, -60], move };
  const once: Layer = { until: SHOWN_MS, move: pop(0.4), layers: [figure] };
  return {
    folder: ZW_PATH_EMOTION,
    size: [128, 128],
    animations: {
      once: { seconds: SHOWN_MS / 1000, layers: isGlad ? [...stars, once] : [once] },
      held: { seconds: 1.8, layers: [figure] },
    },
  };
}
