import { afterEach, describe, expect, it, vi } from 'vitest';
import { getBundle, localStore } from '#engine';
import { canvas } from '#engine/testing';
import { shellPage } from '#framework/bridges/shell';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { GlobalData } from '#framework/config/globalData';
import { Platform } from '#framework/config/platform';
import { Hall } from '#framework/hall';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { gameExit } from '#framework/util/gameExit';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { lobbyRoomController } from '#lobby/features/rooms/controllers/lobbyRoomController';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { RoomData, RoomModeType } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { DesktopShell } from '../../../../../practice/hosts/desktopShell';
import { useCardClient } from '../../client.fixture';
import { ENUM_PLAYER_STATE } from '../../model/gameDefine';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { TableData } from '../../model/table/TableData';
import { ME, OWN, seating, state, who } from '../../script.fixture';

const { ReqLeaveRoom, ReqPlayerConnect, ReqPlayerLeave, RespPlayerLeave } = GameProtocol;

const test = useCardClient();

it('asks for the table only when its slowest layer is there, and stacks it in its place', async () => {
  const load = pfbm.load.bind(pfbm);
  vi.spyOn(pfbm, 'load').mockImplementation((name, ...rest) => {
    setTimeout(() => load(name, ...rest), name === 'dealCardLayer' ? 2000 : 0);
  });
  await test.client.enter(ME);
  expect(test.client.sentOf(ReqPlayerConnect)).toEqual([]);
  await test.client.pass(2000);
  expect(test.client.sentOf(ReqPlayerConnect)).toMatchObject([ME]);
  const names = canvas().children.map(({ name }) => name);
  expect(names.slice(2, 5)).toEqual(['tableLayer', 'dealCardLayer', 'playerLayer']);
  expect([names.at(-1), pfbm.isShow('buttonLayer')]).toEqual(['runHorse', false]);
});

const playing = state(OWN, ENUM_PLAYER_STATE.ZW_PLAYER_STATE_PLAYING);

describe('the way out', () => {
  const removed = new FW.msgPlayerLeave(who(OWN));

  async function wishToLeave(...messages: Parameters<typeof test.client.receive>): Promise<void> {
    await test.client.enter(ME);
    await test.client.receive(...messages);
    test.client.forget();
    gameExit();
    await test.client.pass(400);
  }

  it.each([
    ['between hands', seating()],
    ['after he was removed', [...seating(), playing, removed]],
    ['after he was removed from a private room', [...seating({ nBoxMode: 1 }), removed]],
  ])('is open %s', async (_, messages) => {
    await wishToLeave(...messages);
    expect(test.client.sent).toMatchObject([{ type: 1 }, expect.any(ReqLeaveRoom)]);
    expect([getSceneName(), TableData.tableID, getBundle('42038') ?? null]).toEqual(['hall', 0, null]);
  });

  it('is shut during a hand', async () => {
    await wishToLeave(...seating(), playing);
    expect([textIn('messageBox1'), test.client.sent]).toEqual(['亲爱的牌友，对局中无法退出游戏哦', []]);
  });

  it('costs gold where the room allows an escape', async () => {
    await wishToLeave(...seating({ nCanEscape: 1 }), playing);
    expect(test.client.sent).toEqual([]);
    await tap(ui('messageBox2').find('btnOK')!);
    await test.client.pass(100);
    expect([test.client.sentOf(ReqPlayerLeave)[0].type, getSceneName()]).toEqual([0, 'hall']);
  });

  it("of a private room is the server's to open", async () => {
    await wishToLeave(...seating({ nBoxMode: 1 }));
    expect([test.client.sent, getSceneName()]).toEqual([[expect.any(GL.msgReqDismiss)], '42038']);
    await test.client.receive(new GL.msgRespDismiss({ flag: 2 }));
    await test.client.pass(100);
    expect(getSceneName()).toBe('hall');
  });

  const lineUp = { gameid: 42038, roomid: 1, appid: 1, mode: RoomModeType.RM_ROOM_LINEUP };
  const ESCAPE = '强制离开会扣除金币，确定要退出？';

  it.each([
    ['says nothing', [], 'hall', undefined],
    ['refuses', [new RespPlayerLeave({ flag: 1 })], '42038', ESCAPE],
  ])('of a line-up room waits for a server that %s', async (_, answers, scene, question) => {
    RoomData.setJoinRoomData(lineUp);
    await wishToLeave(...seating({ nCanEscape: 1 }));
    expect(test.client.sent).toEqual([expect.any(ReqPlayerLeave)]);
    await test.client.receive(...answers);
    // An impatient tap doesn't make him wait longer.
    await test.client.pass(3000);
    if (!question) gameExit();
    await test.client.pass(2000);
    expect([getSceneName(), textIn('messageBox2')]).toEqual([scene, question]);
  });

  it('is asked for again at the table to which a player comes back, over any number of reconnects', async () => {
    const { client } = test;
    RoomData.setJoinRoomData({ ...lineUp, is_connect: true });
    await client.enter(ME);
    gameExit();
    await client.enter(ME);
    await client.pass(6000);
    expect([client.sentOf(ReqPlayerLeave), textIn('messageBox2')]).toEqual([[], undefined]);
    await client.receive(...seating({ nCanEscape: 1 }), playing);
    await client.pass(1500);
    expect(textIn('messageBox2')).toBe(ESCAPE);
  });

  it('is open in the end where the table to which he comes back never answers', async () => {
    RoomData.setJoinRoomData({ ...lineUp, is_connect: true });
    await test.client.enter(ME);
    gameExit();
    await test.client.pass(21_000);
    await test.client.pass(100);
    expect(getSceneName()).toBe('hall');
  });
});

