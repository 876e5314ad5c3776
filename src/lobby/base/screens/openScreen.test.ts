import { expect, it } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { pass, useHeadlessEngine } from '#engine/testing';
import { openLobby, textIn } from '../boxes/screens.fixture';
import { openScreen } from './openScreen';

useHeadlessEngine();

it.each(['noSuchLayer', 'constructor', '../hall'])('only tells of an ad that leads to "%s"', async name => {
  muteConsole();
  openLobby();
  openScreen(name);
  await pass(100);
  expect(textIn('messageSimpleBox')).toBe('暂时无法打开，请稍后再试~');
});
