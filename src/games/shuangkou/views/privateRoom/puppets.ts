import { type Layer, moves, type Puppet } from '#engine';
import { confetti, RESULT_ART, rays } from '#games/common/views/result/index';

const { fadeIn, go, pop, sway } = moves;

const crown: Layer = { art: 'crown', at: [0, 222], scale: 0.8, angle: 8 };
const sash: Layer = {
  art: 'banner-win',
  size: [250, 50],
  at: [0, 80],
  layers: [
    {
      text: '大赢家',
      at: [0, 4],
      font: { fontSize: 22, color: '#FFFFFF', outline: '#7A1520', outlineWidth: 4 },
    },
  ],
};

export const bigWinner: Puppet = {
  folder: RESULT_ART,
  animations: {
    animation1: {
      seconds: 0.5,
      layers: [
        { ...crown, move: [fadeIn(100), go('y', 120, 0, 300, 'quadIn')] },
        { ...sash, from: 260, move: pop() },
      ],
    },
    animation2: { seconds: 2.4, layers: [{ ...crown, move: sway(4, 2400) }, sash] },
  },
};

/** Lies behind all the columns. */
export const winnersGlory: Puppet = {
  layers: [
    { from: 500, move: fadeIn(400), layers: [rays([0, 150], 760), confetti(0, 0), confetti(30, 0.5)] },
  ],
  animations: { animation: { seconds: 3600 } },
};
