import { beforeEach, describe, expect, it, vi } from 'vitest';
import { engineEvents, localStore } from '#engine';
import { enterScene } from '#engine/testing';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { sound } from '#framework/sound/sound';
import { TextEncoderGBK } from '#framework/text/gbk';
import { UIEmit } from '#framework/uibus/uiEmit';
import { storedRecord } from '#framework/util/jsonRecord';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { UserState } from '#games/common/model/frame/frameValues';
import { replayParts } from '#games/common/model/replay/transfer';
import type { TableClient } from '#games/common/tableClient.fixture';
import { tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { GameProtocol } from '#net/game/GameProtocol';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { useMahjongClient } from '../../client.fixture';
import { gameController2 } from '../controllers/gameController2';
import { tableController2 } from '../controllers/tableController2';
import { GLProtocol2 as GL, GL_XYID } from '../messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../messages/QVLProtocol2';
import { deal, ME, numidAt, OWN, playerData, seating, step } from '../script.fixture';
import { TableData2 } from '../table/TableData2';
import { showStartTip } from './showStartTip';

const test = useMahjongClient();
let client: TableClient;

beforeEach(async () => {
  ({ client } = test);
  await client.enter(ME);
  await client.receive(...seating());
  client.forget();
});

const privateRule = (more = {}) =>
  new GL.msgRoomRuleExx({ nBoxMode: 1, nTableID: 7, nPassword: 1234, ...more });
const result = (...nWinLost: number[]) => new GL.msgResult({ nWinLost });
const leave = (seat: number) => new FW.msgPlayerLeave({ nNumberID: numidAt(seat) });
const sentAway = (text: string) => new GameProtocol.PlayerLeaveEx_ToClient({ text: TextEncoderGBK(text) });
const games = (played: number, more = {}) =>
  new GL.msgGameTimeInfo({
    nGameTime: 2,
    nCurGameTime: played,
    GameTimeInfo: Array(played).fill({ nScore: [-1, -1, 3, -1] }),
    username: ['a', 'b', 'c', 'd'],
    ...more,
  });
const events = (view: string) => client.toldTo(view).map(([event]) => event);
const recorded = (kind: string) =>
  storedRecord(`user_${kind}_record_${ME.numid}`)?.record as { rlt: number }[];

describe('seats', () => {
  it('are counted from the own one', () => {
    expect([0, 1, 2, 3].map(TableData2.localToSeat)).toEqual([1, 2, 3, 0]);
    expect([2, 3, 0, 1].map(TableData2.seatToLocal)).toEqual([1, 2, 3, 0]);
  });

  it('keep their picture over a fresh record, and are not taken by lookers or strangers', async () => {
    await client.receive(new GL.msgAvaterUrl({ seat: 1, url: 'pic' }), playerData(1, { nPlayTypeScore: 7 }));
    await client.receive(playerData(1, { nNumberID: 9, nState: UserState.US_SEEING }));
    await client.receive(...[9, 8].map(nNumberID => new FW.msgPlayerEnter({ nNumberID })));
    expect(TableData2.getPlayerByLocalSeat(0)).toMatchObject({
      numid: numidAt(1),
      sr: '7',
      wxHeadUrl: 'pic',
    });
    expect(events('playerManager')).not.toContain('playerEnter');
  });

  it("write the player's gold, but not a private table's score", async () => {
    await client.receive(privateRule(), playerData(OWN, { nPlayTypeScore: 30 }));
    expect(UserData.sr).toBe('5000');
  });

  it('show new gold a second after the result, and the start button only between hands', async () => {
    await client.receive(step(11), playerData(0), new FW.msgShowBtn({ nBtns: 1 }));
    expect([events('playerManager'), events('btnLayer'), TableData2.getShowBtn()]).toEqual([
      [],
      ['gameStep'],
      true,
    ]);
    await client.pass(1000);
    expect(events('playerManager')).toEqual(['playerData']);
  });

  it('are emptied by leaving, though the result still knows who played', async () => {
    await client.receive(...deal(), leave(0));
    expect([TableData2.getPlayerBySeat(0), TableData2.getPlayerByServerSeatResult(0)?.numid]).toEqual([
      undefined,
      100,
    ]);
    await client.receive(new GL.msgKickReason({ nSeat: OWN, nReason: 2 }), leave(OWN));
    expect([TableData2.getPlayerBySeat(1), TableData2.getGameStep(), TableData2.getKickReason()]).toEqual([
      undefined,
      0,
      2,
    ]);
  });
});

describe('a result', () => {
  it('fills the hidden result screen, is recorded, and then plays its animation', async () => {
    localStore.setItem(`user_normal_record_${ME.numid}`, '{"record":');
    await client.receive(new ML.msgPlayLmts({ nCount: 1, nMahs: [17] }), result(-9, 0, 9, 0));
    expect([events('resultLayer'), events('downUpLayer'), events('aniLayer')]).toEqual([
      ['setActive', 'onUpdateResult'],
      ['onWinLost'],
      ['showWinAni'],
    ]);
    expect([client.told.at(-1)?.[1], TableData2.getPlayLmts(0)]).toEqual(['showWinAni', []]);
    expect(recorded('normal')).toMatchObject([
      { score: 9, rlt: 1, date: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/) },
    ]);
  });

  it('pushes the oldest of thirty records out', async () => {
    await client.receive(result(-9, 0, 9, 0), ...Array(29).fill(result(0, 0, 0, 0)), result(9, -9, 0, 0));
    expect(recorded('normal').map(({ rlt }) => rlt)).toEqual([...Array(29).fill(0), -1]);
  });

  it('is shown though the store is full', async () => {
    vi.spyOn(localStore, 'setItem').mockImplementationOnce(() => {
      throw new Error('full');
    });
    await client.receive(result(-9, 0, 9, 0));
    await client.pass(0);
    expect(events('aniLayer')).toEqual(['showWinAni']);
  });

  it("of a private table's last game has no screen, and the sheet is recorded once", async () => {
    await client.receive(
      privateRule(),
      games(1),
      games(2, { nFirstFlag: 1 }),
      games(2),
      result(-1, -1, 3, -1),
    );
    await client.pass(0);
    expect([events('resultLayer'), events('aniLayer'), recorded('normal')]).toEqual([
      [],
      ['showWinAni'],
      undefined,
    ]);
    expect(recorded('box')).toMatchObject([
      { room_code: '040071234', user_info: { 2: { name: 'c', score: 6 } } },
    ]);
  });

  it('ends a table that plays for score when one is used up', async () => {
    await client.receive(
      privateRule({ nBoxPlayMode: 1, nInitScore: 50 }),
      games(2, { nGameTime: 0, nBoxScore: [1, 2, 3, 4], nFirstFlag: 1 }),
    );
    expect([TableData2.isBoxLastRound(), recorded('box')]).toEqual([false, undefined]);
    await client.receive(
      playerData(0, { nPlayTypeScore: 0 }),
      games(1, { nGameTime: 0, nBoxScore: [0, 2, 3, 4], nFirstFlag: 1 }),
    );
    expect([TableData2.isBoxLastRound(), recorded('box').length]).toEqual([true, 1]);
  });

  it('is followed by one replay file', async () => {
    const fupanFile = vi.fn();
    tableController2.follow({ className: 'test' }, { fupanFile });
    const parts = replayParts(new Uint8Array(5000).fill(7));
    await client.receive(...parts, parts.at(-1)!);
    expect(fupanFile.mock.calls).toEqual([[Array(5000).fill(7)]]);
  });
});

