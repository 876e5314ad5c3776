import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node, resizeWindow } from '#engine';
import { pass, useHeadlessEngine } from '#engine/testing';
import { hostBridges } from '#framework/bridges/hostBridges';
import { MiniGame } from '../../../practice/hosts/miniGame';
import { weChatPage } from './runtime';
import { WxLoginCode } from './wxLoginCode';
import { WxUtil } from './wxUtil';

useHeadlessEngine();
let game: MiniGame;

beforeEach(() => {
  game = new MiniGame();
});
afterAll(() => {
  delete weChatPage.wx;
});

describe('login', () => {
  const login = async () => {
    const steps: string[] = [];
    const names = Object.keys(WxLoginCode);
    WxUtil.login(step => steps.push(names[step]));
    await pass(5);
    return steps;
  };

  it.each([
    ['', false, ['loginErr']],
    [null, false, ['loginFail']],
    ['code1', true, ['loginSuccess', 'getSettingSuccess', 'getUserInfoSucess']],
    ['code2', false, ['loginSuccess', 'getSettingNoting']],
  ])('with the code %j and consent %j', async (code, hasGranted, steps) => {
    Object.assign(game, { code, hasGranted });
    expect(await login()).toEqual(steps);
    if (code) expect(WxUtil.getWxSessionCode()).toBe(code);
  });

  it("asks with WeChat's button over ours, one at a time, until the player agrees", async () => {
    resizeWindow(667, 375);
    const node = new Node('btnWx');
    node.active = false;
    WxUtil.setBtnInfo({ node, size: { width: 200, height: 80 }, pos: { x: 100, y: -200 } });
    await login();
    const steps: number[] = [];
    WxUtil.login(step => steps.push(step));
    await pass(5);
    const [old, button] = game.buttons;
    expect([old.isThere, button.isThere, node.active]).toEqual([false, true, true]);
    expect(button.style).toMatchObject({ left: 333.5, top: 267.5, width: 100, height: 40 });
    game.willGrant = false;
    button.tap();
    expect(button.isThere).toBe(true);
    game.willGrant = true;
    button.tap();
    expect(button.isThere).toBe(false);
    expect(steps.slice(-2)).toEqual([WxLoginCode.tapFail, WxLoginCode.tapSucess]);
    resizeWindow(1334, 750);
  });
});

it('shows one video again and again, and tells who has watched it to the end', async () => {
  const told: unknown[] = [];
  const cb = (...result: unknown[]) => told.push(...result);
  for (const unit of ['first', 'second']) {
    WxUtil.showVideoAd(cb, unit);
    await pass(3000);
  }
  const shown = [{ isWillShowVideo: true }, { isSuccess: true, errMsg: '观看完整视频才能领取奖励!' }];
  expect(told).toEqual([...shown, ...shown]);
  expect(game.videos.map(({ adUnitId }) => adUnitId)).toEqual(['first']);
  game.videos[0].isAvailable = false;
  WxUtil.showVideoAd(cb, 'first');
  await pass(1);
  expect(told.slice(4)).toEqual([false, expect.objectContaining({ isSuccess: false, errCode: 1004 })]);
});

it.each([
  [80, 0.8],
  [-1, 1],
  [null, 1],
])('reads a battery level of %j as %j', async (battery, level) => {
  game.battery = battery;
  const cb = vi.fn();
  WxUtil.getBatteryInfo(cb);
  await pass(1);
  expect(cb.mock.calls).toEqual([[level]]);
});

it('tells once how the game was started, and outside WeChat nothing at all', () => {
  delete weChatPage.wx;
  expect([WxUtil.getLaunchOptionsSync(), hostBridges.miniGame.menuButton()]).toEqual([null, null]);
  weChatPage.wx = game;
  expect([WxUtil.getLaunchOptionsSync()?.scene, WxUtil.getLaunchOptionsSync()]).toEqual([1001, null]);
  expect(hostBridges.miniGame.menuButton()).toEqual({ left: 570, screenWidth: 667 });
});
