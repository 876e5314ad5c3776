import { sell, timed } from '../../../gateway/goods';
import { EMOTION_PACK, VOICE_PACK } from '../../../gateway/props';

const CONTEST_BUBBLE = 120403;
const DAYS = 30;

const PACKS = [
  { id: 2622, name: '聊天气泡', prop: CONTEST_BUBBLE },
  { id: 2618, name: '小岚专属语音包', prop: VOICE_PACK },
  { id: 2617, name: '小岚专属表情包', prop: EMOTION_PACK },
];

for (const { id, name, prop } of PACKS)
  sell({ id, shops: [1148], name, yuan: 6, items: [timed(prop, DAYS)], isExchanged: true });
