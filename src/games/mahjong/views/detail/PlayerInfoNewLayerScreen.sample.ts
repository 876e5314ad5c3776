import { sample } from '#gallery/sample';
import { tableSample } from '../table.fixture';
import { showPlayerDetail } from './showPlayerDetail';

export default sample('42092/playerInfoNewLayer');

export const playerDetail = tableSample({ show: () => showPlayerDetail(2) });
