import { moves, type Puppet, type PuppetAnimation, scatter } from '#engine';
import { type Mood, RESULT_ART, rays } from '#games/common/views/result/index';
import { art } from '#kit';
import { banner } from '../banner';

const { fadeIn, go, grow, pop } = moves;

export const VERDICT_SECONDS = 1.8;

const verdict = (mood: Mood, words: string): PuppetAnimation => ({
  seconds: VERDICT_SECONDS,
  layers: [
    {
      until: VERDICT_SECONDS * 1000,
      move: fadeIn(120),
      layers: [
        ...(mood === 'win' ? [rays([0, 0], 720)] : []),
        { art: `${RESULT_ART}crest-${mood}`, move: pop(0.5, 300) },
        { ...banner(mood, words), at: [0, -100], move: go('scaleX', 0.3, 1, 260, 'backOut') },
      ],
    },
  ],
});

export const verdictPuppet: Puppet = {
  animations: { shengli: verdict('win', '胜利'), shibai: verdict('loss', '失败') },
};

/** Shines behind a gain while it rises. */
export const floatPuppet: Puppet = {
  animations: {
    piaofen: {
      seconds: 1,
      layers: [
        { art: art('rays'), size: [260, 260], until: 1000, fade: 500, move: grow(0.3, 1, 500) },
        ...scatter({ art: art('icon-star'), size: [28, 28] }, { count: 8, reach: 130, ms: 800, fall: 30 }),
      ],
    },
  },
};
