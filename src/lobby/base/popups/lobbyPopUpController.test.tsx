import { beforeEach, describe, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, enterScene, pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { sceneMemory } from '#framework/bundles/sceneMemory';
import { ChannelListID } from '#framework/config/channel';
import { ChargeSourceUtil, ProductSource } from '#framework/config/chargeSource';
import { GameConfig } from '#framework/config/gameConfig';
import { DAY } from '#framework/format/times';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { touch } from '#lobby/hands.fixture';
import { UpdateManager } from '#platform/update/index';
import { UserData } from '#session/userData';
import { endVisit } from '#session/visit';
import { HallData } from '../data/hallData';
import { lobbyToolUtil } from '../tools/lobbyToolUtil';
import { LobbyPopUpController } from './lobbyPopUpController';

const now = () => Math.floor(Date.now() / 1000);

const lists = {
  popActive: '["shake","play"]',
  popFunction: '["season"]',
  popOther: '["signIn"]',
  popAd: '["popUpLayer"]',
};
const listed = ['popUpLayer', 'signIn', 'season', 'play', 'shake'];

const open = () => canvas().children.find(screen => screen.active);

/** What opens, as the player closes one popup after the other. */
async function watch(): Promise<string[]> {
  const seen: string[] = [];
  for (let screen = open(); screen; screen = open()) {
    seen.push(screen.name);
    screen.active = false;
    await pass(1500);
  }
  return seen;
}

describe('the popups of the lobby', () => {
  useHeadlessEngine();
  let popups: LobbyPopUpController;

  /** A player comes in who was here before, and registered, so many days ago. */
  function enterLobby(daysAway = 1, daysHere = 100, before = 'loading'): void {
    sceneMemory.preSceneName = before;
    HallData.setLobbyUserAwardInfo({
      lastLoginTime: now() - daysAway * DAY,
      registerTime: now() - daysHere * DAY,
    });
    popups.awaitLists();
    popups.init();
  }

  async function ask(...names: string[]): Promise<string[]> {
    for (const name of names) popups.addPopLayer(outsideName(name));
    popups.startPopUp();
    await pass(100);
    return watch();
  }

  beforeEach(() => {
    muteConsole('log', 'warn');
    vi.setSystemTime(new Date(2024, 6, 20, 12));
    localStore.clear();
    GameConfig.value = 2;
    GameConfig.channeltype = ChannelListID.ANDROID_NORMAL;
    UserData.numid = 77;
    enterScene('hall');
    const names = [...listed, 'gift', 'loginLuckAward', 'awardBox', 'Mail', 'boxRoomLayer', 'topMatchTips'];
    testBundle(
      'hall',
      names.map(name => ({ path: `res/ui/${name}`, kind: 'prefab', content: <node name={name} /> })),
    );
    HallData.setTreeList({ ext: lists });
    popups = new LobbyPopUpController();
  });

  it('open one by one: first what has to be, then one of each kind', async () => {
    enterLobby();
    for (const name of ['gift', 'loginLuckAward']) popups.addPopLayer(outsideName(name), true);
    expect(await ask(...listed, 'unknown')).toEqual([
      'gift',
      'loginLuckAward',
      'shake',
      'season',
      'signIn',
      'popUpLayer',
    ]);
    expect(ChargeSourceUtil.getProductSource()).toBe(ProductSource.SOURCE_LOBBY_FORCE);
  });

  it.each([
    ['who was here today', 0, 100, 'loading', ['shake', 'season', 'popUpLayer']],
    ['who is new', 1, 3, 'loading', ['shake', 'season', 'signIn']],
    ['who comes from a game', 1, 100, '42038', ['shake', 'season', 'popUpLayer']],
    ['who is new and comes from a game', 0, 3, '42038', ['shake', 'season']],
  ])('spare a player %s', async (_, daysAway, daysHere, before, seen) => {
    enterLobby(daysAway, daysHere, before);
    expect(await ask(...listed)).toEqual(seen);
  });

  it('are spared a player until he goes, and not the next one', async () => {
    enterLobby(0);
    enterLobby();
    expect(await ask('signIn')).toEqual([]);
    endVisit();
    enterLobby();
    expect(await ask('signIn')).toEqual(['signIn']);
  });

  it('stop at the third for a new player, also what would have to be', async () => {
    enterLobby(1, 3);
    expect(await ask(...listed)).toHaveLength(3);
    popups.addPopLayer(outsideName('gift'), true);
    await pass(2000);
    expect(open()).toBeUndefined();
  });

  it('open as often a day as they may', async () => {
    const seen: string[][] = [];
    for (let visit = 0; visit < 3; visit++) {
      enterLobby();
      popups.limitDaily('popUpLayer', () => 2);
      seen.push(await ask('popUpLayer', 'season'));
    }
    expect(seen).toEqual([['season', 'popUpLayer'], ['popUpLayer'], []]);
    popups.addPopLayerOnce(outsideName('season'), true);
    vi.setSystemTime(Date.now() + DAY * 1000);
    enterLobby();
    expect(await ask('season')).toEqual(['season']);
  });

  it('that are asked for before the lists have come wait for them', async () => {
    popups.awaitLists();
    popups.addPopLayer(outsideName('season'));
    popups.addPopLayer(outsideName('gift'), true);
    popups.addPopLayer(outsideName('unknown'));
    HallData.setLobbyUserAwardInfo({ registerTime: 1, lastLoginTime: 1 });
    popups.init();
    expect(await ask()).toEqual(['gift', 'season']);
  });

  it('hold back while a store checks the app, all but one', async () => {
    enterLobby();
    const isInReview = vi.spyOn(lobbyToolUtil, 'isInReview').mockReturnValue(true);
    popups.addPopLayer(outsideName('gift'), true);
    popups.addPopLayer('loginLuckAward', true);
    expect(await ask('season')).toEqual(['loginLuckAward']);
    isInReview.mockReturnValue(false);
    await pass(600);
    expect(await watch()).toEqual(['gift', 'season']);
  });

  it.each(['awardBox', 'Mail', 'boxRoomLayer'] as const)(
    'wait while the player is on the screen %s, however often they are started',
    async sequel => {
      enterLobby();
      popups.addPopLayer(outsideName('gift'), true);
      popups.addPopLayer(outsideName('season'));
      popups.startPopUp();
      await pass(100);
      popups.startPopUp();
      open()!.active = false;
      pfbm.async().ui(sequel).show();
      await pass(2000);
      expect(canvas().children.filter(({ active }) => active)).toHaveLength(1);
      expect(await watch()).toEqual([sequel, 'season']);
    },
  );

  it('open below what has opened while they were loading', async () => {
    enterLobby();
    pfbm.async().ui('awardBox').show().hide();
    await pass(100);
    popups.addPopLayer(outsideName('gift'), true);
    popups.startPopUp();
    pfbm.async().ui('awardBox').show().autoTop();
    await pass(100);
    const seen = canvas().children.filter(({ active }) => active);
    expect(seen.map(({ name }) => name)).toEqual(['gift', 'awardBox']);
  });

  it('do not wait for the banner of the prize match', async () => {
    enterLobby();
    pfbm.async().ui('topMatchTips').show();
    popups.addPopLayer(outsideName('season'));
    popups.startPopUp();
    await pass(600);
    expect(pfbm.isShow(outsideName('season'))).toBe(true);
  });

  it('take no tap that was meant for what they have just covered', async () => {
    enterLobby();
    popups.addPopLayer(outsideName('season'));
    popups.startPopUp();
    await pass(20);
    const tapped = vi.fn();
    open()!.setSize(400, 300);
    open()!.on('touch-end', tapped);
    await pass(250);
    touch({ x: 0, y: 0 });
    expect(tapped).not.toHaveBeenCalled();
    await pass(250);
    touch({ x: 0, y: 0 });
    expect(tapped).toHaveBeenCalledOnce();
  });

  it('stand back for what the player does', async () => {
    enterLobby();
    popups.addPopLayer(outsideName('gift'), true);
    popups.addPopLayer(outsideName('season'));
    popups.startPopUp();
    await pass(100);
    popups.interruptPop();
    open()!.active = false;
    await pass(2000);
    expect(open()).toBeUndefined();
    const isUpdating = vi.spyOn(UpdateManager.getInstance(), 'isUpdating').mockReturnValue(true);
    popups.continuePop();
    await pass(600);
    expect(open()).toBeUndefined();
    isUpdating.mockReturnValue(false);
    await pass(600);
    expect(open()?.name).toBe('season');
    popups.addPopLayer('loginLuckAward', true);
    enterScene('42038');
    await pass(2000);
    expect(open()).toBeUndefined();
  });
});
