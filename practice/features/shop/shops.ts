import { reply, type Scripts } from '../../gateway/scripts';

export const shops: Scripts = {
  // An offer that the lobby asks for without looking at the answer.
  7761: () => reply('respSkNone', {}),
};
