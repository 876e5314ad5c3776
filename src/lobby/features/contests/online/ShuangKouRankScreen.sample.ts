import { localStore } from '#engine';
import { sample } from '#gallery/sample';
import { UserData } from '#session/userData';
import { answerWith, sampleBoard } from './board.fixture';
import { type Board, BoardType } from './replies';

const showing = (status: number, board: Board) =>
  sample('shuangKouRankLayer', {
    before() {
      localStore.setItem(`DURURO_DIR_SAI_OPEN_RULE_${UserData.numId}`, '1');
      return answerWith({ getinfo: { status }, getrank: board });
    },
  });

export default showing(1, sampleBoard());
export const outsider = showing(
  0,
  sampleBoard({ type: BoardType.halfMonth, person: { rank: 0, count: 0 }, list: [] }),
);
