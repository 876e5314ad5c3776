import { moves, type Puppet, type PuppetAnimation } from '#engine';
import { labelStyle, Score } from '#kit';
import { effectArt } from '../tableArt';
import { FLIGHT_SECONDS } from './bombPuppets';

const { after, go, pop, slideIn } = moves;
const folder = effectArt();

const ribbon = (art: string, text: string, outline: string): PuppetAnimation => ({
  seconds: 0.98,
  layers: [
    {
      art,
      until: 980,
      move: [slideIn(-80, 0, 180), after(780, go('x', 0, 60, 200, 'quadIn'))],
      layers: [{ text, font: { ...labelStyle('title'), outline }, at: [36, 0] }],
    },
  ],
});

/** By the cards of each rank in the run. */
export const RUN_ANIMATIONS: Readonly<Record<number, string | undefined>> = {
  1: 'ani_shunzi',
  2: 'ani_jiemeidui',
  3: 'ani_santuobei',
};

export const runs: Puppet = {
  folder,
  animations: {
    ani_shunzi: ribbon('ribbon-straight', '顺子', '#14507F'),
    ani_jiemeidui: ribbon('ribbon-pairs', '连对', '#8A1F3C'),
    ani_santuobei: ribbon('ribbon-triples', '三连张', '#3D1F73'),
  },
};

export const linesAnimation = (lines: number): string => `ani_${lines - 3}_${lines}xian`;

/** The plate waits for its bomb to arrive. */
export function linesPlate(lines: number): Puppet {
  const grade = lines >= 8 ? 3 : lines >= 6 ? 2 : 1;
  const from = FLIGHT_SECONDS * 1000;
  const until = from + (grade === 3 ? 1300 : 1000);
  const isWide = lines >= 10;
  return {
    folder,
    layers: [
      {
        art: `lines-plate-${grade}`,
        from,
        until,
        move: pop(),
        layers: [
          { node: <Score text={String(lines)} maxWidth={64} />, at: [isWide ? -32 : -30, 0] },
          { art: 'word-lines', scale: 0.8, at: [isWide ? 32 : 24, 0] },
        ],
      },
    ],
    animations: { [linesAnimation(lines)]: { seconds: until / 1000 } },
  };
}
