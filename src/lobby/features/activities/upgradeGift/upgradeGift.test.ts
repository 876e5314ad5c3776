import { expect, it, vi } from 'vitest';
import { Net } from '#framework/http/net';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textsIn, useLobby } from '#lobby/lobby.fixture';
import { oweUpgradeGift } from '../../../../../practice/features/activities/upgradeGift';
import upgradeGift from './UpgradeGiftScreen';
import { readGift, upgradeGiftController } from './upgradeGiftController';

const lobby = useLobby({ upgradeGift });

it('asks until the answer is final, and shows what it has brought', async () => {
  const codes: number[] = [];
  oweUpgradeGift(lobby.player);
  for (const popups of [false, true, true]) {
    lobby.world.options.popups = popups;
    upgradeGiftController.reqUpgradeAward(code => codes.push(code));
    await play();
  }
  expect(codes).toEqual([1, 0]);

  openFeature('upgradeGift');
  await play(1000);
  expect(textsIn('upgradeGift')).toEqual(expect.arrayContaining(['5板砖', '2000金币', '3茶水']));
  await press('upgradeGift', '开心收下');
  expect([lobby.awards, isOpen('upgradeGift')]).toEqual([[{ gold: 2000, 120270: 5, 120265: 3 }], false]);
});

it('is asked for again after an answer without a code', async () => {
  const post = vi.spyOn(Net.ajax, 'post').mockImplementation((_url, _form, answer) => answer?.(null, {}));
  for (let lobbies = 0; lobbies < 2; lobbies++) {
    upgradeGiftController.reqUpgradeAward(() => {});
    await play(1000);
  }
  expect(post).toHaveBeenCalledTimes(2);
});

it('is read from a list and from a record', () => {
  const gold = { type: 'gold', count: 2000 };
  expect([[gold], { gold }].map(awards => readGift({ awards }).awards)).toEqual([[gold], [gold]]);
});

it('is told in the next visit to whoever has left before its popup', async () => {
  lobby.world.options.popups = true;
  await lobby.switchTo('upgraded');
  oweUpgradeGift(lobby.player);
  upgradeGiftController.reqUpgradeAward(() => {});
  await play(4000);
  await lobby.switchTo('other');
  await lobby.switchTo('upgraded');
  await play(4000);
  expect(lobby.awards).toEqual([{ gold: 2000, 120270: 5, 120265: 3 }]);
});
