import { ZW_PATH_SOUND } from '#games/common/model/talk/talkSets';
import type { SeatSpeech, Tail } from '#games/common/views/chat/SeatSpeech';
import { playEffect } from '../../model/SoundConfig';
import { talkConfig } from '../../model/talk/talkConfig';

/** By local seat. Above the partner there is no room for a bubble. */
export const SPEECH_TAILS: readonly Tail[] = ['left', 'right', 'up', 'left'];

/** Shows a chat message at its seat, and speaks it. */
export function showTalk(speech: SeatSpeech, id: number, text: string): void {
  if (id >= talkConfig.ZW_NUM_SPEAK_EMOTION_START) {
    speech.emote(talkConfig.getMsgEmoji(id));
    return;
  }
  speech.say(text);
  const voice = talkConfig.getMsgTextSound(id);
  if (voice) playEffect(ZW_PATH_SOUND + voice);
}
