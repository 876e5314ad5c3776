import { fillRooms } from '#gallery/rooms';
import { type Sample, sample } from '#gallery/sample';
import { readMatchInfo } from '#lobby/features/contests/prizeMatch/replies';
import { ReportState } from '#session/matchReports';
import { showMidHand } from '../scene/shownTable.fixture';
import { emptyTable } from '../table.fixture';
import { aRecord, joinMatchRoom, tellRecord, tellReport } from './bigMatch.fixture';
import { FinishedPanelView } from './FinishedPanel';

function before(): () => void {
  fillRooms();
  const leave = joinMatchRoom();
  return () => {
    leave();
    emptyTable();
  };
}

const alone = (show: Sample['show']) => sample('42038/bigMatchLayer', { before, show });

export const lastMinutes = sample('42038/42038', {
  before,
  async show(stage) {
    await showMidHand(stage, joinMatchRoom);
    tellRecord({ end: Date.now() / 1000 + 546 });
    tellReport(ReportState.standing, { rank: 0 });
  },
});

export const invited = alone(async ({ pass }) => {
  await pass(100);
  tellRecord({ register: 0 });
  tellReport(ReportState.standing, { data: aRecord({ register: 0 }) });
});

const finish: Sample['show'] = async ({ pass, view }) => {
  const { person } = readMatchInfo({ person: { nextpay: { count: 20, addition: 0.1 } } });
  await pass(100);
  tellRecord();
  tellReport(ReportState.finished, { score: 1280, rank: 24 });
  view(FinishedPanelView).showFee(person!);
};

export const finished = alone(finish);

export const details = alone(async stage => {
  await finish(stage);
  await stage.pass(500);
  await stage.tap('ButtonTips');
});
