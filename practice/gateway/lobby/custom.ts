import { CustomProtocol } from '#net/services/CustomProtocol';
import { type Answers, on } from '../answers';

const { ReqConnectMatch, ReqRealName, RespConnectMatch, RespRealName } = CustomProtocol;

const UNREGISTERED = 2;
const NO_MATCH = 1;

export const custom: Answers = [
  // Reports that he joins or leaves a game get no answer: a question that waits would take it for its own.
  on(ReqRealName, ({ nType }, { player }) =>
    nType === ReqRealName.ACTIVE_TYPE.TP_real
      ? new RespRealName({ ucFlag: player.isRegistered ? RespRealName.FLAG.SUCCESS : UNREGISTERED })
      : undefined,
  ),
  on(ReqConnectMatch, () => new RespConnectMatch({ flag: NO_MATCH })),
];
