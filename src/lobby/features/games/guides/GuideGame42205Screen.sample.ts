import { sample } from '#gallery/sample';
import { guideGame42205 } from './guideGame42205';

const task = (cnt: number) => ({ cnt, max: 5, award: 2000, lvl: 1, awardlvl: 0 });

export default sample('guideGame42205', {
  show: ({ view }) =>
    view(guideGame42205).onGetInfo({ alive: 1, play: task(5), win: task(2), ctcnt: task(0) }),
});
