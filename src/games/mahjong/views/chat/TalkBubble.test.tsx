import { beforeEach, expect, it, vi } from 'vitest';
import { soundFor } from '#engine';
import type { VoiceLine } from '#engine/audio/speech';
import { canvas, pass } from '#engine/testing';
import { sound } from '#framework/sound/sound';
import { useMahjongClient } from '../../client.fixture';
import { tell } from '../../model/bus';
import { ME, seating } from '../../model/script.fixture';
import { TableData2 } from '../../model/table/TableData2';
import { SeatTalk } from './SeatTalk';
import { TalkBubble } from './TalkBubble';

const test = useMahjongClient();

/** Server seat 3, a woman who speaks the dialect. */
const RIGHT = 2;

const bubbles = () => canvas().getComponentsInChildren(TalkBubble);
const shown = () => bubbles().map(({ speech }) => (speech.talkBg.active ? speech.talkText.text : ''));
const spoken = () =>
  vi.mocked(sound.playEffect).mock.calls.map(([path]) => [path, (soundFor('42092', path) as VoiceLine).say]);

beforeEach(async () => {
  await test.client.enter(ME);
  await test.client.receive(...seating());
  TableData2.setDialectType(3, 6);
  for (const local of [RIGHT, 3]) canvas().addChild((<SeatTalk local={local} />).build());
});

it("shows each phrase at its seat for its own three seconds, in the sender's voice or the mascot's", async () => {
  tell('talkBubble', 'setQiaopihua', RIGHT, 7);
  await pass(2000);
  tell('talkBubble', 'setQiaopihua', RIGHT, 21);
  await pass(2000);
  expect(shown()).toEqual(['喝杯龙井慢慢想', '']);
  await pass(1300);
  expect(shown()).toEqual(['', '']);
  expect(spoken()).toEqual([
    ['res/sound/QiaoPiHua/w_zy_talk7', '上家，给我吃一口嘛'],
    ['res/sound/tips/sk_Line_qph_02', '喝杯龙井慢慢想'],
  ]);
});

it('voices only what its tables have a voice for', () => {
  tell('talkBubble', 'setQiaopihua', RIGHT, 99);
  for (const id of [5, 425, 99, 3]) bubbles()[0].showEmoji(id);
  expect(spoken()).toEqual([['res/sound/QiaoPiHua/w_emoji3', '看招']]);
});