describe('chat and props', () => {
  it('dresses each seat for its own player, and undresses it for one who wears nothing', async () => {
    const wears = (nSeat: number, ...nDressProp: { nDressType: number; nPropID: number }[]) =>
      new GL.msgPlayerDressProps({
        nSeat,
        nCount: nDressProp.length,
        nDressProp: nDressProp.map(prop => ({ ...prop, lPropCount: 1 })),
      });
    const worn = (local: number) => [
      TableData2.getPlayerTipsType(local),
      TableData2.getPlayerRoleType(local),
    ];
    const bubble = { nDressType: 37, nPropID: 22 };
    const role = { nDressType: 38, nPropID: 120420 };
    await client.receive(wears(OWN, role), wears(0, role, bubble), wears(1, bubble));
    expect([0, 1, 3].map(worn)).toEqual([
      [22, undefined],
      [undefined, 120420],
      [22, 120420],
    ]);
    await client.receive(leave(0), wears(0));
    expect(worn(3)).toEqual([undefined, undefined]);
    expect(client.toldTo('talkBubble').at(-1)).toEqual(['initTipsBG', 3, 3]);
    await client.receive(leave(OWN));
    expect(worn(0)).toEqual([undefined, undefined]);
  });

  it.each([
    ['{"emojiType":5}', 5],
    ['null', 0],
    ['{"emojiType":"../x"}', 0],
    ['{', 0],
  ])('the forwarded text %s is emoji %i', async (strContent, type) => {
    await client.receive(new GL.msgClientForward({ sSeat: 3, sID: 0, strContent }));
    expect(client.toldTo('playerManager')).toEqual([['setEmoji', 2, type]]);
  });

  it('a phrase comes back to its sender', async () => {
    gameController2.sendText(3);
    client.settle();
    await client.receive(...client.sent);
    expect(client.toldTo('talkBubble')).toEqual([['setQiaopihua', 1, 3]]);
  });

  it('a thrown prop flies and is counted anew, unless its text is not sound', async () => {
    const thrown = (fields: string) =>
      new GL.msgPlayerUseProps({ seat: OWN, info: `client_param=[[${fields}]];` });
    await client.receive(
      thrown('???'),
      thrown('propsid=1;propId=2;toSeat=0;'),
      thrown('propsid=120265;addcharm=1;propId=120265;toSeat=0;'),
    );
    await client.receive(new GL.msgPlayerUsePropNew({ nSeat: 3, nTargetSeat: 1, nPropID: 120269 }));
    expect(client.toldTo('aniLayer')).toEqual([
      ['showPropAni', 1, 3, { propId: 120265, charm: 1 }],
      ['showPropAni', 2, 0, { propId: 120269, charm: -5 }],
    ]);
    await client.receive(
      new ToolProtocol.RespNewPlayerPropsData({ prop_info: [{ props_id: 120265, props_count: 4 }] }),
    );
    expect(TableData2.getProps().map(({ count }) => count)).toEqual([0, 0, 0, 0, 0, 4]);
  });
});

