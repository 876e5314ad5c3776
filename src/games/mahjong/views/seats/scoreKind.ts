import { art } from '#kit';
import { SCORE_TYPE } from '../../model/messages/GLProtocol2';
import { TableData2 } from '../../model/table/TableData2';

/** The icon of what the table plays for: gold, or points as in every private room. */
export const scoreKindArt = (): string =>
  TableData2.getIsBoxMode() || TableData2.getScoreType() === SCORE_TYPE.Score
    ? '42092:res/texture/seats/score-points'
    : art('icon-coin');
