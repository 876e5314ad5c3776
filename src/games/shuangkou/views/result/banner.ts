import type { Layer } from '#engine';
import { type Mood, RESULT_ART } from '#games/common/views/result/index';

const OUTLINES = { win: '#7A1520', loss: '#1D2F56' };

export const banner = (mood: Mood, words: string): Layer => ({
  art: `${RESULT_ART}banner-${mood}`,
  layers: [
    {
      text: [...words].join(' '),
      at: [0, 8],
      font: { fontSize: 34, color: '#FFFFFF', outline: OUTLINES[mood], outlineWidth: 6 },
    },
  ],
});
