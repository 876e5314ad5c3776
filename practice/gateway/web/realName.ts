import { forPlayer, refused } from './forPlayer';

const IDENTITY_NUMBER = /^\d{17}[\dXx]$/;

const done = { code: 0, message: '' };

/** Reads and writes the registration under the real name. */
export const realName = {
  'GET /user/getrealname': forPlayer(player => (player.isRegistered ? done : refused('未实名认证'))),

  'POST /user/setrealname': forPlayer((player, { idcard, realname }) => {
    if (!realname || !IDENTITY_NUMBER.test(idcard)) return refused('姓名或身份证号码有误');
    player.isRegistered = true;
    return done;
  }),
};
