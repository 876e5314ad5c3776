import { sample } from '#gallery/sample';
import { showSampleAd } from './ad.fixture';
import { SubGameNoticeLayer } from './subGameNoticeLayer';

export default sample('subGameNoticeLayer', {
  show: ({ view }) => showSampleAd(view(SubGameNoticeLayer).pic),
});
