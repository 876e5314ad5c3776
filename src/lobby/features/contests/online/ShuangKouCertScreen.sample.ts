import { sample } from '#gallery/sample';
import { answerWith, sampleBoard } from './board.fixture';
import { BoardType } from './replies';
import { shuangKouRankController } from './shuangKouRankController';

const after = (taps: string[], lifetime = 0) =>
  sample('shuangKouCertLayer', {
    before() {
      shuangKouRankController.known.boards = { [BoardType.month]: sampleBoard({ lifetime }) };
      return answerWith({ getpersonalinfo: { name: '林小湖' } });
    },
    async show({ tap }) {
      for (const each of taps) await tap(each);
    },
  });

export default after([]);
export const notYet = after(['Toggle2'], 600);
export const award = after(['Toggle2']);
export const enlarged = after(['Toggle2', 'preview']);
