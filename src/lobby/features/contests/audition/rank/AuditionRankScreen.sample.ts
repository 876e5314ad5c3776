import { type Stage, sample } from '#gallery/sample';
import { fillAudition } from '../audition.fixture';
import { AuditionRankLayer } from './auditionRankLayer';

const open = ({ view }: Stage) => view(AuditionRankLayer).onRestData();

export default sample('auditionRankLayer', { before: fillAudition, show: open, wait: 2000 });

export const monthlyPrize = sample('auditionRankLayer', {
  before: fillAudition,
  async show(stage) {
    open(stage);
    await stage.pass(2000);
    await stage.tap('月榜');
    await stage.tap('btnAward');
  },
});

export const empty = sample('auditionRankLayer', { show: open, wait: 2500 });
