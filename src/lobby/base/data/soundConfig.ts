import { sound } from '#framework/sound/sound';

/** The sounds of the lobby, in the bundle "hall". */
export const SoundConfig = {
  /** The lobby's music. */
  hallbg: 'res/sound/Public/bg',
  back: 'res/sound/Public/back',
  btn: 'res/sound/Public/btn',
  /** Of every button in the lobby. */
  clickBtn: 'res/sound/Public/button',
  goldAward: 'res/sound/Public/award',
  shake: 'res/sound/Public/shake1',
  drawSound: 'res/sound/Public/sd_effect_themeaward',
  luckBoxShake: 'res/sound/Public/sk_effect_luckybox_hd',
  luckBoxAward1: 'res/sound/Public/sk_effect_luckybox_bigwin1',
  luckBoxAward2: 'res/sound/Public/sk_effect_luckybox_bigwin2',
} as const;

export const playClick = (): void => sound.playEffect(SoundConfig.clickBtn, false, 'hall');
