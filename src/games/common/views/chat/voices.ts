import { setVoiceTexts } from '#framework/sound/voices';
import { MASCOT_LINES } from '#games/common/model/talk/talkSets';

setVoiceTexts([[/tips\/sk_Line_qph_(\d+)$/, line => MASCOT_LINES[Number(line) - 1]]]);
