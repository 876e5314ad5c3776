import { sample } from '#gallery/sample';
import { FuLiLayer } from './fuLiLayer';

export default sample('fuLiLayer', {
  show: ({ view }) =>
    view(FuLiLayer).change({
      relief: { name: '救济金3000', count: '今日可领3次' },
      'video-gold': { name: '金币x800', count: '可领2次' },
      'video-diamond': { isDone: true, count: '可领0次' },
      thanks: {},
      return: { red: 2 },
      portrait: {},
      subsidy: false,
    }),
});
