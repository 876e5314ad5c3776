import { type Layer, type Move, moves, type Puppet } from '#engine';

const { after, go, wave } = moves;

const envelope = (seal: Move, flap?: Move): Layer[] => [
  { art: 'letter-back' },
  { art: 'letter-paper', scale: 0.6 },
  { art: 'letter-front' },
  { art: 'letter-flap', at: [0, 65], pivot: [0, 105], move: flap },
  { art: 'letter-seal', at: [0, -14], move: seal },
];

const sealPops: Move = { scale: { 0: 1, 160: 1.5 }, opacity: { 0: 1, 160: 0 } };

export const letter: Puppet = {
  folder: 'hall:res/texture/comeback/',
  size: [520, 340],
  animations: {
    sealed: { seconds: 1.2, layers: envelope(wave('scale', 0.96, 1.1, 1200)) },
    opening: { seconds: 0.45, layers: envelope(sealPops, after(160, go('scaleY', 1, -1, 240, 'sineInOut'))) },
  },
};
