import { describe, expect, it, vi } from 'vitest';
import { Button, engineEvents, pointer, Skeleton, startLoop, stopLoop, worldBox } from '#engine';
import { canvas } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { sound } from '#framework/sound/sound';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import { heldTiles } from '../../../../../practice/tables/mahjong/heldTiles.fixture';
import type { Hand } from '../../../../../practice/tables/mahjong/rules/hand';
import { type Seated, sitDown } from '../../../../../practice/tables/mahjong/seated.fixture';
import { initFupan } from '../../model/presenter/replay';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_GAME_STEP, isHandRunning } from '../../model/tiles/Constants';
import { useRealViews } from '../realViews.fixture';
import { isSeen, seenTiles } from './seenTiles.fixture';
import { ownTiles, tapOwnTile } from './taps.fixture';

/** MAHJONG_HANDS=200 makes it a long run. */
const HANDS = Number(process.env.MAHJONG_HANDS ?? 4);
const TIME_LIMIT = 5000 * HANDS;
const GOLD = 10_000;
/** By so many nodes the results of two hands may differ. */
const HAND_TO_HAND = 20;
/** The ms in which the longest chain of effects ends. */
const SETTLED = 9000;

const test = useRealViews();

/** Without the rows of tiles and the insides of effects, which differ from hand to hand. */
function otherNodes(): number {
  let count = 0;
  canvas().walk(node => ++count && node.name !== 'cardView' && !node.getComponent(Skeleton));
  return count;
}

/** Checks the table whenever it has settled, and at the end that nothing has piled up. */
async function showAll(
  at: Seated,
  showHand: (index: number, check: (hand: Hand) => Promise<void>) => Promise<void>,
): Promise<void> {
  const counts: number[] = [];
  for (let index = 0; index < HANDS; index++) {
    await showHand(index, async hand => {
      await at.client.pass(SETTLED);
      expect(seenTiles(canvas())).toEqual(heldTiles(hand, at.seat));
    });
    counts.push(otherNodes());
  }
  const [early, late] = [counts.slice(0, HANDS / 2), counts.slice(HANDS / 2)].map(half => Math.max(...half));
  expect(late - early).toBeLessThan(HAND_TO_HAND);
  expect(vi.mocked(console.error).mock.calls).toEqual([]);
}

async function begin(at: Seated): Promise<void> {
  at.player.gold = GOLD;
  // In some rooms the table makes a newcomer ready by itself.
  if (!isHandRunning(TableData2.getGameStep())) await at.ready();
}

/** Plays each hand in two stretches, so that it is also seen somewhere in its middle. */
const playAll = (at: Seated, during: (play: () => Promise<void>) => Promise<void>) =>
  showAll(at, async (index, check) => {
    await begin(at);
    await during(() =>
      at.playUntil(() => at.hand.phase.is === 'over' || at.hand.history.length > (index * 7) % 60),
    );
    await check(at.hand);
    await during(() => at.finishHand());
    await check(at.hand);
  });

describe("the tiles on the screen are the server's", { timeout: TIME_LIMIT }, () => {
  it('when a hand comes at once', async () => {
    await playAll(await sitDown(test.client, { seed: 1, group: 2 }), play => play());
  });

  it('after a hand in the background', async () => {
    const at = await sitDown(test.client, { seed: 2, seat: 3 });
    at.afterStep = () => at.client.pass(100);
    await playAll(at, async play => {
      engineEvents.emit('hide');
      stopLoop();
      await play();
      engineEvents.emit('show');
      startLoop();
    });
  });

  it('after a replay at speed 8', async () => {
    const at = await sitDown(test.client, { seed: 3, seat: 1, group: 2 });
    const played: { hand: Hand; file: number[] }[] = [];
    while (played.length < HANDS) {
      await begin(at);
      await at.finishHand();
      played.push({ hand: at.hand, file: at.replayFile()! });
      at.received.length = 0;
    }
    const press = (name: string) => canvas().find('fupanPanel')!.find(name)!.getComponent(Button)!.click();
    Object.assign(GlobalData, { numid: at.player.numid, areaid: at.player.areaid });
    GlobalData.setFupanData(played[0].file, null, 0);
    await at.client.enter(at.player);
    await showAll(at, async (index, check) => {
      fuPanController.fupanGotoStep(0);
      GlobalData.setFupanData(played[index].file, null, 0);
      initFupan();
      for (const name of ['Button_Right', 'Button_Right', 'Button_Right', 'playBtn']) press(name);
      while (!fuPanController.hasEnded) await at.client.pass(1000);
      await check(played[index].hand);
    });
  });

  it('after taps on the bar of a replay', async () => {
    const at = await sitDown(test.client, { seed: 4, group: 2 });
    await begin(at);
    await at.finishHand();
    Object.assign(GlobalData, { numid: at.player.numid, areaid: at.player.areaid });
    GlobalData.setFupanData(at.replayFile()!, null, 0);
    await at.client.enter(at.player);
    const heard: string[] = [];
    vi.mocked(sound.playEffect).mockImplementation(path => void (sound.getAllOpen() && heard.push(path)));
    const tapTrack = (share: number) => {
      const { x, y, width } = worldBox(canvas().find('fupanPanel')!.find('track')!);
      for (const phase of ['start', 'end'] as const) pointer(phase, 1, x + width * share, y - 10);
    };
    // The hand is being opened.
    fuPanController.fupanForward();
    await at.client.pass(500);
    const steps = [0.5, 0.25, 1].map(share => {
      tapTrack(share);
      return fuPanController.progress;
    });
    expect(steps.map(step => Math.round(20 * step) / 20)).toEqual([0.5, 0.25, 1]);
    expect(heard.length).toBeLessThan(10);
    await at.client.pass(SETTLED);
    expect(heard).not.toContain(SoundConfig.AUDIO_EFFECT_TPMJ_THROW_THIP);
    expect(seenTiles(canvas())).toEqual(heldTiles(at.hand, at.seat));
  });
});

const isOwn = (at: Seated, phase: Hand['phase']['is']): boolean => at.isAwaited && at.hand.phase.is === phase;

it.each<[string, (at: Seated) => boolean]>([
  ['on the own turn', at => at.hand.history.length > 20 && isOwn(at, 'turn')],
  ['under a claim', at => isOwn(at, 'claims')],
  ['during the deal', () => TableData2.getGameStep() === ENUM_GAME_STEP.GAME_STEP_TAKE_FIRST],
])('comes back from a link cut %s to the same table and a hand that can be played', async (_, isTime) => {
  const at = await sitDown(test.client);
  await begin(at);
  await at.playUntil(() => isTime(at));
  await at.reload();
  await at.waitUntil(() => at.isAwaited);
  await at.wait(1);
  await at.client.pass(2000);
  expect(seenTiles(canvas())).toEqual(heldTiles(at.hand, at.seat));

  if (isOwn(at, 'claims')) {
    expect(isSeen(canvas().find('btn_guo')!)).toBe(true);
    canvas().find('btn_guo')!.getComponent(Button)!.click();
    at.client.settle();
    expect(isOwn(at, 'claims')).toBe(false);
    await at.playUntil(() => isOwn(at, 'turn'));
    await at.client.pass(2000);
  }
  const tile = ownTiles(canvas()).at(-1)!.look.tile!;
  for (let taps = 0; taps < 2; taps++) {
    tapOwnTile(canvas(), tile);
    await at.client.pass(150);
  }
  expect(at.hand.history.at(-1)).toEqual({ is: 'discard', seat: at.seat, tile });
});
