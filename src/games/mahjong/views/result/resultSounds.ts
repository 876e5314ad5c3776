import { callOut, playSound } from '../../model/sounds/play';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import { TableData2 } from '../../model/table/TableData2';
import type { Ending } from './outcome';

const TOP_MULTIPLE = 8;

const OWN_WINS: Partial<Record<number, string>> = {
  1: SoundConfig.AUDIO_EFFECT_TPMJ_HU_1X,
  2: SoundConfig.AUDIO_EFFECT_TPMJ_HU_2X,
  4: SoundConfig.AUDIO_EFFECT_TPMJ_HU_4X,
  [TOP_MULTIPLE]: SoundConfig.AUDIO_EFFECT_TPMJ_HU_8X,
};

/** A fanfare that grows with the player's own win, and the winner's voice naming his fans. */
export function playResultSounds(ending: Ending): void {
  if (ending === 'drawn') playSound(SoundConfig.AUDIO_EFFECT_TPMJ_HU_0X);
  if (ending !== 'won') return;
  const winner = TableData2.getHuSeat();
  const { fanPoint } = TableData2.getSummaryFanCntData(TableData2.getFanCntData().fans);
  const isOwn = winner === TableData2.getSelfSeat();
  playSound(isOwn ? OWN_WINS[Math.min(fanPoint, TOP_MULTIPLE)] : SoundConfig.AUDIO_EFFECT_TPMJ_LOSE);
  const { idx1, idx2 } = TableData2.getHuSoundPath();
  for (const voice of [idx1, idx2].filter(Boolean)) callOut(winner, voice);
}
