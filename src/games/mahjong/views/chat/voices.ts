import { setVoiceTexts } from '#framework/sound/voices';
import { TalkConfig } from '../../model/talk/TalkConfig';

setVoiceTexts([
  [/^42092:.*_talk(\d+)$/, id => TalkConfig.getMsgText(Number(id))],
  [/^42092:.*_emoji(\d+)$/, id => TalkConfig.getMsgEmojiSound(Number(id))],
]);
