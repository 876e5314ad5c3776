import { isPasswordOf, setPassword } from '../../gateway/login/passwords';
import type { Player } from '../../gateway/Player';
import { stateOf } from '../../gateway/stateOf';
import { accepted, forPlayer, refused } from '../../gateway/web/forPlayer';
import type { Pages } from '../../gateway/web/pages';

const SOUND_PASSWORD = /^[A-Za-z\d]{6,14}$/;

export const passwordChangeOf = stateOf('passwordChange', (_: Player) => ({ isDone: false }));

export const passwordPages: Pages = {
  'POST /user/resetpwdbyoldpwd': forPlayer((player, { oldpwd = '', newpwd = '' }) => {
    if (!isPasswordOf(player, String(oldpwd))) return refused('老密码不正确');
    if (!SOUND_PASSWORD.test(String(newpwd))) return refused('新密码须为6-14位字母和数字');
    setPassword(player, String(newpwd));
    passwordChangeOf(player).isDone = true;
    return accepted({ userid: player.account });
  }),
};
