import * as read from '#framework/format/read';
import { Guesses } from '../../../gateway/Guesses';
import { shutOthersOut } from '../../../gateway/login/devices';
import { faultOf, isPasswordOf, setPassword, TOO_MANY_GUESSES } from '../../../gateway/login/passwords';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, forPlayer, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';

const WRONG = '老密码不正确';
const SOUND_PASSWORD = /^(?=.*[A-Za-z])(?=.*\d)[A-Za-z\d]{6,14}$/;

export const passwordChangeOf = stateOf('passwordChange', (_: Player) => ({ isDone: false }));

/** Not those of a login, or a stranger could keep the player from changing his password. */
const guesses = new Guesses<Player>();

/** The client only looks whether there is anything. */
const changed = (player: Player) => accepted<typeof read.later>({ userid: player.account });

export const passwordPages: Pages = {
  'POST /user/resetpwdbyoldpwd': forPlayer(async (player, { oldpwd, newpwd }, session) => {
    const fault = await faultOf(read.text(oldpwd), player, guesses);
    // The answer to the change was lost, and he tries again.
    if (fault === 'wrong' && (await isPasswordOf(player, read.text(newpwd)))) return changed(player);
    if (fault) return refused(fault === 'tooMany' ? TOO_MANY_GUESSES : WRONG);
    if (!SOUND_PASSWORD.test(read.text(newpwd))) return refused('新密码须为6-14位字母和数字');
    if (!(await setPassword(player, read.text(newpwd)))) return refused(WRONG);
    shutOthersOut(player, session);
    passwordChangeOf(player).isDone = true;
    return changed(player);
  }),
};
