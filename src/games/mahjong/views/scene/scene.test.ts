import { beforeEach, expect, it, vi } from 'vitest';
import { canvas } from '#engine/testing';
import { shellPage } from '#framework/bridges/shell';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { pushSpriteFrames, spriteFrameMaps } from '#framework/bundles/spriteFrames';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { gameExit } from '#framework/util/gameExit';
import type { TableClient } from '#games/common/tableClient.fixture';
import { tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { connect } from '#net/connection/Connect';
import * as SrsProtocol from '#net/connection/srsMessages';
import { GameProtocol } from '#net/game/GameProtocol';
import { protocolManager } from '#net/messages/ProtocolManager';
import { LoginManager } from '#session/login/LoginManager';
import { useMahjongClient } from '../../client.fixture';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { ME, seating, step } from '../../model/script.fixture';
import { TableData2 } from '../../model/table/TableData2';

const { ReqLeaveRoom, ReqPlayerConnect, ReqPlayerLeave, RespLeaveRoom, RespPlayerLeave } = GameProtocol;

const test = useMahjongClient();
let client: TableClient;

beforeEach(() => {
  ({ client } = test);
});

const privateRule = new GL.msgRoomRuleExx({ nBoxMode: 1 });
const mayEscape = new GL.msgGameConfig({ nCanEscape: 1 });

async function sitDown(): Promise<void> {
  await client.enter(ME);
  await client.receive(...seating());
  client.forget();
}

it('opens the layers from the felt upwards, and then asks for the table', async () => {
  await client.enter(ME);
  const layers = canvas().children.filter(({ name }) => pfbm.instance(name));
  expect(layers.map(({ name, active }) => (active ? name : `(${name})`)).join(' ')).toBe(
    'baseLayer cardAniBaseLayer dealCard playerLayer actionLayer matchLayer btnLayer mahHu aniLayer (talkLayer) resultLayer downUpLayer resultActivity gameCenter',
  );
  expect(client.told).toEqual([['resultLayer', 'setActive', false]]);
  expect(client.sent.filter(message => message instanceof ReqPlayerConnect)).toMatchObject([ME]);
});

it.each([
  ['between hands', [], undefined, [new ReqPlayerLeave({ type: 1 })]],
  ['between private games', [privateRule], undefined, [new GL.msgReqDismiss()]],
  [
    'during a hand',
    [mayEscape, step(10)],
    '强制离开会扣除金币，确定要退出？',
    [new ReqPlayerLeave({ type: 0 })],
  ],
  [
    'during a private game',
    [privateRule, mayEscape, step(1)],
    '如果您退出游戏，游戏对局会直接结束，是否确认退出？',
    [new GL.msgReqDismiss()],
  ],
  [
    'during a vote on ending it',
    [privateRule, mayEscape, step(1), new GL.msgQueryDismiss({ name: '老叶' })],
    "'老叶'玩家提出提前散桌请求，是否同意？",
    [new GL.msgVoteOnDismiss()],
  ],
  ['where nobody may escape', [step(10)], '亲爱的牌友，对局中无法退出游戏哦', []],
])('answers the back key %s', async (_, table, question, requests) => {
  await sitDown();
  await client.receive(...table);
  gameExit();
  await client.pass(500);
  const box = ['messageBox1', 'messageBox2'].find(name => textIn(name));
  expect(box && textIn(box)).toBe(question);
  if (box) {
    expect(client.sent).toEqual([]);
    await tap(ui(box).find('btnOK')!);
    client.settle();
  }
  const gist = (message: object) => [message.constructor, 'type' in message && message.type];
  expect(client.sent.map(gist)).toEqual(requests.map(gist));
});

it('asks a player whom the table has not let go', async () => {
  await sitDown();
  await client.receive(mayEscape);
  gameExit();
  await client.receive(new RespPlayerLeave({ flag: 1 }));
  await client.pass(50);
  expect(textIn('messageBox2')).toBe('强制离开会扣除金币，确定要退出？');
});

it('tells a player why a dead link does not let him go, and lets him go in the end', async () => {
  await sitDown();
  gameExit();
  await client.pass(2000);
  expect(textIn('messageSimpleBox')).toBe('网络不稳定，请稍候...');
  await client.pass(4000);
  expect(client.sentOf(ReqLeaveRoom)).toHaveLength(1);
  expect(TableData2.getSelf()).toBeUndefined();
});

it('leaves no table to which a new link has led the player since he asked to leave', async () => {
  await sitDown();
  gameExit();
  await client.pass(1000);
  await client.receive(
    new SrsProtocol.RespPlayerConnect({ flag: SrsProtocol.RespPlayerConnect.FLAG.SUCCESS }),
  );
  await client.pass(6000);
  expect(client.sentOf(ReqLeaveRoom)).toEqual([]);
});

it('leaves a private table at once when the server allows it', async () => {
  await sitDown();
  await client.receive(privateRule, new GL.msgRespDismiss({ flag: 2 }));
  expect(client.sent.map(message => message.constructor)).toEqual([ReqPlayerLeave, ReqLeaveRoom]);
  expect(TableData2.getSelf()).toBeUndefined();
});

it('hears nothing more once the room is left', async () => {
  await sitDown();
  await client.receive(new RespLeaveRoom(), ...seating());
  expect([client.told, TableData2.getSelf()]).toEqual([[], undefined]);
});

it('ends a replay without a word to the server', async () => {
  GlobalData.setFupanData([1], null, 0);
  await sitDown();
  gameExit();
  await client.pass(50);
  expect([client.sent, TableData2.isFupanMode(), TableData2.getSelf()]).toEqual([[], false, undefined]);
});

it('lets a player go who has no link any more, also from a hand that binds him', async () => {
  await sitDown();
  await client.receive(step(10));
  vi.spyOn(LoginManager.getInstance(), 'isCutOff', 'get').mockReturnValue(true);
  gameExit();
  await client.pass(50);
  expect([textIn('messageBox1'), getSceneName()]).toEqual([undefined, 'hall']);
});

it('forgets the pictures that were loaded for the table when it is left', async () => {
  await sitDown();
  pushSpriteFrames([], '42092');
  await client.receive(new RespLeaveRoom());
  expect(spriteFrameMaps.has('42092')).toBe(false);
});

it('starts from the address under the desktop shell', async () => {
  client.settle();
  vi.spyOn(protocolManager, 'desktopShell', 'get').mockReturnValue(true);
  vi.stubGlobal('location', {
    search: '?userid=a&ssid=secret&numid=102&areaid=10&rid=1000706565&rip=host&rport=81',
  });
  const link = vi.spyOn(connect, 'connect').mockImplementation(() => {});
  await client.enter(ME);
  vi.unstubAllGlobals();
  expect(link.mock.calls).toEqual([['ws://host:81']]);
  expect([client.toldTo('matchLayer'), ui('dealCard').parent?.name]).toEqual([[['onShow']], 'gameLayer']);
  expect(client.sent.filter(message => message instanceof ReqPlayerConnect)).toEqual([]);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('secret');

  const leaveRoom = vi.spyOn(Hall.roomController, 'leaveRoom').mockImplementation(() => {});
  shellPage.callToolBalClose?.();
  expect(leaveRoom).toHaveBeenCalled();
});