describe('a table that', () => {
  const { ReqPlayerPlace, RespPlayerPlace } = PlayerPlaceProtocol;

  it('is lost on its way is asked for again, until it is here with its rules', async () => {
    const { client } = test;
    await client.enter(ME);
    const calls = () => client.sentOf(ReqPlayerConnect).length;
    await client.receive(...seating().filter(message => !(message instanceof GL.msgGameConfig)));
    await client.pass(5500);
    expect(calls()).toBe(2);
    await client.receive(...seating());
    await client.pass(20_000);
    expect(calls()).toBe(2);
  });

  it.each([
    ['keeps', [{ roomid: 1, gameid: 42038, appid: 1 }], undefined],
    ['has lost', [], '对局已结束，请退回到大厅后重新开始游戏！'],
  ])('falls silent and %s its player', async (_, places, word) => {
    const { client } = test;
    lobbyRoomController.init();
    client.link.onMessage = request => {
      if (request instanceof ReqPlayerPlace)
        client.link.send(new RespPlayerPlace({ askid: request.askid, places }));
    };
    await client.enter(ME);
    await client.receive(...seating(), playing);
    await client.pass(15_000);
    await client.receive(playing);
    await client.pass(15_000);
    expect(textIn('messageBox1')).toBeUndefined();
    await client.pass(20_000);
    await client.pass(100);
    expect(textIn('messageBox1')).toBe(word);
  });
});

describe('under the desktop shell', () => {
  const platform = pcFrame.PLATFORM;

  afterEach(() => {
    pcFrame.PLATFORM = platform;
    delete shellPage.app;
    vi.unstubAllGlobals();
  });

  it('takes the player from the address, links by itself, and closes 10 s after the link', async () => {
    test.client.settle();
    connect.close();
    pcFrame.PLATFORM = Platform.CEF;
    vi.stubGlobal('location', {
      search: '?userid=ann&ssid=SECRET&areaid=10&numid=55&rid=3&rip=host&rport=1',
    });
    const cloths: number[] = [];
    localStore.setItem('USERDATA_DRESS_INFO_ann', '{"33":1001}');
    Hall.lobbyPropController.follow({ className: 'test' }, { GameBgPropId: id => cloths.push(id) });
    const shell = new DesktopShell();
    const said = () =>
      shell.messages.map(({ method }) => method).filter(method => /load|Link|Close/.test(method));
    await test.client.enter(ME);
    expect([UserData.numId, ui('tableLayer').parent?.name]).toEqual(['55', 'gameLayer']);
    expect([GlobalData.gameBgPropId, cloths]).toEqual([1001, [1001]]);
    await test.client.pass(9000);
    expect(said()).toEqual(['loadFinish', 'LinkSever']);
    await test.client.pass(1500);
    expect(said().slice(2)).toEqual(['TitleBarClose']);
    expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('SECRET');
    shell.press('Close');
    await test.client.pass(100);
    expect(getSceneName()).toBe('hall');
  });

  it('closes its window on a player whom the table sends away', async () => {
    await test.client.enter(ME);
    const shell = new DesktopShell();
    UIEmit.emit('exitGame', 'btnExit', true);
    expect(shell.messages.map(({ method }) => method)).toContain('TitleBarClose');
  });
});
