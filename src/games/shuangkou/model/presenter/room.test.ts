import { beforeEach, describe, expect, it } from 'vitest';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { pfbm } from '#framework/ui/pfbm';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Message } from '#net/messages/Message';
import { useCardClient } from '../../client.fixture';
import { deal, entry, ME, numidAt, OWN, playerData, seating, state, TABLE, who } from '../../script.fixture';
import { ENUM_PLAYER_STATE } from '../gameDefine';
import { GLProtocol as GL } from '../messages/GLProtocol';
import { NO_SEAT, OWN_SEAT, SEATS } from '../table/Seating';
import { TableData } from '../table/TableData';

const test = useCardClient();

beforeEach(() => test.client.enter(ME));

async function shown(...messages: Message[]): Promise<void> {
  await test.client.receive(...messages);
  await test.client.pass(400);
}

async function press(box: string, button: string): Promise<void> {
  await test.client.pass(400);
  await tap(ui(box).find(button)!);
  await test.client.pass(100);
}

it('has shown the players before the next packet, which may be a resumed clock', async () => {
  await test.client.receive(...seating({}, [OWN]), new GL.msgClock({ nSeat: OWN, nTimeTotal: 15 }));
  expect(test.client.toldTo('playerInfo').map(([event]) => event)).toEqual([
    'updateSR',
    'playerEnter',
    'clock',
  ]);
  expect(test.client.toldTo('downUpLayer')).toEqual([['checkContinueGame', true]]);
});

it('offers no first start beside "continue" to a player who came back into a private hand', async () => {
  const { ZW_PLAYER_STATE_PLAYING: playing, ZW_PLAYER_STATE_WAIT: waiting } = ENUM_PLAYER_STATE;
  await shown(
    playerData(OWN),
    state(OWN, playing),
    entry(OWN),
    new GL.msgGameConfig({ nBoxMode: 1 }),
    new GL.msgBoxRecordList({ nMaxRound: 4 }),
    state(OWN, waiting),
  );
  expect(test.client.toldTo('buttonLayer')).not.toContainEqual(['showStartBtn', true]);
});

it.each([
  [
    new FW.msgMessageBox({ szText: '您在规定时间内未开始游戏，自动退出' }),
    'messageBox1',
    '您在规定时间内未开始游戏，已经自动退出！',
  ],
  [
    new FW.msgMessageBox({ szText: '请在规定时间内开始游戏,否则将自动退出' }),
    'messageSimpleBox',
    '请在规定时间内开始游戏,否则将自动退出',
  ],
  [new FW.msgMessageBox({ szText: '要强制离开游戏吗' }), 'messageBox2', '强制离开会扣除金币，确定要退出？'],
  [new FW.msgMessageBox({ szText: '欢迎' }), 'messageBox1', undefined],
  [new GL.msgRespMixCards({ flag: 2 }), 'messageSimpleBox', '您已经切牌，不能重复切牌！'],
  [new GL.msgRespMixCards({ flag: 9 }), 'messageSimpleBox', '切牌失败！'],
  [new GL.msgRespUseProp({ nFlag: 0 }), 'messageSimpleBox', undefined],
  [new GL.msgDismissResult({ flag: 2, rejectPlayerName: '阿明' }), 'messageBox1', '阿明拒绝解散房间'],
])('tells the player what the server means (%#)', async (message, box, text) => {
  await shown(message);
  expect(textIn(box)).toBe(text);
});

it('shows the player out after a failed score', async () => {
  connect.emit(1, GameProtocol.XYID.kPopupMsgBox, { text: Buffer.from('bcc6b7d6caa7b0dc', 'hex') });
  await press('messageBox1', 'btnOK');
  expect(getSceneName()).toBe('hall');
});

