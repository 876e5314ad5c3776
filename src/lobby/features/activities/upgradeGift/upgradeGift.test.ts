import { expect, it } from 'vitest';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textsIn, useLobby } from '#lobby/lobby.fixture';
import { oweUpgradeGift } from '../../../../../practice/features/activities/upgradeGift';
import upgradeGift from './UpgradeGiftScreen';
import { upgradeGiftController } from './upgradeGiftController';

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
