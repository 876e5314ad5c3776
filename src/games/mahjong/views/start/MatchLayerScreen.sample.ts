import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { resetTable } from '../../model/table/table';
import { tableSample } from '../table.fixture';

const show = () => tell('matchLayer', 'showUI');

export default sample('42092/matchLayer', { before: resetTable, show });

export const overTable = tableSample({
  story: null,
  show() {
    tell('playerManager', 'clear');
    show();
  },
  intended: [/overlaps/],
});
