import * as ToolProtocol from '#net/services/toolMessages';
import { type Answers, on } from './answers';
import { answerClaim } from './claims';
import { readParameters } from './parameters';
import type { Scripts } from './scripts';

const { ReqAwardInfo, RespAwardInfo } = ToolProtocol;

const NO_SCRIPT = 1;

/** The way to most of the lobby's features. The first whose script has an answer gives it. */
export const scriptRequests = (features: readonly Scripts[]): Answers => [
  on(ReqAwardInfo, ({ askid, data, gameid, type }, { player, world }) => {
    const request = { data, gameid, parameters: readParameters(data), player, world };
    const { reqid } = request.parameters;
    for (const scripts of features) {
      const msg = answerClaim(player, reqid, () => scripts[type]?.(request));
      if (msg !== undefined) return new RespAwardInfo({ askid, error_code: 0, msg });
    }
    return new RespAwardInfo({ askid, error_code: NO_SCRIPT });
  }),
];
