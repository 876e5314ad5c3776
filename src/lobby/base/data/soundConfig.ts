import { setSounds } from '#engine';
import { effects } from '#framework/sound/effects';
import { A5, B5, D5, E5, row, tone } from '#framework/sound/tones';
import { lake } from './music';

export { playClick } from '#framework/sound/playClick';

/** The sounds of the lobby, in the bundle "hall". */
export const SoundConfig = {
  /** The lobby's music. */
  hallbg: 'res/sound/Public/bg',
  back: 'res/sound/Public/back',
  btn: 'res/sound/Public/btn',
  goldAward: 'res/sound/Public/award',
  shake: 'res/sound/Public/shake1',
  drawSound: 'res/sound/Public/sd_effect_themeaward',
  luckBoxShake: 'res/sound/Public/sk_effect_luckybox_hd',
  luckBoxAward1: 'res/sound/Public/sk_effect_luckybox_bigwin1',
  luckBoxAward2: 'res/sound/Public/sk_effect_luckybox_bigwin2',
} as const;

const back = { loud: 0.45, tones: [tone('wood', 880, 0, 0.07), tone('wood', 660, 0.05, 0.09, 0.8)] };
const shake = { loud: 0.4, tones: row('wood', [D5, A5, E5, B5, D5, A5, E5, B5], 0.085, 0.1) };

setSounds([
  [SoundConfig.hallbg, lake],
  [SoundConfig.back, back],
  [SoundConfig.btn, effects.click],
  [SoundConfig.goldAward, effects.award],
  [SoundConfig.shake, shake],
  [SoundConfig.drawSound, effects.award],
  [SoundConfig.luckBoxShake, shake],
  [SoundConfig.luckBoxAward1, effects.award],
  [SoundConfig.luckBoxAward2, effects.award],
]);
