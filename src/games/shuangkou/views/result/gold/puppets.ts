import { type Layer, moves, type Puppet, type PuppetAnimation } from '#engine';
import { type Mood, RESULT_ART } from '#games/common/views/result/index';
import { art } from '#kit';
import { EndType } from '../../../model/gameDefine';
import { resultArt } from '../../tableArt';
import { banner } from '../banner';

const { fadeIn, go, pop, slideIn, wave } = moves;

const KOUS: Readonly<Record<number, string | undefined>> = {
  [EndType.EndType_DanKou]: 'dk',
  [EndType.EndType_PingKou]: 'pk',
};

/** The intro is this with "_1", and what stays after it this with "_2". */
export function introName(endType: number, hasWon: boolean): string {
  if (endType === EndType.EndType_TaoPao) return 'tp';
  if (endType === EndType.EndType_ChaoDi) return 'cd';
  return (hasWon ? 'sl' : 'sb') + (KOUS[endType] ?? 'sk');
}

/** When the parts of the screen come in, in per cent. */
export const CUES = { add_08: 4, add_05: 14, add_01: 18, add_04: 44, add_02: 52, add_03: 60, add_06: 68 };

function board(name: string, mood: Mood, title: string, words: string): [string, PuppetAnimation][] {
  const crest: Layer = { art: `${RESULT_ART}crest-${mood}`, at: [0, 262] };
  const panel: Layer = { art: art('panel'), size: [880, 404], at: [0, -36] };
  const ribbon: Layer = { ...banner(mood, words), at: [0, 162] };
  const word: Layer = { art: `title-${title}`, at: [0, 268], scale: 0.96 };
  const entering = [
    { ...crest, from: 140, move: [slideIn(0, -90, 320), pop(0.7, 320)] },
    { ...panel, move: [fadeIn(120), pop(0.9, 220)] },
    { ...ribbon, from: 80, move: [fadeIn(100), go('scaleX', 0.3, 1, 260, 'backOut')] },
    { ...word, from: 300, move: moves.stamp(2.3, 240) },
  ];
  return [
    [`${name}_1`, { seconds: 1.2, events: CUES, layers: entering }],
    [
      `${name}_2`,
      { seconds: 2.4, layers: [crest, panel, ribbon, { ...word, move: wave('scale', 0.98, 1.02, 2400) }] },
    ],
  ];
}

/** The panel with its crest, banner and title. */
export const boardPuppet: Puppet = {
  folder: resultArt(),
  animations: Object.fromEntries([
    ...Object.entries({ sk: 'double', dk: 'single', pk: 'level' }).flatMap(([kou, title]) => [
      ...board(`sl${kou}`, 'win', `${title}-win`, '胜利'),
      ...board(`sb${kou}`, 'loss', `${title}-loss`, '失败'),
    ]),
    ...board('cd', 'win', 'sweep', '本局结束'),
    ...board('tp', 'win', 'escape', '本局结束'),
  ]),
};
