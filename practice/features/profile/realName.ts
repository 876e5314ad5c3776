import * as read from '#framework/format/read';
import { birthdayIn } from '#lobby/features/profile/account/identityNumber';
import * as CustomProtocol from '#net/services/customMessages';
import { type Answers, on } from '../../gateway/answers';
import { accepted, forPlayer, refused } from '../../gateway/web/forPlayer';
import type { Pages } from '../../gateway/web/pages';

const { ReqRealName, RespRealName } = CustomProtocol;

const ADULT = 18;
const UNREGISTERED = 2;

export const realNameAnswers: Answers = [
  // Reports that he joins or leaves a game get no answer: a question that waits would take it for its own.
  on(ReqRealName, ({ nType }, { player }) =>
    nType === ReqRealName.ACTIVE_TYPE.TP_real
      ? new RespRealName({ ucFlag: player.isRegistered ? RespRealName.FLAG.SUCCESS : UNREGISTERED })
      : undefined,
  ),
];

/** Reads and writes the registration under the real name. Only the fact is kept, not the name or the number. */
export const realNamePages: Pages = {
  'GET /user/getrealname': forPlayer(player => (player.isRegistered ? accepted() : refused('未实名认证'))),

  'POST /user/setrealname': forPlayer((player, { idcard, realname }) => {
    const born = birthdayIn(read.text(idcard).toUpperCase());
    if (!realname || !born) return refused('姓名或身份证号码有误');
    const comesOfAge = new Date(born.getFullYear() + ADULT, born.getMonth(), born.getDate());
    if (comesOfAge.getTime() / 1000 > player.world.clock.now())
      return refused('未满18周岁，无法完成实名认证');
    player.isRegistered = true;
    return accepted(undefined, '实名认证成功');
  }),
};
