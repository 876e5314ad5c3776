import { CustomProtocol } from '#net/services/CustomProtocol';
import { type Answers, on } from '../../gateway/answers';
import { forPlayer, refused } from '../../gateway/web/forPlayer';
import type { Pages } from '../../gateway/web/pages';

const { ReqRealName, RespRealName } = CustomProtocol;

const IDENTITY_NUMBER = /^\d{17}[\dXx]$/;
const UNREGISTERED = 2;

const done = { code: 0, message: '' };

export const realNameAnswers: Answers = [
  // Reports that he joins or leaves a game get no answer: a question that waits would take it for its own.
  on(ReqRealName, ({ nType }, { player }) =>
    nType === ReqRealName.ACTIVE_TYPE.TP_real
      ? new RespRealName({ ucFlag: player.isRegistered ? RespRealName.FLAG.SUCCESS : UNREGISTERED })
      : undefined,
  ),
];

/** Reads and writes the registration under the real name. */
export const realNamePages: Pages = {
  'GET /user/getrealname': forPlayer(player => (player.isRegistered ? done : refused('未实名认证'))),

  'POST /user/setrealname': forPlayer((player, { idcard, realname }) => {
    if (!realname || !IDENTITY_NUMBER.test(String(idcard))) return refused('姓名或身份证号码有误');
    player.isRegistered = true;
    return done;
  }),
};
