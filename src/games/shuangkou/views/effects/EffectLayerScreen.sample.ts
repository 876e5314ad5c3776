import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { table } from '../../model/table/table';
import { showMidHand } from '../scene/shownTable.fixture';
import { emptyTable } from '../table.fixture';
import { fillPlaces } from './effects.fixture';

function bomb(seat: number, lines: number, target: number): void {
  tell('effectLayer', 'showBomb', seat, lines, target);
  tell('effectLayer', 'showXian', seat, lines, target);
}

const effect = (show: () => void) => sample('42038/effectLayer', { before: fillPlaces, show, wait: 700 });

export default effect(() => {
  bomb(0, 4, 3);
  bomb(2, 7, 1);
});

export const bigBomb = effect(() => bomb(1, 10, 0));

export const roleBomb = effect(() => {
  table.seating.at(0).roleType = 120420;
  bomb(0, 8, 3);
});

export const runs = effect(() => {
  for (const kind of [1, 2, 3]) tell('effectLayer', 'showShun', kind, kind);
});

export const atTheEdge = sample('42038/42038', {
  before: () => emptyTable,
  async show(stage) {
    await showMidHand(stage);
    bomb(3, 12, 3);
    tell('effectLayer', 'showShun', 1, 1);
  },
  wait: 700,
});
