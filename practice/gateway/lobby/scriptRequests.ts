import { ToolProtocol } from '#net/services/ToolProtocol';
import { type Answers, on } from '../answers';
import { scripts } from '../scripts';
import { readParameters } from '../scripts/parameters';

const { ReqAwardInfo, RespAwardInfo } = ToolProtocol;

const NO_SCRIPT = 1;

/** The way to most of the lobby's features: `scripts` has their answers. */
export const scriptRequests: Answers = [
  on(ReqAwardInfo, ({ askid, data, gameid, type }, { player, world }) => {
    const script = scripts[type];
    if (!script) return new RespAwardInfo({ askid, error_code: NO_SCRIPT });
    const parameters = readParameters(data);
    return new RespAwardInfo({
      askid,
      error_code: 0,
      msg: script({ data, gameid, parameters, player, world }),
    });
  }),
];
