import { expect, it, vi } from 'vitest';
import { canvas, tapOn } from '#engine/testing';
import { Hall } from '#framework/hall';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { isSeen, looksDuring, nodeAt, STEP_MS } from '#games/common/onScreen.fixture';
import { fixDeal } from '../../../../../practice/tables/mahjong/fixDeal.fixture';
import { playStories } from '../../../../../practice/tables/mahjong/rules/fixedHands.fixture';
import type { Move } from '../../../../../practice/tables/mahjong/rules/hand';
import { type Seated, sitDown } from '../../../../../practice/tables/mahjong/seated.fixture';
import { tapOwnTile } from '../hand/taps.fixture';
import { useRealViews } from '../realViews.fixture';

const test = useRealViews();

const SEALS = { win: 'btn_hu', pass: 'btn_guo' };

/** The first tap raises a tile, and the next one discards it. */
function tapFor(move: Move): void {
  if (move.is === 'discard') return tapOwnTile(canvas(), move.tile);
  const seal = move.is === 'meld' ? (move.meld.mahs.length === 4 ? 'btn_gang' : 'btn_peng') : SEALS[move.is];
  if (isSeen(seal)) tapOn(nodeAt(seal));
}

/** He is fed a pung, adds the fourth tile, and wins. */
async function playHand(at: Seated, button: string): Promise<string[][]> {
  const script = fixDeal(at.world, playStories.addedKong, at.seat - 1);
  const passStep = async () => {
    await at.wait(STEP_MS / 1000);
    await at.client.pass(STEP_MS);
  };
  const begun = () => at.all(FW.msgStarted).length;
  const before = begun();
  tapOn(nodeAt(button));
  while (begun() === before) await passStep();
  let steps = 0;
  let next: Move | undefined;
  const play = async () => {
    await passStep();
    if (!at.isAwaited) next = undefined;
    // Any faster, his taps would count as one.
    else if (++steps % 5 === 0) tapFor((next ??= script(at.hand, at.seat)));
  };
  return looksDuring(play, () => isSeen('resultLayer', 'panel'));
}

it('looks the same in the second hand as in the first, all the way', async () => {
  vi.spyOn(Hall.roomController, 'isReconncet').mockReturnValue(true);
  const at = await sitDown(test.client);
  vi.spyOn(at.world.random, 'between').mockReturnValue(1);
  vi.spyOn(at.world.random, 'int').mockReturnValue(2);
  const first = await playHand(at, 'startBtn');
  expect(await playHand(at, 'Btn_Start')).toEqual(first);
});
