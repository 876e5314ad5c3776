/*
 * Checks everything that the tables of effects and tunes can produce, and the words that are found
 * for voices from their paths. Effects and tunes are really rendered, so a new entry in either
 * table is tested without further work here.
 */
import { expect, it } from 'vitest';
import { effects, renderEffect } from './effects';
import { RATE } from './synth';
import { renderTune, tuneSeconds, tunes } from './tunes';
import { setVoiceTexts, voiceLineFor } from './voiceLines';

const peakOf = (samples: Float32Array): number => samples.reduce((peak, s) => Math.max(peak, Math.abs(s)), 0);

it.each(Object.entries(effects))('the effect "%s" is short, heard and fades out', (_, effect) => {
  const samples = renderEffect(effect);
  expect(samples.length / RATE).toBeLessThan(2.5);
  expect(peakOf(samples)).toBeCloseTo(effect.loud);
  // The last RATE / 200 samples are 5 ms; a sound that is still loud there would end in a click.
  expect(peakOf(samples.slice(-RATE / 200))).toBeLessThan(0.01);
});

it.each(Object.entries(tunes))(
  'the tune "%s" has parts of one length and repeats without a jump',
  async (_, tune) => {
    // Each part is measured alone. A shorter one would leave a hole before every repeat.
    const lengths = tune.parts.map(part => tuneSeconds({ ...tune, parts: [part] }));
    expect(new Set(lengths).size).toBe(1);
    const samples = await renderTune(tune);
    // For the first sample, at(-1) is the last one, so steps[0] is the jump from the end back to
    // the beginning. It has to be smaller than the largest step within the tune.
    const steps = samples.map((s, i) => s - samples.at(i - 1)!);
    expect(Math.abs(steps[0])).toBeLessThan(peakOf(steps));
    expect(peakOf(samples)).toBeLessThan(0.5);
  },
);

// Where a path names no speaker, as with "chow_2", a woman is expected. A voice whose words are
// unknown still gives a line, with empty text.
it.each([
  ['res/sound/Dialect/PTH/Man/dan_3', '三', false],
  ['res/sound/Dialect/PTH/Women/er_5', '对五', true],
  ['res/sound/Dialect/HZH/Women/liu_15', '六个二', true],
  ['res/sound/Dialect/HZH/Women/dan_17', '大王', true],
  ['res/sound/Dialect/PTH/Man/lianzha_4', '四连炸', false],
  ['res/sound/Dialect/PTH/Man/buyao_2', '不要', false],
  ['Men/Mah/wan_5', '五万', false],
  ['res/sound/here/Mah/tong_9_3', '九筒', true],
  ['res/sound/here/Mah/M_Tiao1', '一条', false],
  ['res/sound/here/Mah/W_HongZhong', '红中', true],
  ['res/sound/here/Mah/chow_2', '吃', true],
  ['Women/Mah/hu_14_2haoqi', '双豪华七对', true],
  ['res/sound/here/Mah/hu_3_baotou_2', '爆头', true],
  ['res/sound/QiaoPiHua/m_talk7', '', false],
])('the voice at %s says "%s"', (path, say, woman) => {
  expect(voiceLineFor('42092', path)).toEqual({ say, woman });
});

it('takes the words of other voices from whoever knows them, and leaves effects alone', () => {
  // The second call must not drop what the first one told. The pattern holds the bundle too, so
  // the same kind of path in 42038 stays without words.
  setVoiceTexts([[/^42092:.*_talk(\d+)$/, id => ({ 1: '快点吧' })[id]]]);
  setVoiceTexts([['role/w_hello', '你好']]);
  expect(voiceLineFor('hall', 'res/sound/role/w_hello')?.say).toBe('你好');
  expect(voiceLineFor('42038', 'res/sound/QiaoPiHua/w_talk1')?.say).toBe('');
  expect(voiceLineFor('42092', 'res/sound/QiaoPiHua/w_talk1')).toEqual({ say: '快点吧', woman: true });
  expect(voiceLineFor('42092', 'res/sound/Mah/tpmj_effect_hu_1x')).toBeNull();
});
