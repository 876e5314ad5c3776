import { sample } from '#gallery/sample';
import { daJiangSaiController } from '../daJiangSaiController';
import { MatchState, NO_RANKING } from '../replies';
import { DaJiangSaiBaoMing } from './daJiangSaiBaoMing';
import { DaJiangSaiHistory } from './daJiangSaiHistory';
import { anInfo } from './matchInfo.fixture';

/** The service answers with this, at once. Gives its undo. */
function serve(info = anInfo()): () => void {
  const { getInfo, getRank } = daJiangSaiController;
  daJiangSaiController.getInfo = answer => answer?.({ code: 0, data: info });
  daJiangSaiController.getRank = (date, answer) =>
    answer?.(date === '6' ? { code: NO_RANKING } : { code: 0, data: info });
  return () => void Object.assign(daJiangSaiController, { getInfo, getRank });
}

const match = (...changes: Parameters<typeof anInfo>) =>
  sample('daJiangSai', { before: () => serve(anInfo(...changes)) });

export default match();
export const early = match({ signtimes: 1 }, { state: MatchState.early, countdown: 5445 });
export const again = match(
  { signtimes: 1, gamenum: 3, rank: 4, count: 6700, nextpay: { name: '20钻石', count: 20, addition: 0.1 } },
  { bag: { state: 1 } },
);

export const history = sample('daJiangSaiHistory', {
  before: () => serve(anInfo({ signtimes: 1, count: 30 })),
  show: ({ view }) => view(DaJiangSaiHistory).showDays(anInfo().history),
});

export const rules = sample('daJiangSaiRule');
export const reminder = sample('daJiangSaiBaoMing', { show: ({ view }) => view(DaJiangSaiBaoMing).show(5) });
