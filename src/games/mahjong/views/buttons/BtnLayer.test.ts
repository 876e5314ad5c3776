import { describe, expect, it, vi } from 'vitest';
import { Button } from '#engine';
import { Hall } from '#framework/hall';
import { Offers } from '#games/common/model/between/Offers';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { GameProtocol } from '#net/game/GameProtocol';
import { RoomData } from '#session/rooms/index';
import type { RoomItem } from '#session/rooms/roomTable';
import { tell } from '../../model/bus';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { ME, numidAt, OWN } from '../../model/script.fixture';
import { TableData2 } from '../../model/table/TableData2';
import { games, PRIVATE_RULE } from '../privateRoom/privateRoom.fixture';
import { settled, startOffered } from '../result/results.fixture';
import { isSeen, nodeAt, textsIn, useSeatedTable } from '../seated.fixture';
import { receive, resumedHand } from '../table.fixture';
import { MID_HAND } from '../tableStories.fixture';
import { roundText } from './TableFacts';

const { pass, press, sent } = useSeatedTable();

const offered = () => textsIn('startButtons');
const readies = () => sent(FW.msgPlayerStart).length;
const changes = () => sent(GameProtocol.ReqPlayerAct).length;
const leaves = (numid: number) => new FW.msgPlayerLeave({ nNumberID: numid });

function comeBackToSeat(): void {
  vi.spyOn(Hall.roomController, 'isReconncet').mockReturnValue(true);
  receive(startOffered());
}

describe('between hands', () => {
  it('starts by itself once for a player who has just sat down', async () => {
    receive(startOffered());
    await pass(50);
    expect([readies(), isSeen('startBtn')]).toEqual([1, false]);
    receive(startOffered());
    await pass(50);
    expect([readies(), offered()]).toEqual([1, ['换桌', '开始游戏']]);
  });

  it('waits for a player who has come back, and leaves him the change of table when he is ready', async () => {
    comeBackToSeat();
    await press('startBtn');
    receive(new FW.msgPlayerStart({ nNumberID: ME.numid }));
    expect([readies(), offered()]).toEqual([1, ['换桌']]);
  });

  it('changes tables once for two taps, and empties the old one', async () => {
    comeBackToSeat();
    const change = nodeAt('changeTabelBtn').getComponent(Button)!;
    change.click();
    change.click();
    await pass(50);
    expect([changes(), readies(), offered()]).toEqual([1, 0, []]);
    expect(TableData2.getPlayerBySeat(0)).toBeUndefined();
  });

  it('finds a new table for a player who has lost his seat', async () => {
    comeBackToSeat();
    receive(leaves(ME.numid));
    await press('startBtn');
    expect([changes(), readies()]).toEqual([1, 0]);
  });

  it('lets a player go on whose start has crossed with the loss of his seat', async () => {
    comeBackToSeat();
    tell('btnLayer', 'showBtn', false);
    receive(new GL.msgKickReason({ nSeat: OWN, nReason: 2 }), leaves(ME.numid));
    await pass(50);
    expect([isSeen('startBtn'), isSeen('changeTabelBtn')]).toEqual([true, false]);
  });

  it.each([
    ['another has left', numidAt(1), ['玩家湖心老叶退出游戏。']],
    ['he has left himself', ME.numid, []],
  ])('says in a lineup room that %s', async (_, numid, notice) => {
    vi.spyOn(Hall.roomController, 'checkMatchRoom').mockReturnValue(true);
    receive(leaves(numid));
    await pass(50);
    expect(textsIn().filter(text => text.includes('退出'))).toEqual(notice);
  });

  it('keeps the table and turns to the offers when the gold is too little for the room', async () => {
    vi.spyOn(RoomData, 'getCurRoomData').mockReturnValue({ minscore: 300_000 } as unknown as RoomItem);
    const offers = vi.spyOn(Offers.prototype, 'afterContinue').mockReturnValue();
    comeBackToSeat();
    await press('changeTabelBtn');
    expect([changes(), readies(), offers.mock.calls.length]).toEqual([0, 0, 1]);
    expect(TableData2.getPlayerBySeat(0)).toBeDefined();
  });

  it('offers nothing until the end of a drawn hand has been shown', async () => {
    receive(...resumedHand(MID_HAND), ...settled([0, 0, 0, 0]));
    await pass(2600);
    expect([isSeen('Node_LiuJu'), offered()]).toEqual([true, []]);
    await pass(1500);
    expect([isSeen('resultLayer'), offered()]).toEqual([false, ['换桌', '开始游戏']]);
  });
});

describe('a private room', () => {
  it('has no change of table, and a way to the lobby after its last game', () => {
    receive(PRIVATE_RULE, games(0, 8));
    comeBackToSeat();
    expect(offered()).toEqual(['复制房号', '开始游戏']);
    receive(games(8, 8), startOffered());
    expect(offered()).toContain('返回大厅');
  });

  it('tells who has left', async () => {
    receive(PRIVATE_RULE, leaves(numidAt(1)));
    await pass(50);
    expect(textsIn('messageBox1')).toContain('玩家湖心老叶已经退出游戏，对局结束。');
  });

  it('counts no further than its last game', () => {
    const plain = (played: number) => roundText(played, 8).replace(/<.*?>/g, '');
    expect([0, 7, 8].map(plain)).toEqual(['1/8', '8/8', '8/8']);
  });
});

describe('auto-play', () => {
  const canSwitchOn = () => nodeAt('trustBtn').getComponent(Button)!.interactable;

  it('is switched on in the menu and off on its cover, during a hand only', async () => {
    expect(canSwitchOn()).toBe(false);
    receive(...resumedHand(MID_HAND));
    await press('menuBtn');
    await press('trustBtn');
    receive(new ML.msgTrust({ nSeat: OWN, nFlag: 1 }));
    await pass(300);
    expect([isSeen('menuLayer'), canSwitchOn()]).toEqual([false, false]);
    await press('cancelTrustBtn');
    expect(sent(ML.msgTrust).slice(-2)).toMatchObject([{ nFlag: 1 }, { nFlag: 0 }]);
    receive(...settled([0, 0, 0, 0]));
    expect(isSeen('trustLayer')).toBe(false);
  });

  it('stays off where the room forbids it', () => {
    receive(new GL.msgRoomRuleExx({ nBoxMode: 1, nTrust: 0 }), ...resumedHand(MID_HAND));
    expect(canSwitchOn()).toBe(false);
  });
});

it('takes one exit press in a second', async () => {
  const exits = () => sent(GL.msgReqDismiss).length;
  receive(PRIVATE_RULE);
  await press('exitBtn');
  await pass(300);
  await press('exitBtn');
  expect(exits()).toBe(1);
  await pass(900);
  await press('exitBtn');
  expect(exits()).toBe(2);
});
