import { sample } from '#gallery/sample';
import { table } from '../../model/table/table';
import { openSurroundings } from '../seats/seats.fixture';
import { fillTable } from '../table.fixture';

export default sample('42038/tableLayer', {
  before: fillTable,
  show: openSurroundings,
});

export const audition = sample('42038/tableLayer', {
  before: fillTable,
  show() {
    Object.assign(table.lasting, { bAuditionRoom: true, baseScore: 20_000 });
    table.lasting.gameMut = { winTime: 128, loseTime: 64, gone: 240, double: 0 };
    return openSurroundings();
  },
});
