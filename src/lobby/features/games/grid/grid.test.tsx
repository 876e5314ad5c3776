import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Component, component, Label, type Node } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import * as images from '#framework/bundles/loadImages';
import { sceneMemory } from '#framework/bundles/sceneMemory';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { emitUnchecked } from '#framework/uibus/uiEmit';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { type CheckCallback, CheckCode, type UpdateCallback } from '#platform/update/checkCode';
import { UpdateManager } from '#platform/update/index';
import { NO_VERSION } from '#platform/update/versions';
import { lobbyGameUpdateController } from '../lobbyGameUpdateController';
import gameMoreLayer from '../more/GameMoreLayerDVSKScreen';
import moreGameList from '../more/MoreGameListScreen';
import { CollectionGrid } from './CollectionGrid';
import { GameGrid } from './GameGrid';
import { GridTile } from './gridTile';
import { tilePlaces } from './tilePlaces';

useHeadlessEngine();

/** The rooms that were opened, by their game's place in the list. */
let rooms: unknown[];

@activeUIEmit
@component('RoomList')
class RoomList extends Component {
  setRoomItemInfo(place: string): void {
    rooms.push(place);
  }
  override onListens(): void {}
}

const manager = UpdateManager.getInstance();
const { baotileixing } = GameConfig;

beforeEach(() => {
  muteConsole();
  rooms = [];
  sceneMemory.alreadyEnterRommListName = {};
  const roomList = <node name="roomList" component={RoomList} />;
  openLobby({ roomList, gameMoreLayer, moreGameList });
  vi.spyOn(images, 'loadRemoteImage').mockReturnValue(true);
  lobbyToolUtil.init();
  lobbyGameListController.init();
  lobbyGameUpdateController.init();
});
afterEach(() => {
  pfbm.releaseAll();
  HallData.setGameListConfig([]);
  Object.assign(GameConfig, { skinId: BaoTiLeiXingID.TROV, baotileixing });
  vi.restoreAllMocks();
});

async function enter(edition: 'DVSK' | 'TROV'): Promise<void> {
  const skinId = BaoTiLeiXingID[edition];
  Object.assign(GameConfig, { skinId, baotileixing: skinId });
  const grid = edition === 'DVSK' ? <GameGrid /> : <CollectionGrid />;
  canvas().setSize(1334, 750);
  canvas().addChild(grid.build());
  await pass(50);
}

async function offer(...games: number[]): Promise<void> {
  lobbyGameListController.initLobbyGameList(games);
  await pass(50);
}

const tilesIn = (node: Node) =>
  node.getComponentsInChildren(GridTile).filter(tile => tile.node.activeInHierarchy);
const shown = (node = canvas()) => tilesIn(node).map(({ gameid }) => gameid);
const tile = (game: number) => tilesIn(canvas()).find(({ gameid }) => gameid === game)!;
const isSeen = (name: string) => !!canvas().find(name)?.activeInHierarchy;
const overlay = (game: number) => {
  const { decompressNode, updateFinish, updateIng, updateMask, updateText } = tile(game);
  if (!updateMask.active) return 'none';
  const sign = [updateIng, updateFinish, decompressNode].findIndex(({ active }) => active);
  return `${updateText.text} ${['downloading', 'finished', 'unpacking'][sign]}`;
};

/** A download that the test leads through its steps. */
function useUpdates() {
  const steps = {} as { check: CheckCallback; progress: UpdateCallback };
  vi.spyOn(manager, 'isSupportUpdate').mockReturnValue(true);
  vi.spyOn(manager, 'start').mockImplementation((_id, _options, check, progress) => {
    Object.assign(steps, { check, progress });
  });
  return {
    check: (code: CheckCode) => steps.check(code),
    progress: (code: number, share = 0, isUnpacking = false) =>
      steps.progress(code, '', { code: 5 }, share, 0, isUnpacking),
  };
}

const nine = [42061, 42092, 42038, 42228, 42059, 42205, 42208, 42210, 42083];

