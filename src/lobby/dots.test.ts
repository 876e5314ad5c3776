import { expect, it } from 'vitest';
import { Button } from '#engine';
import { canvas } from '#engine/testing';
import { actsOf } from '../../practice/features/activities/servers.fixture';
import { openFeature } from './base/screens/openFeature';
import { play, press, tap, until } from './lobby.fixture';
import ownLobby from './shell/scene/HallDVSKScreen';
import { useWholeLobby } from './wholeLobby.fixture';

const lobby = useWholeLobby();
const SCREEN = 'NewPlayerAward';

it('puts out the dot of what a newcomer has taken, also where the screen has opened by itself', async () => {
  actsOf(lobby.player).ask('POST /api/702');
  const scene = ownLobby.build();
  canvas().addChild(scene);
  await play(3000);
  const dot = scene.find('redPlayerAwardNode')!;
  expect(dot.active).toBe(true);

  openFeature(SCREEN);
  for (const what of ['claim', 'fortune1', '新人签到', 'day1', '福利周卡', 'freeButton']) {
    await press(SCREEN, what);
    await play(1000);
    await tap('awardBox', 'btnTake');
  }
  await press(SCREEN, 'btnClose');
  expect(dot.active).toBe(false);
});

it('counts down no longer for a prize of the cat that he has bought', async () => {
  const scene = ownLobby.build();
  canvas().addChild(scene);
  await play(3000);
  scene.find('shakeNode')!.getComponent(Button)!.click();
  await press('shakeLayer', '摇一摇');
  const plate = scene.find('shakeCountDown')!;
  await until(() => plate.active);
  await press('shakeLayer', 'buyBtn');
  await press('shakeLayer', 'btnClose');
  await press('awardBox', 'btnTake');
  expect(plate.active).toBe(false);
});
