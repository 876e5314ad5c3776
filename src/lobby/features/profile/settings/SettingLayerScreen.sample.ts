import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { SettingLayer } from './settingLayer';

const onTab = (tab: string, game?: number) =>
  sample('hall/settingLayer', {
    before: fillRooms,
    show: ({ view }) => view(SettingLayer).onCheckPanel(tab, game),
  });

export default sample('settingLayer', { before: fillRooms });
export const rules = onTab('Toggle2', 42092);
export const account = onTab('Toggle3');
export const about = onTab('Toggle4');
