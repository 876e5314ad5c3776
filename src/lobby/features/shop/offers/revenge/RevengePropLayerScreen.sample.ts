import { sample } from '#gallery/sample';
import { RevengePropLayer } from './revengePropLayer';

const offer = { propid: 1649, gameid: 42038, price: 6, scale: 180, goldLose: 48_000, goldEx: 120_000 };

export default sample('revengePropLayer', { show: ({ view }) => view(RevengePropLayer).onUpdateData(offer) });
