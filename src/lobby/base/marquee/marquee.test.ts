import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node, type Prefab, type Sprite } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, enterScene, pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { GameConfig } from '#framework/config/gameConfig';
import { pfbm } from '#framework/ui/pfbm';
import { fixedZ } from '#framework/util/nodes';
import { RoomData } from '#session/rooms/index';
import { HallData } from '../data/hallData';
import runHorseScreen from './RunHorseScreen';
import type { runHorse } from './runHorse';
import { type HorseData, runHorseController } from './runHorseController';

const enter = (scene: string, hasPlace = true) => {
  enterScene(scene);
  if (hasPlace) canvas().addChild(new Node('runHorse'));
};

const marquee = () => pfbm.asyncSp<runHorse>('runHorse');
/** What runs now. */
const line = () => (marquee()?.node.activeInHierarchy ? marquee()?.ZW_Horse_Text.text : undefined);

const add = (horseType: string, msg: string, more: Partial<HorseData> = {}) =>
  runHorseController.addHorseData({ horseType, msg, ...more } as HorseData);

/** What runs in each of the next seconds, without repetitions. */
const linesWithin = async (seconds: number) => {
  const lines: unknown[] = [];
  for (let i = 0; i < seconds; i++) {
    await pass(1000);
    if (line() !== lines.at(-1)) lines.push(line());
  }
  return lines.filter(one => one);
};

describe('the marquee', () => {
  useHeadlessEngine();
  beforeEach(() => {
    muteConsole('log', 'warn');
    GameConfig.value = 2;
    testBundle('hall', [{ path: 'res/ui/runHorse', kind: 'prefab', content: runHorseScreen as Prefab }]);
    pfbm.findPrefabName();
    enter('hall');
    HallData.setExchangeShowVisivle(false);
    HallData.setGameListConfig([{ gameid: 42092 }]);
    runHorseController.startShowHorse();
  });
  afterEach(() => {
    runHorseController.stopAllTimer();
    pfbm.releaseAll();
    HallData.setGameListConfig([]);
    vi.restoreAllMocks();
  });

  it('shows what counts most first, and the rest in its order, 13 seconds apart', async () => {
    for (const msg of ['a', 'b']) add('default', msg);
    add('gameWin', 'not offered here', { gameid: 42061 });
    add('gameWin', 'win', { gameid: 42092 });
    add('exchange', 'prize');
    add('nonsense', 'x');
    add('vip', 'vip', { vip: 3 });
    await pass(1020);
    expect(line()).toBe('vip');
    await pass(12_900);
    expect(line()).toBeUndefined();
    await pass(100);
    expect(line()).toBe('win');
    expect(await linesWithin(40)).toEqual(['win', 'a', 'b']);
    HallData.setExchangeShowVisivle(true);
    expect(await linesWithin(2)).toEqual(['prize']);
  });

  it('runs a line through once, with the badge of a VIP player', async () => {
    add('vip', '恭喜', { vip: 3 });
    await pass(1020);
    const { ZW_Text_Node: text, ZW_Vip_Icon, ZW_Horse_Text, lvHuiZhangList, node } = marquee()!;
    const badge = (icon: Sprite) => icon.node.active && icon.frame;
    expect(badge(ZW_Vip_Icon)).toBe(lvHuiZhangList[3]);
    expect(text.x).toBeGreaterThan(380);
    await pass(7900);
    expect(text.x).toBeLessThan(-380 - ZW_Horse_Text.node.width);
    await pass(200);
    expect(node.active).toBe(false);
    add('vip', '恭喜');
    await pass(5000);
    expect([line(), badge(ZW_Vip_Icon)]).toEqual(['恭喜', false]);
  });

  it('tells at a table only of wins in the game that is played there', async () => {
    RoomData.setCurGameId(42061);
    for (const gameid of [42092, 42061]) add('gameWin', String(gameid), { gameid });
    add('default', 'later');
    enter('42038');
    expect(await linesWithin(30)).toEqual(['42061']);
    enter('hall');
    expect(await linesWithin(30)).toEqual(['42092', 'later']);
  });

  it('stands above the tables of mahjong, at its place', async () => {
    RoomData.setCurGameId(42092);
    enter('42092');
    const place = canvas().getChildByName('runHorse')!;
    place.setPosition(30, 200);
    add('gameWin', 'win', { gameid: 42092 });
    await pass(1020);
    const { node } = marquee()!;
    expect([line(), node.parent, node.x, node.y, node.tags.zIndex]).toEqual([
      'win',
      canvas(),
      30,
      200,
      fixedZ(10_000),
    ]);
  });

  it('waits where there is no place, and ends with the login scene', async () => {
    for (let i = 0; i < 60; i++) add('default', String(i));
    enter('hall', false);
    await pass(5000);
    enter('hall');
    expect(await linesWithin(2)).toEqual(['10']);
    enterScene('loading');
    await pass(1000);
    expect(runHorseController.getHadInit()).toBe(false);
    add('default', 'too late');
    enter('hall');
    runHorseController.startShowHorse();
    expect(await linesWithin(3)).toEqual([]);
  });
});