describe('a private room', () => {
  const rules = { nBoxMode: 1, nBoxModeBase: 2, nGameMode: 0 };
  const move = (from: number, sit_order: number, table_id = TABLE) =>
    new GameProtocol.PlayerStateInfo({ areaid: 10, numid: numidAt(from), sit_order, table_id });
  const numids = () => SEATS.map(seat => TableData.getPlayerByLocalSeat(seat).numid);

  beforeEach(async () => {
    await shown(...seating(rules, [OWN, 3]), new GL.msgBase({ iBase: 500 }));
  });

  it('stops the clock of the turn in which a vote has ended the game', async () => {
    const clocks = () => test.client.toldTo('playerInfo').filter(([event]) => event === 'clock');
    await shown(new GL.msgClock({ nSeat: OWN, nTimeTotal: 15 }));
    expect(clocks().at(-1)?.[1]).toBe(OWN_SEAT);
    const boxRecord = [{ numid: SEATS.map(numidAt), score: [2, -2, 2, -2] }];
    await shown(new GL.msgBoxRecordList({ nCurRound: 1, nMaxRound: 1, boxRecord }));
    expect(clocks().at(-1)?.[1]).toBe(NO_SEAT);
  });

  it("has its own base and panel, and the classic game's bombs earn nothing", () => {
    expect([TableData.getBase(), TableData.getRuleString()]).toEqual([2, 'Mesrin']);
    expect([test.client.toldTo('boxRoomInfo'), pfbm.isShow('matchLayer')]).toEqual([[['gameConfig']], false]);
  });

  it.each([
    ['a guest to a free seat', move(3, 0), [102, 0, 103, 0], [[2]]],
    ['the player himself', move(OWN, 0), [102, 0, 0, 103], [[3]]],
    ['nobody to a taken seat', move(3, OWN), [102, 103, 0, 0], []],
    ['nobody at another table', move(3, 0, TABLE + 1), [102, 103, 0, 0], []],
  ])('moves %s', async (_, notice, after, entered) => {
    test.client.forget();
    await test.client.receive(notice);
    const calls = test.client.toldTo('playerPanel').filter(([event]) => event === 'playerEnter');
    expect([numids(), calls.map(([, seat]) => [seat])]).toEqual([after, entered]);
  });

  it('ends a hand at once, and the last one with the board', async () => {
    await test.client.receive(...deal([4]), new GL.msgWinLost());
    expect(test.client.toldTo('resultLayer')).toEqual([['showDefualtEnd']]);
    await test.client.receive(new GL.msgBoxRecordList({ nCurRound: 0, nMaxRound: 0 }));
    await test.client.pass(2000);
    expect([test.client.toldTo('boxRoomResult'), pfbm.isShow('resultLayerNew')]).toEqual([
      [['showResult']],
      false,
    ]);
  });

  it.each([
    ['btnOK', 1],
    ['btnClose', 0],
  ])('takes a vote by %s', async (button, flag) => {
    await shown(new GL.msgQueryDismiss({ name: '阿明' }));
    expect(textIn('messageBox2')).toBe('阿明发起解散房间，是否同意');
    await press('messageBox2', button);
    expect(test.client.sentOf(GL.msgVoteOnDismiss)).toMatchObject([{ flag }]);
  });

  it('asks who wants to dismiss the room whether he means it, before anybody votes', async () => {
    await test.client.receive(playerData(OWN, { szNickname: '阿叶' }));
    test.client.forget();
    await shown(new GL.msgQueryDismiss({ name: '阿叶' }));
    expect([textIn('messageBox2'), test.client.toldTo('boxRoomInfo')]).toEqual(['是否发起解散房间？', []]);
  });

  it('withdraws the question when another player has ended the vote', async () => {
    await shown(new GL.msgQueryDismiss({ name: '阿明' }));
    await shown(new GL.msgDismissResult({ flag: 2, rejectPlayerName: '阿芳' }));
    await test.client.pass(1000);
    expect([pfbm.isShow('messageBox2'), pfbm.isShow('messageBox1')]).toEqual([false, true]);
  });

  it('is rid of the notice, too, when its end has come before that of the vote', async () => {
    await shown(new GL.msgRespDismiss({ flag: 1 }));
    expect(pfbm.isShow('messageBox1')).toBe(true);
    await shown(new GL.msgDismissResult({ flag: 3 }));
    expect(pfbm.isShow('messageBox1')).toBe(false);
  });

  it('counts down when its host has gone', async () => {
    await test.client.receive(
      new FW.msgPlayerLeave({ ...who(OWN), szCause: '房主离开' }),
      new GameProtocol.RespLeaveRoom(),
    );
    await test.client.pass(1500);
    expect(textIn('messageSimpleBox')).toBe('房主解散房间，房间将在3秒后关闭！');
    await test.client.pass(3000);
    expect(getSceneName()).toBe('hall');
  });
});
