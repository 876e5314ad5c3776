import type { readFlagged } from '#lobby/base/requests/payload';
import type { Feature } from '../../../gateway/Feature';
import { sell, timed } from '../../../gateway/goods';
import { EMOTION_PACK, hasDress, VOICE_PACK } from '../../../gateway/props';
import { reply } from '../../../gateway/scripts';

const PACKS = [VOICE_PACK, EMOTION_PACK];

sell({ id: 2616, shops: [1147], name: '小岚专属聊天套装', yuan: 12, items: PACKS.map(id => timed(id, 30)) });

export const chatPack: Feature = {
  // 0: it is offered.
  scripts: {
    7840: ({ player }) =>
      reply<typeof readFlagged>('respSkXNLayer', { flag: Number(PACKS.some(id => hasDress(player, id))) }),
  },
};