describe('notices', () => {
  it.each([
    [1, '您超出使用次数上限！'],
    [2, '您的金币不足！'],
    [3, '道具使用失败！'],
    [0, undefined],
  ])('answer a small prop that was refused with %i', async (flag, notice) => {
    await client.receive(new GL.msgRespUseProp({ flag }));
    await client.pass(50);
    expect(textIn('messageSimpleBox')).toBe(notice);
  });

  it('offer the lobby to who finds no seat', async () => {
    tableController2.reqSitDown();
    client.settle();
    const [{ askid, ...request }] = client.sentOf(GameProtocol.ReqPlayerAct);
    expect(request).toMatchObject({ action: 1, table_id: -1 });
    await client.receive(new GameProtocol.RespPlayerAct({ askid, flag: 5 }));
    await client.pass(50);
    expect(textIn('messageBox2')).toBe('坐下失败，请退出房间重试！');
  });

  it.each([
    ['RECOMMEND|占座时间过长', '您的水平超过本房间所有用户啦，去和旗鼓相当的用户来一局吧!'],
    ['占座时间过长', '对不起，您占座时间过长'],
    ['NOCLOSE|占座时间过长', undefined],
    ['SCORE|占座时间过长', undefined],
    ['逻辑踢人', undefined],
  ])('being sent away with "%s"', async (text, notice) => {
    await client.receive(sentAway(text));
    await client.pass(50);
    expect(textIn('messageBox1')).toBe(notice);
  });

  it('take too little gold for the reason when none was given', async () => {
    vi.spyOn(RoomData, 'getMinRoomInfo').mockReturnValue({ minscore: 6000 } as never);
    await client.receive(leave(OWN), sentAway('逻辑踢人'));
    await client.pass(500);
    expect(TableData2.getKickReason()).toBe(2);
  });

  it('leave the last word to the one who sent the player away, however silent his table is then', async () => {
    const { ReqPlayerPlace } = PlayerPlaceProtocol;
    await client.receive(new GL.msgRoomRuleExx());
    await client.pass(45_000);
    expect(client.sentOf(ReqPlayerPlace)).not.toEqual([]);
    await client.receive(new GL.msgKickReason({ nSeat: OWN, nReason: 1 }), leave(OWN));
    client.forget();
    await client.pass(45_000);
    expect(client.sentOf(ReqPlayerPlace)).toEqual([]);
    expect(textIn('messageBox1')).toBe('您在规定时间内未开始游戏，自动退出！');
  });

  it('count down to the lobby when the owner of a private table has gone', async () => {
    const farewell = new FW.msgPlayerLeave({ nNumberID: ME.numid, szCause: '房主离开' });
    await client.receive(privateRule(), farewell, new GameProtocol.RespLeaveRoom());
    await client.pass(1500);
    expect(textIn('messageSimpleBox')).toBe('房主解散房间，房间将在3秒后关闭！');
    await client.pass(3000);
    expect(getSceneName()).toBe('hall');
  });

  it('show the fee after the start animation, and no other dialog', async () => {
    await client.receive(...['本场对局费500金币', '欢迎'].map(szText => new FW.msgMessageBox({ szText })));
    await client.pass(1900);
    expect(textIn('messageSimpleBox')).toBeUndefined();
    await client.pass(200);
    expect(textIn('messageSimpleBox')).toBe('本场对局费500金币');
  });

  it.each([
    [1300, '自摸胡\n对局费500'],
    [0, '对局费500'],
  ])('keep a tip shown after %i ms beside the fee until it has been read', async (delay, text) => {
    await client.receive(new FW.msgMessageBox({ szText: '对局费500' }));
    await client.pass(delay);
    showStartTip('自摸胡');
    await client.pass(2100 - delay);
    expect(textIn('messageSimpleBox')).toBe(text);
  });

  it('put the vote in place of the notice that waits for it', async () => {
    await client.receive(new GL.msgRespDismiss({ flag: 1 }));
    await client.pass(500);
    await client.receive(new GL.msgQueryDismiss({ name: '老叶' }));
    await client.pass(500);
    expect([textIn('messageBox1'), textIn('messageBox2')]).toEqual([
      undefined,
      "'老叶'玩家提出提前散桌请求，是否同意？",
    ]);
    await tap(ui('messageBox2').find('btnClose')!);
    client.settle();
    expect(client.sent).toMatchObject([{ cmdid: GL_XYID.GLXY_VOTE_ON_DISMISS, flag: 2 }]);
  });

  it('ask whoever wants to end the game early whether he means it', async () => {
    await client.receive(playerData(OWN, { szNickname: '阿叶' }), new GL.msgQueryDismiss({ name: '阿叶' }));
    await client.pass(500);
    expect(textIn('messageBox2')).toBe('是否提出提前散桌请求？');
  });

  it.each([1, 2, 3])(
    'take the question away when the vote ends without the player, at its result %i',
    async flag => {
      await client.receive(new GL.msgQueryDismiss({ name: '老叶' }));
      await client.pass(500);
      await client.receive(new GL.msgDismissResult({ flag }));
      await client.pass(500);
      expect(textIn('messageBox2')).toBeUndefined();
    },
  );

  it.each([
    [0, undefined],
    [1, '您的散桌请求已被三家同意，成功散桌'],
  ])('take the notice that waits for the vote away at its result %i', async (flag, news) => {
    await client.receive(new GL.msgRespDismiss({ flag: 0 }));
    await client.pass(500);
    expect(textIn('messageBox1')).toBe('等待其他玩家同意中...');
    await client.receive(new GL.msgDismissResult({ flag }));
    await client.pass(500);
    expect(textIn('messageBox1')).toBe(news);
  });
});

