import { register } from '../login/proofs';
import type { World } from '../World';
import { refused } from './forPlayer';
import { readSignedQuery } from './signedQuery';

/** Makes new accounts for the players of the former account system. */
export const accounts = {
  'POST /shuangkou/registernewaccount': (form: URLSearchParams, { players }: World) => {
    const { username, password } = readSignedQuery(form, 'param') ?? {};
    const player = username && password && register(decodeURIComponent(username), password, players);
    return player ? { code: 0, data: { uid: player.account } } : refused('该账号已被注册，请更换账号');
  },
};
