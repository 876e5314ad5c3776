import { toScene } from '#engine';
import { type Stage, sample } from '#gallery/sample';
import { tell } from '../../../model/bus';
import { EndType } from '../../../model/gameDefine';
import { table } from '../../../model/table/table';
import { headSpots } from '../../spots';
import { addBonuses, endHand } from '../result.fixture';

const HEADS = [
  { x: -604, y: -112 },
  { x: 592, y: 92 },
  { x: -112, y: 322 },
  { x: -592, y: 92 },
];

function show({ node }: Stage): void {
  for (const [seat, head] of HEADS.entries()) headSpots.note(seat, toScene(node, head));
  tell('resultLayer', 'showDefualtEnd');
}

export default sample('42038/resultLayer', { before: () => endHand(), show, wait: 900 });

export const lost = sample('42038/resultLayer', {
  before: () => endHand({ sEndType: EndType.EndType_DanKou, sWinOrder: [2, 1, 0, 3] }),
  show,
  wait: 900,
});

export const scores = sample('42038/resultLayer', {
  before: () => endHand({ iScore: [12, -12, 12, -12] }),
  show(stage) {
    addBonuses();
    table.hand.trustChastise[1] = 1;
    tell('playerScorePanel', 'showResultSpr', 1, true);
    show(stage);
  },
  wait: 2300,
});
