/*
 * Tests the choice of a line by itself and the mascot in a mounted lobby. `pickLine` gets a fixed
 * table and evenly spaced chances; the mascot is driven by bus events and a stubbed `Math.random`,
 * then judged by its skeleton's animation and the paths handed to `playEffect`.
 */
import { describe, expect, it, vi } from 'vitest';
import { Skeleton } from '#engine';
import { pass } from '#engine/testing';
import { sceneMemory } from '#framework/bundles/sceneMemory';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { sound } from '#framework/sound/sound';
import { UIEmit } from '#framework/uibus/uiEmit';
import { play, useLobby } from '#lobby/lobby.fixture';
import { addMascot, screens } from '../inventory.fixture';
import { Mascot } from './Mascot';
import { pickLine } from './pickLine';

const line = (t: string, p: string, s: number, n: number) => ({ t, p, s, e: 'c', n });
/**
 * No row of weight 9 may be picked: one is another edition's, one has a later row of its period
 * behind it, one is of an unknown kind.
 */
const lines = [
  line('g', 'sk', 1, 5),
  line('g', 'gq', 9, 6),
  line('e', '', 2, 0),
  line('t', 'mo', 9, 1),
  line('t', 'mo', 1, 2),
  line('n', '', 2, 3),
  line('x', '', 9, 7),
];

it.each([
  [{ period: 'mo', edition: 'sk' }, [2, 3, 3, undefined, undefined, 5]],
  [{ period: 'mn' }, [3, 3, undefined, undefined]],
])('picks each line that fits %o as often as it weighs', (occasion, picks) => {
  // For 'mo' and 'sk' the weights 1, 2, 2 and 1 make 6, so the chances 0.5/6, 1.5/6 and so on hit
  // each unit of weight once.
  expect(picks.map((_, i) => pickLine(lines, occasion, (i + 0.5) / picks.length)?.n)).toEqual(picks);
  // With a sum of 0 there is no share to hit, even at chance 0.
  expect(pickLine([line('n', '', 0, 1)], occasion, 0)).toBeUndefined();
});

describe("the collection edition's mascot", () => {
  useLobby(screens);

  async function enter() {
    GameConfig.skinId = BaoTiLeiXingID.TROV;
    sceneMemory.preSceneName = 'loading';
    const skeleton = (await addMascot(<Mascot />)).getComponentInChildren(Skeleton)!;
    return { skeleton, chance: vi.spyOn(Math, 'random').mockReturnValue(0) };
  }

  it('welcomes a newcomer once, then greets by the time of day, and speaks after a game', async () => {
    vi.setSystemTime(new Date().setHours(20));
    const { skeleton } = await enter();
    const spoken = vi.spyOn(sound, 'playEffect').mockImplementation(() => {});
    for (let logins = 0; logins < 2; logins++) {
      UIEmit.emit('HallTouchRotation', 'finishLoginConfig');
      await play(300);
      expect(skeleton.playing?.name).toBe('animation1');
    }
    // Of these three returns just one adds a line to the two of the logins.
    for (const from of [1, 2, 3]) UIEmit.emit('HallTouchRotation', 'backToHall', from);
    const stems = spoken.mock.calls.map(([path]) => path.split('/').pop());
    expect(stems).toEqual(['Line_kbn_common01', 'Line_kbn_common04', 'sk_Line_kbn_tg01']);
  });

  it('idles, and now and then in the other way', async () => {
    const { chance, skeleton } = await enter();
    const played: string[] = [];
    // A draw of 0 brings the musing, yet the next 0 leads back to idle.
    for (const draw of [0.3, 0, 0]) {
      chance.mockReturnValue(draw);
      const { playing } = skeleton;
      while (skeleton.playing === playing) await pass(200);
      played.push(skeleton.playing!.name);
    }
    expect(played).toEqual(['animation2', 'animation3', 'animation2']);
  });
});