describe('the games of the lobby', () => {
  beforeEach(() => enter('DVSK'));

  it('have a tile each, and the last tile gives way to those that are too many', async () => {
    await offer(...nine);
    expect([shown(), isSeen('gameMoreBtn')]).toEqual([nine.slice(0, 7), true]);
    await offer(42038, 42061);
    expect([shown(), isSeen('gameMoreBtn')]).toEqual([[42038, 42061], false]);
  });

  it('open their rooms', async () => {
    await offer(42061, 42038);
    await tap(tile(42038).node);
    expect(rooms).toEqual(['1']);
  });

  it.each([
    ['DVSK', 'on a tile', 42038],
    ['DVSK', 'without a tile', 42083],
  ] as const)(
    'let a player through who was sent to one %s %s, with what he was to do there',
    async (_, __, gameid) => {
      await offer(...nine);
      const callAfterSuccess = vi.fn();
      lobbyToolUtil.jumpOtherLayer({ gameid, callAfterSuccess });
      await pass(100);
      expect([callAfterSuccess.mock.calls.length, rooms]).toEqual([1, []]);
      lobbyToolUtil.jumpOtherLayer({ gameid });
      await pass(100);
      expect(rooms).toEqual([String(nine.indexOf(gameid))]);
    },
  );

  it('are downloaded first, and open once', async () => {
    const update = useUpdates();
    await offer(42061, 42038);
    await tap(tile(42038).node);
    await tap(tile(42038).node);
    expect(manager.start).toHaveBeenCalledOnce();
    update.check(CheckCode.startToUpdata);
    update.check(CheckCode.needUpdate);
    update.progress(5, 0.426);
    expect([overlay(42038), overlay(42061)]).toEqual(['43% downloading', 'none']);
    await pass(400);
    await tap(tile(42038).node);
    expect(textIn('messageSimpleBox')).toBe('游戏下载中，请稍后...');
    update.progress(5, 1, true);
    expect(overlay(42038)).toBe('100% unpacking');
    update.progress(8);
    update.check(CheckCode.updateFinish);
    await pass(50);
    expect([overlay(42038), rooms]).toEqual(['none', ['1']]);
  });

  it('can be tried again after a failure', async () => {
    const update = useUpdates();
    await offer(42038);
    await tap(tile(42038).node);
    update.check(CheckCode.downloadFail);
    await pass(50);
    expect([textIn('messageBox1'), overlay(42038)]).toEqual(['游戏下载失败，请检查您的网络后重试！', 'none']);
    await tap(ui('messageBox1').find('btnOK')!);
    vi.spyOn(manager, 'isUpdating').mockReturnValueOnce(true);
    await tap(tile(42038).node);
    expect(textIn('messageBox1')).toBe('当前已有游戏在下载中，请稍后再试~');
    await tap(ui('messageBox1').find('btnOK')!);
    await tap(tile(42038).node);
    expect(manager.start).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['fetches a game that is still missing', NO_VERSION, 2],
    ['leads straight into one that is there', '1.0.0.1', 1],
  ])('open when their check has failed, and the next tap %s', async (_, version, checks) => {
    const update = useUpdates();
    vi.spyOn(manager, 'getVer').mockReturnValue(version);
    await offer(42038);
    await tap(tile(42038).node);
    update.check(CheckCode.noHaveRemoteManifestFile);
    await pass(50);
    expect(rooms).toEqual(['0']);
    await tap(tile(42038).node);
    expect(manager.start).toHaveBeenCalledTimes(checks);
  });

  it('can be tapped again when their rooms did not come', async () => {
    const update = useUpdates();
    openLobby({});
    await enter('DVSK');
    await offer(42038);
    await tap(tile(42038).node);
    update.check(CheckCode.startToUpdata);
    update.check(CheckCode.updateFinish);
    await pass(50);
    expect([overlay(42038), rooms]).toEqual(['none', []]);
  });
});

