import { expect, it } from 'vitest';
import { soundFor } from '#engine';
import type { VoiceLine } from '#engine/audio/speech';
import { TILE_KINDS } from '../tiles/tiles';
import * as lists from './voiceLists';
import { emojiVoice, getRandomPath, MANDARIN_BUNDLE, phraseVoice, spokenKey, voiceFile } from './voices';

const { JOKER_WORD } = lists;

it.each([
  ['a Mandarin listener hears Mandarin', 5, 3, 17, /^Men\/Mah\/wan_1$/, MANDARIN_BUNDLE],
  ['a dialect listener hears the own voice', 5, 1, 17, /M_Second\/Mah\/wan_1_[1-5]$/, '42092'],
  ['a Mandarin speaker has the first dialect voice', 4, 1, 37, /W_First\/Mah\/tiao_5$/, '42092'],
  ['a seat without a voice is a man', 0, 0, 10020, /M_First\/Mah\/M_Hu$/, '42092'],
  ['the shared files fill in', 6, 2, JOKER_WORD, /W_Public\/Mah\/jian_caishen_[13]$/, '42092'],
  ['a robbed kong has no word', 1, 1, 10090, /^$/, '42092'],
  ['an unknown voice is silent', 9, 1, 17, /^$/, '42092'],
])('%s', (_, speaker, listener, key, path, name) => {
  expect(voiceFile(speaker, listener, key)).toEqual({ path: expect.stringMatching(path), name });
});

it('has words in the right sex for every tile, meld and joker of every voice', () => {
  for (const speaker of [1, 2, 3, 4, 5, 6]) {
    for (const key of [...TILE_KINDS, 1001, 1002, 1003, 1004, 1005, JOKER_WORD, 10020, 11001, 110003]) {
      for (const { path, name } of [voiceFile(speaker, 1, key), voiceFile(speaker, 3, key)])
        expect(soundFor(name, path), path).toEqual({
          say: expect.stringMatching(/./),
          woman: speaker % 2 === 0,
        });
    }
  }
});

it('has words for every variant of every call', () => {
  const files = Object.values(lists).flatMap(list =>
    typeof list === 'object' ? Object.values(list).flat() : [],
  );
  expect(
    files.filter(file => !(soundFor('42092', `res/sound/W_First/Mah/${file}`) as VoiceLine).say),
  ).toEqual([]);
});

it('calls the joker a joker, and the white dragon by the face that it stands for', () => {
  expect([83, 35].map(tile => spokenKey(tile, 0, 83))).toEqual([JOKER_WORD, 35]);
  expect([83, 35, 36].map(tile => spokenKey(tile, 1, 35))).toEqual([35, JOKER_WORD, 36]);
});

it('picks among variants by tenths', () => {
  expect([0, 0.25, 0.35, 0.95].map(r => getRandomPath(['a', 'b', 'c'], () => r))).toEqual([
    'a',
    'c',
    'a',
    'a',
  ]);
});

it("speaks chat in the sender's language", () => {
  expect([phraseVoice(5, 2), phraseVoice(0, 2), emojiVoice(6, 7), emojiVoice(9, 7)]).toEqual([
    'res/sound/QiaoPiHua/m_zy_talk2',
    'res/sound/QiaoPiHua/m_talk2',
    'res/sound/QiaoPiHua/w_emoji7',
    '',
  ]);
});
