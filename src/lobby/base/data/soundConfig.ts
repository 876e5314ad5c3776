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
