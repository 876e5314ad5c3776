import { sample } from '#gallery/sample';
import { tell, ui } from '../../model/bus';
import { tableSample } from '../table.fixture';

export default sample('42092/fupanPanel');

export const replayBar = tableSample({
  show() {
    tell('btnLayer', 'fpInit');
    ui.async().ui('fupanPanel').show().autoTop();
  },
});
