/*
 * Stages the role screen and its two dialogs for the gallery. Most of the samples fill the
 * player's data first, and some then tap or call the view to reach a deeper state.
 */
import { sample } from '#gallery/sample';
import { fillInventory } from '../../samples.fixture';
import { MASCOT } from '../roleConfig';
import { roleSkillExplainPopLayer } from './roleSkillExplainPopLayer';

export default sample('roleLayer', { before: () => fillInventory({ ownsLady: true }) });
export const gift = sample('roleLayer', { before: () => fillInventory({ selected: MASCOT }) });
export const story = sample('roleLayer', { before: fillInventory, show: ({ tap }) => tap('infoBtn') });

export const voices = sample('roleLayer', {
  before: () => fillInventory({ selected: MASCOT }),
  // The taps follow the player's path: the panel's rows are drawn after soundBtn, so the wait
  // comes first. Rows are named from 1, so item2 is index 1.
  async show({ pass, tap }) {
    await tap('soundBtn');
    await pass(100);
    await tap('item2');
  },
  wait: 500,
});

export const rules = sample('roleExplainPopLayer');

export const skill = sample('roleSkillExplainPopLayer', {
  before: fillInventory,
  // skillId counts from 1, so 2 reads the second entry of the role's skills.
  show: ({ view }) => view(roleSkillExplainPopLayer).setSkillExplainData({ roldId: 120420, skillId: 2 }),
});
