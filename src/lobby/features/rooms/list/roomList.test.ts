import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Component, component, Label, type Node } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { UIEmit } from '#framework/uibus/uiEmit';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { RoomListConfig } from '#lobby/base/roomTable/roomListConfig';
import {
  auditionRankController,
  auditionRankData,
  SignUp,
  shuangKouRankController,
} from '#lobby/features/contests/index';
import { readMatchRecord } from '#lobby/features/contests/prizeMatch/record';
import { RoomData, RoomManager } from '#session/rooms/index';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { endVisit } from '#session/visit';
import { roomTree } from '../../../../../practice/gateway/rooms/roomTree';
import messageBoxSpecial from '../../../base/boxes/MessageBoxSpecialScreen';
import roomList from './RoomListDVSKScreen';
import type { roomList_DVSK } from './roomList_DVSK';

useHeadlessEngine();

/** What the lobby and its bar are asked. */
let heard: unknown[];

class Neighbour extends Component {
  override onListens(...message: unknown[]): void {
    if (message[0] !== 'checkWechatUserInfoButtonShowOrHide') heard.push(message);
  }
}
@activeUIEmit
@component('Hall')
class Hall extends Neighbour {}
@activeUIEmit
@component('HallBottom')
class HallBottom extends Neighbour {}

/** Every player is a new one for the device. */
let numid = 500;
/** What a script answers, by its type. */
let replies: Record<number, string>;

beforeEach(() => {
  muteConsole();
  GameConfig.skinId = BaoTiLeiXingID.DVSK;
  openLobby({ roomList, messageBoxSpecial });
  heard = [];
  replies = {};
  canvas().addComponent(Hall);
  canvas().addComponent(HallBottom);
  vi.spyOn(RoomManager.getInstance(), 'updateRoomPlayerCntByGameid').mockReturnValue();
  vi.spyOn(lobbyAwardController, 'onReqLobbyAward').mockImplementation((_, type, __, answer) => {
    if (replies[type]) answer?.(replies[type].split('|'));
  });
  Object.assign(UserData, { numid: ++numid, userId: `player ${numid}`, sr: '20000', yb: 360 });
  HallData.setTreeList(roomTree);
  RoomData.setRoomInfo(RoomListConfig.getRoomListConfigTemp());
  lobbyGameListController.initLobbyGameList([42061, 42038, 42059, 42228, 42092]);
});
afterEach(() => {
  pfbm.releaseAll();
  RoomData.setRoomInfo({});
  GameConfig.skinId = BaoTiLeiXingID.TROV;
  vi.restoreAllMocks();
});

async function open(game: number): Promise<Node> {
  const place = String(HallData.placeOfGame(game));
  pfbm.async().ui('roomList').show().callFun('setRoomItemInfo', place).autoTop();
  await pass(50);
  return ui('roomList');
}

const list = () => ui('roomList').getComponent('roomList_DVSK') as roomList_DVSK;
const tiles = () => list().content.children.filter((tile: Node) => tile.active) as Node[];
const textOf = (node: Node, label: string) => node.find(label)!.getComponent(Label)!.text;
const titles = () => tiles().map(tile => textOf(tile, 'title'));
const tileOf = (title: string) => tiles()[titles().indexOf(title)];
const marked = () =>
  tiles()
    .filter(tile => tile.find('selectAniNode')!.active)
    .map(tile => textOf(tile, 'title'));
const tabs = () =>
  list()
    .leftBtnList.children.filter((tab: Node) => list().leftBtnList.active && tab.active)
    .map(({ name }: Node) => name);
/** Presses a button of a box by its caption. */
async function answer(caption: string): Promise<void> {
  let button: Node | undefined;
  ui('messageBoxSpecial').walk(node => {
    if (node.getComponent(Label)?.text === caption && node.activeInHierarchy) button = node.parent!;
  });
  await tap(button!);
}

