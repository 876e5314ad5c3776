import { expect, it } from 'vitest';
import { soundFor } from '#engine';
import { renderEffect } from '#engine/audio/effect';
import { RATE } from '#engine/audio/synth';
import { renderTune, tuneSeconds } from '#engine/audio/tune';
import { SoundConfig as tiles } from '#games/mahjong/model/sounds/SoundConfig2';
import '#games/mahjong/model/sounds/words';
import { SoundConfig as cards } from '#games/shuangkou/model/SoundConfig';
import { SoundConfig as lobby } from '#lobby/base/data/soundConfig';
import './callOuts';
import { setVoiceTexts } from './voices';

const sounds = [lobby, cards, tiles]
  .flatMap(table => Object.values<unknown>(table).map(String))
  .filter(path => /\/(Public|Main|Mah)\//.test(path))
  .map(path => [path, soundFor('', path)] as const);

const peakOf = (samples: Float32Array): number => samples.reduce((peak, s) => Math.max(peak, Math.abs(s)), 0);

it.each(sounds)(
  '"%s" is short, heard and fades out, or is music that repeats without a jump',
  async (_, sound) => {
    if ('tones' in sound) {
      const samples = renderEffect(sound);
      expect(samples.length / RATE).toBeLessThan(2.5);
      expect(peakOf(samples)).toBeCloseTo(sound.loud);
      expect(peakOf(samples.slice(-RATE / 200))).toBeLessThan(0.01);
    } else if ('parts' in sound) {
      const lengths = sound.parts.map(part => tuneSeconds({ ...sound, parts: [part] }));
      expect(new Set(lengths).size).toBe(1);
      const samples = await renderTune(sound);
      const steps = samples.map((s, i) => s - samples.at(i - 1)!);
      expect(Math.abs(steps[0])).toBeLessThan(peakOf(steps));
      expect(peakOf(samples)).toBeLessThan(0.5);
    } else throw new Error('it is a voice');
  },
);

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
  expect(soundFor('42092', path)).toEqual({ say, woman });
});

it('takes the words of other voices from whoever knows them', () => {
  setVoiceTexts([[/^42092:.*_talk(\d+)$/, id => ({ 1: '快点吧' })[id]]]);
  setVoiceTexts([['role/w_hello', '你好']]);
  expect(soundFor('hall', 'res/sound/role/w_hello')).toEqual({ say: '你好', woman: true });
  expect(soundFor('42038', 'res/sound/QiaoPiHua/w_talk1')).toEqual({ say: '', woman: true });
  expect(soundFor('42092', 'res/sound/QiaoPiHua/w_talk1')).toEqual({ say: '快点吧', woman: true });
});
