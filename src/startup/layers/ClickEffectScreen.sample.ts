import { sample } from '#gallery/sample';
import { clickEffect } from './clickEffect';

export default sample('clickEffect', {
  wait: 150,
  show: ({ view }) => view(clickEffect).initData({ x: 0, y: 0, idx: 0 }),
});
