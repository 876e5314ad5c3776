import { sample } from '#gallery/sample';
import { openTotals } from '../../model/presenter/totals';
import { startOffered } from '../result/results.fixture';
import { receive, tableSample } from '../table.fixture';
import { games, PRIVATE_RULE } from './privateRoom.fixture';
import { RoomRules } from './RoomRules';

export const rules = sample('42092/record', {
  show: ({ view }) => view(RoomRules).updateData({ ...PRIVATE_RULE, nCaiKaoXiang: 1 }),
});

export const empty = sample(['42092/totalResult', '42092/wlRecord']);

export const totals = tableSample({
  rule: PRIVATE_RULE,
  show() {
    receive(startOffered(), games(8, 8));
    openTotals();
  },
});

export const flow = tableSample({
  rule: PRIVATE_RULE,
  show({ tap }) {
    receive(games(6, 8));
    return tap('flowBtn');
  },
});