it('goes on only when the server has taken the player', async () => {
  await client.receive(new GameProtocol.RespPlayerConnect({ flag: 1 }));
  expect(client.sent).toEqual([]);
  await client.receive(new GameProtocol.RespPlayerConnect({ flag: 0 }));
  expect(client.sent).toMatchObject([{ cmdid: GL_XYID.GLXY_SEEING_SET, m_see: 0 }, { mode: 1 }]);
});

it('asks for the table anew on "reConnect"', async () => {
  await client.receive(...deal());
  client.forget();
  UIEmit.emit('gameCenter', 'reConnect');
  client.settle();
  expect([TableData2.getGameStep(), TableData2.getPlayerBySeat(0)]).toEqual([0, undefined]);
  expect(client.sent).toMatchObject([{ numid: ME.numid, areaid: ME.areaid }]);
});

it('forgets a private table when the scene loads again', async () => {
  await client.receive(privateRule(), games(2), new GL.msgDialectType({ nSeat: 1, nType: 5 }));
  await client.enter(ME);
  expect([TableData2.getIsBoxMode(), TableData2.isBoxLastRound(), TableData2.getDialectType(1)]).toEqual([
    false,
    false,
    0,
  ]);
});

it('is silent in the background, and leaves the lobby alone once it is gone', async () => {
  engineEvents.emit('hide');
  expect([sound.getAllOpen(), events('dealCard')]).toEqual([false, ['eventHide']]);
  enterScene('hall');
  await client.pass(50);
  engineEvents.emit('hide');
  Hall.lobbyPropController.HandleMsg('UserUseProp', { flag: 0, askid: 120350 });
  await client.pass(50);
  expect([sound.getAllOpen(), textIn('messageBox1'), client.sent]).toEqual([true, undefined, []]);
});

it('sends nothing in a replay, and changes nothing outside the table', async () => {
  GlobalData.setFupanData([1, 2], null, 0);
  UserData.sr = 77;
  await client.enter(ME);
  await client.receive(
    ...seating(),
    ...deal(),
    new ML.msgRelinkEnter(),
    step(11),
    new GL.msgUsePayProp(),
    result(-9, 0, 9, 0),
  );
  gameController2.sendWaitEnd();
  await client.pass(1000);
  expect(events('btnLayer')).toContain('fpInit');
  expect([client.sent, UserData.sr, recorded('normal')]).toEqual([[], '77', undefined]);
  expect(events('downUpLayer')).not.toContain('onWinLost');
  expect(events('resultLayer')).toContain('onUpdateResult');
});
