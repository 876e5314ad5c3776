import { sample } from '#gallery/sample';
import { MatchLayer } from './MatchLayer';

export default sample('42038/matchLayer', { show: ({ view }) => view(MatchLayer).onShow() });
