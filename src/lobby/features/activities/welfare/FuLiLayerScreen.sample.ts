import { sample } from '#gallery/sample';
import { FuLiLayer } from './fuLiLayer';

export default sample('fuLiLayer', {
  show: ({ view }) =>
    view(FuLiLayer).change({
      relief: { title: '救济金3000', count: '今日可领3次' },
      'video-gold': { amount: '金币x800', count: '可领2次' },
      'video-diamond': { isDone: true, count: '可领0次' },
      thanks: {},
      return: { red: 2 },
      portrait: {},
      subsidy: false,
    }),
});

/** What a new player finds. */
export const few = sample('fuLiLayer', {
  show: ({ view }) =>
    view(FuLiLayer).change({
      relief: false,
      'video-gold': { amount: '金币x500', count: '可领3次' },
      hourly: {},
      portrait: false,
      subsidy: { count: '今天可领3次' },
    }),
});