describe('the rooms', () => {
  it('stand below tabs for the games of their kind', async () => {
    await open(42038);
    expect(titles()).toEqual(['新手房', '普通房', '高级房', 'Fenka翻倍牌', '大师房', '至尊房', '顶级房']);
    expect(tabs()).toEqual(['Toggle42038', 'Toggle42061', 'Toggle42059', 'Toggle42228']);
    await tap(ui('roomList').find('Toggle42061')!);
    expect([titles().length, list().title.text]).toEqual([6, 'Drova双扣']);
    list().onBtnClose();
    await open(42092);
    expect([titles().length, tabs()]).toEqual([6, []]);
  });

  it('show who is there only as far as that is known', async () => {
    RoomData.setPlayerCntData(42059, { 4120: '236' });
    vi.spyOn(Math, 'random').mockReturnValue(0);
    await open(42059);
    expect(textOf(tileOf('新手房'), 'count')).toBe('2236人');
    list().onGameBtn(null, 42228);
    expect(
      tiles()
        .map(tile => textOf(tile, 'count'))
        .join(''),
    ).toBe('');
  });

  it('recommend the one that suits the gold, also when that changes', async () => {
    await open(42038);
    const seen = [];
    for (const gold of ['599', '600', '9500', '30000', '2000000']) {
      UserData.sr = gold;
      UIEmit.emit('roomList', 'onUpdateSR');
      seen.push([...marked(), textOf(ui('roomList'), 'quickStartGameLabel')]);
    }
    expect(seen).toEqual([
      ['Fenka双扣 底分:60'],
      ['新手房', 'Fenka双扣 底分:60'],
      ['普通房', 'Fenka双扣 底分:150'],
      ['高级房', 'Fenka双扣 底分:500'],
      ['顶级房', 'Fenka双扣 底分:15000'],
    ]);
  });

  it('recommend one tile alone, though another stands for the same room', async () => {
    const rooms = RoomData.getRoomInfo().info![42038].data;
    rooms.push({ ...rooms[0], name: '体验房' });
    UserData.sr = '600';
    await open(42038);
    expect(marked()).toEqual(['新手房']);
  });

  it('are entered for a task on the tile that shows the room', async () => {
    const jump = [{ gameId: 42038, jump: 42228, sort: 0, name: 'Fenka翻倍牌' }];
    HallData.setTreeList({ ...roomTree, ext: { JUMP_GAME: JSON.stringify(jump) } });
    RoomData.setEnterGameRoom({ gameid: 42038, vslvl: 0 });
    UserData.sr = '600';
    await open(42038);
    expect(heard).toEqual([
      ['checkJoinRoom', expect.objectContaining({ name: '新手房', roomId: [4100, 4106] }), true],
    ]);
    expect(RoomData.getEnterGameRoom()).toEqual({});
  });
});