it.each([
  [8, 1108, 436, 4, 1],
  [6, 1108, 436, 3, 1.02],
  [8, 1108, 770, 3, 1.18],
  [2, 1108, 436, 2, 1.3],
])('%i tiles in a room of %i x %i take %i columns', (count, width, height, columns, scale) => {
  const found = tilePlaces(count, { width, height });
  const first = found.places.filter(({ y }) => y === found.places[0].y);
  expect([first.length, Math.round(found.scale * 100) / 100]).toEqual([columns, scale]);
});

describe('the further games', () => {
  const thirteen = Object.keys(GameInfoList).map(gameid => ({ gameid }));
  const dots = () =>
    ui('gameMoreLayer')
      .find('ZW_MoreGame_PageIndex')!
      .children.map(dot => dot.active && dot.find('checkmark')!.active);

  it('stand on pages of six, of which the right one is opened', async () => {
    await enter('DVSK');
    HallData.setGameListConfig(thirteen);
    const heard: unknown[] = [];
    vi.spyOn(GridTile.prototype, 'onEnterGameBtn').mockImplementation(function (this: GridTile) {
      heard.push(this.gameid);
    });
    const open = (...games: typeof thirteen) =>
      pfbm.async().ui('gameMoreLayer').show().callFun('setMoreGameList', 0, games);
    open(...thirteen).callFun('openGame', Number(thirteen[7].gameid));
    await pass(50);
    expect([heard, dots()]).toEqual([[42205], [false, true, false]]);
    pfbm.async().ui('gameMoreLayer').close();
    await pass(50);
    open(...thirteen.slice(0, 6));
    await pass(50);
    expect(dots()).toEqual([false]);
  });
});

describe('the games of the collection edition', () => {
  const strip = (name: string) =>
    canvas()
      .find(name)!
      .find('layout')!
      .children.filter(({ isValid }) => isValid).length;

  beforeEach(() => enter('TROV'));

  it('stand on five tiles, in the strips beside them and on a screen of their own', async () => {
    await offer(...nine);
    expect([shown(), isSeen('moreGameBtn')]).toEqual([nine.slice(0, 5), true]);
    expect([strip('MoreGamePage'), strip('TopGamePage')]).toEqual([3, 1]);
    await tap(canvas().find('moreGameBtn')!);
    expect(shown(ui('moreGameList'))).toEqual(nine.slice(5));
    await tap(ui('moreGameList').find('btnBack')!);
    const all = [...nine, 42225, 42070, 99001];
    await offer(...all);
    await tap(canvas().find('moreGameBtn')!);
    expect(shown(ui('moreGameList'))).toEqual(all.slice(5));
    await offer(42038, 42061);
    expect(['moreGameBtn', 'MoreGamePage', 'TopGamePage'].map(isSeen)).toEqual([false, false, false]);
  });

  it('show a download wherever they stand', async () => {
    await offer(...nine);
    emitUnchecked('hallGameInfoLayer', 'nothing');
    for (const game of [42228, 42205]) lobbyGameUpdateController.HandleMsg('updateProgressUI', game, 42.4);
    const labels = ['TopGamePage', 'MoreGamePage'].map(
      name => canvas().find(name)!.find('layout')!.find('progressLabel')!.getComponent(Label)!.text,
    );
    expect([labels, overlay(42228), overlay(42038)]).toEqual([['42', '42'], '42% downloading', 'none']);
  });

  it.each([
    [42092, '1'],
    [42228, '3'],
    [42083, '8'],
  ])('open for a player who is sent to game %i', async (gameid, place) => {
    await offer(...nine);
    lobbyToolUtil.jumpOtherLayer({ gameid });
    await pass(100);
    expect(rooms).toEqual([place]);
  });

  it('open without a tile too, for whoever asks by their place', async () => {
    await offer(...nine);
    lobbyToolUtil.HandleMsg('onJumpEnterGameBtn', null, 9);
    await pass(100);
    expect(rooms).toEqual(['8']);
  });
});
