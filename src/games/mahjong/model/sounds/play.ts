import { sound } from '#framework/sound/sound';
import { GAME_ID_STR } from '../config/gameConfig';
import { TableData2 } from '../table/TableData2';
import { SoundConfig } from './SoundConfig2';

/** Once, and from the game's bundle unless another is named. No path is silence. */
export function playSound(path?: string, bundle = GAME_ID_STR): void {
  if (path) sound.playEffect(path, false, bundle);
}

export const playPress = (): void => playSound(SoundConfig.AUDIO_EFFECT_TPMJ_BTN_PRESS);

/** A server seat calls a tile, a meld or a win in its own voice. */
export function callOut(seat: number, voiceKey: number): void {
  const { path, name } = TableData2.getAutioSpeakPath(seat, voiceKey);
  playSound(path, name);
}
