import { type Stage, sample } from '#gallery/sample';
import { fillAudition } from '../audition.fixture';
import { type HelpPage, ITEM_TYPE } from '../config';
import { AuditionHelpLayer } from './auditionHelpLayer';

const on =
  (page: HelpPage) =>
  ({ view }: Stage) =>
    view(AuditionHelpLayer).onCheckPanel(page);

export default sample('auditionHelpLayer', { before: fillAudition, show: on(ITEM_TYPE.TYPE_AWARD_CONF) });
export const form = sample('hall/auditionHelpLayer', { show: on(ITEM_TYPE.TYPE_APPLY) });
export const rules = sample('hall/auditionHelpLayer', { show: on(ITEM_TYPE.TYPE_RULE) });

export const tip = sample('hall/auditionHelpLayer', {
  before: fillAudition,
  async show(stage) {
    on(ITEM_TYPE.TYPE_AWARD_CONF)(stage);
    await stage.pass(500);
    await stage.tap('node1');
  },
});
