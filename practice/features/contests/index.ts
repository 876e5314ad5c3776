import { CustomProtocol } from '#net/services/CustomProtocol';
import { on } from '../../gateway/answers';
import type { Feature } from '../../gateway/Feature';

const { ReqConnectMatch, RespConnectMatch } = CustomProtocol;

const NO_MATCH = 1;

export const contests: Feature = {
  answers: { lobby: [on(ReqConnectMatch, () => new RespConnectMatch({ flag: NO_MATCH }))] },
  // The player's score in the audition for the televised match.
  scripts: { 7776: () => 'MatchScoreInfo|matchscore=0;' },
};
