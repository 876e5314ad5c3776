import { sample } from '#gallery/sample';
import { VideoAwardLayer } from './videoAwardLayer';

export default sample('VideoAwardLayer', {
  show: ({ view }) => view(VideoAwardLayer).showVideos({ awardCnt: 1, awardList: [500, 800, 1000] }),
});