describe('a tap on a room', () => {
  it.each([
    ['3999', [['enterRoomMinscore', 1, 4000]], undefined],
    ['4000', [['checkJoinRoom', expect.objectContaining({ gameId: 42038, vrRoomLv: 1 }), true]], undefined],
    ['2000000', [], '您太富有了，去高级房间和更厉害的玩家一起游戏吧！'],
  ])('with %s gold', async (gold, messages, text) => {
    UserData.sr = gold;
    await open(42038);
    await tap(tileOf('普通房'));
    expect([heard, textIn('messageBox1')]).toEqual([messages, text]);
  });

  const enters = ['checkJoinRoom', expect.anything(), true];
  /** Lets the rooms of a level count for a contest. */
  const flag = (level: number, value: number) => {
    const room = RoomData.getRoomInfo().info?.[42038].data[level] as RoomItem;
    room.flag = value;
  };

  it('warns once a day that the room does not count for the grand prize', async () => {
    const match = { register: 1, index: 0, total: 3, roomids: { 42038: [] }, base: { 2: 1, 4: 1 } };
    HallData.setDaJiangSaiInfo({ flag: 0, data: readMatchRecord(match) });
    await open(42038);
    await tap(tileOf('高级房'));
    await tap(tileOf('普通房'));
    expect(heard.splice(0)).toEqual([enters]);
    await answer('前往游戏');
    expect(heard.splice(0)).toEqual([['quickStartGame', 42038, 2, 4101]]);
    await tap(tileOf('普通房'));
    expect(heard).toEqual([enters]);
    HallData.setDaJiangSaiInfo(null);
  });

  it('offers the audition once', async () => {
    flag(1, 1);
    await open(42038);
    await tap(tileOf('普通房'));
    expect(heard).toEqual([]);
    await answer('继续游戏');
    await tap(tileOf('普通房'));
    expect(heard).toEqual([enters, enters]);
  });

  it('offers a new score to a player of the audition who has lost his', async () => {
    flag(1, 1);
    const scoreInfo = { score: 0, lefttimes: 1 };
    Object.assign(auditionRankData, { applyInfo: {}, scoreInfo });
    onTestFinished(endVisit);
    vi.spyOn(auditionRankController, 'getResetScoreInfo').mockImplementation(done => done?.(0));
    vi.spyOn(auditionRankController, 'postResetScore').mockImplementation(answer => {
      scoreInfo.score = 10_000;
      answer({ code: 0, message: '重置成功' });
    });
    await open(42038);
    await tap(tileOf('普通房'));
    await answer('马上重置');
    expect([textIn('messageBox1'), textIn('messageBoxSpecial', 'txtContent')]).toEqual([
      '重置成功',
      '积分重置成功！\n您目前的比赛积分：10000\n您目前可用重置积分次数：1次',
    ]);
    scoreInfo.score = 0;
    await answer('确认');
    list().onBtnClose();
    await open(42038);
    await tap(tileOf('普通房'));
    expect(heard).toEqual([enters]);
  });

  it('at the online match forgets an answer that comes when the tile has another room', async () => {
    flag(1, 2);
    HallData.setTreeList({ ...roomTree, ext: { Dururo_Dir_Sai: '1' } });
    flag(1, 2);
    let reply!: NonNullable<Parameters<typeof shuangKouRankController.getInfo>[0]>;
    vi.spyOn(shuangKouRankController, 'getInfo').mockImplementation(done => void (reply = done!));
    const store = vi.spyOn(shuangKouRankController, 'setShuangKouRankApply').mockReturnValue();
    await open(42038);
    await tap(tileOf('普通房'));
    reply({ code: 0, data: { status: 1, applyend: 0 } });
    expect([heard.splice(0), store.mock.lastCall]).toEqual([[enters], [SignUp.done]]);
    await pass(50);
    await tap(tileOf('普通房'));
    list().onGameBtn(null, 42061);
    reply({ code: 0, data: { status: 1, applyend: 0 } });
    expect(heard).toEqual([]);
  });
});

describe('the offers of the landlord game', () => {
  const isShown = (name: string) => ui('roomList').find(name)!.active;

  beforeEach(() => {
    lobbyGameListController.initLobbyGameList([42061, 42210]);
    replies = {
      7812: 'respFreePlayAwardInfo|"flag":0,"info":{"countdown":7260}',
      7847: 'respActInfo|"flag":1,"data":{"id":9001,"countdown":3}',
    };
  });

  it('count down by themselves', async () => {
    await open(42061);
    expect([isShown('infiniteCoinsBtn'), isShown('timeBg')]).toEqual([true, false]);
    expect(textOf(ui('roomList'), 'LiabilityFreeGiftTime')).toBe('00:03');
    await pass(1000);
    expect(textOf(ui('roomList'), 'LiabilityFreeGiftTime')).toBe('00:02');
    list().onBtnClose();
    await open(42061);
    await pass(4000);
    expect([isShown('LiabilityFreeGiftBtn'), textOf(ui('roomList'), 'infiniteCoinsTime')]).toEqual([
      false,
      '2时0分',
    ]);
  });

  it.each([
    ['of a server that has none', { 7812: 'respFreePlayAwardInfo|"flag":1', 7847: 'respActInfo|"flag":0' }],
    ['that cannot be read', { 7812: 'respFreePlayAwardInfo', 7847: 'respActInfo|{' }],
    ['without time left', { 7847: 'respActInfo|"flag":1,"data":{"id":1}' }],
  ])('hide %s', async (_, given) => {
    replies = given;
    await open(42061);
    expect([isShown('infiniteCoinsBtn'), isShown('LiabilityFreeGiftBtn')]).toEqual([false, false]);
  });
});
