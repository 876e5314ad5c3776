import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { talkConfig } from '../../model/talk/talkConfig';
import { showMidHand } from '../scene/shownTable.fixture';
import { emptyTable, fillTable } from '../table.fixture';

export default sample('42038/talkLayer', { before: fillTable });

export const phrases = sample('42038/42038', {
  before: () => emptyTable,
  async show(stage) {
    await showMidHand(stage);
    await stage.tap('talkBtn');
    await stage.tap('常用');
  },
});

export const emotions = sample('42038/talkLayer', {
  before: fillTable,
  async show({ tap }) {
    await tap('常用');
    await tap('表情');
  },
});

export const chatter = sample('42038/42038', {
  before: () => emptyTable,
  async show(stage) {
    await showMidHand(stage);
    for (const [seat, id] of [302, 19, 324, 404].entries())
      tell('playerInfo', 'qiaoPiHua', seat, id, talkConfig.getMsgText(id));
  },
});
