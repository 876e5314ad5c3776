import { setSounds } from '#engine';
import { effects } from '#framework/sound/effects';
import { tileEffects, tileMusic } from './tileSounds';

const MAH = 'res/sound/Mah';

/** The table's music and effects, in the game's bundle. */
export const SoundConfig = {
  AUDIO_MUSIC_TPMJ_SCENE: `${MAH}/tpmj_music_scene`,
  AUDIO_EFFECT_TPMJ_TAKE_FIRST: `${MAH}/tpmj_effect_take_first`,
  AUDIO_EFFECT_TPMJ_PLAY_MAH: `${MAH}/tpmj_effect_play_mah`,
  AUDIO_EFFECT_TPMJ_CHOOSE_MAH: `${MAH}/tpmj_effect_choose_mah`,
  AUDIO_EFFECT_TPMJ_THROW_THIP: `${MAH}/tpmj_effect_throw_chip`,
  AUDIO_EFFECT_TPMJ_START_GAME: `${MAH}/tpmj_effect_start_game`,
  AUDIO_EFFECT_TPMJ_LOSE: `${MAH}/tpmj_effect_lose`,
  AUDIO_EFFECT_TPMJ_HU_0X: `${MAH}/tpmj_effect_hu_0x`,
  AUDIO_EFFECT_TPMJ_HU_1X: `${MAH}/tpmj_effect_hu_1x`,
  AUDIO_EFFECT_TPMJ_HU_2X: `${MAH}/tpmj_effect_hu_2x`,
  AUDIO_EFFECT_TPMJ_HU_4X: `${MAH}/tpmj_effect_hu_4x`,
  AUDIO_EFFECT_TPMJ_HU_8X: `${MAH}/tpmj_effect_hu_8x`,
  AUDIO_EFFECT_TPMJ_CLOCK: `${MAH}/clock`,
  AUDIO_EFFECT_TPMJ_BTN_PRESS: `${MAH}/button`,
  AUDIO_EFFECT_TPMJ_ACTION_TIPS: `${MAH}/action_tips`,
  clickBtn: 'btn_clicked',
} as const;

setSounds([
  [SoundConfig.AUDIO_MUSIC_TPMJ_SCENE, tileMusic],
  [SoundConfig.AUDIO_EFFECT_TPMJ_TAKE_FIRST, tileEffects.tiles],
  [SoundConfig.AUDIO_EFFECT_TPMJ_PLAY_MAH, tileEffects.tile],
  [SoundConfig.AUDIO_EFFECT_TPMJ_CHOOSE_MAH, effects.pick],
  [SoundConfig.AUDIO_EFFECT_TPMJ_THROW_THIP, tileEffects.dice],
  [SoundConfig.AUDIO_EFFECT_TPMJ_START_GAME, effects.start],
  [SoundConfig.AUDIO_EFFECT_TPMJ_LOSE, effects.lose],
  [SoundConfig.AUDIO_EFFECT_TPMJ_HU_0X, effects.lose],
  [/tpmj_effect_hu_\dx$/, effects.win],
  [SoundConfig.AUDIO_EFFECT_TPMJ_CLOCK, effects.tick],
  [SoundConfig.AUDIO_EFFECT_TPMJ_BTN_PRESS, effects.click],
  [SoundConfig.clickBtn, effects.click],
]);
