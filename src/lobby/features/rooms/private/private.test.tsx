import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Component, component, localStore, type Node, Toggle } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { lobbyPropController } from '#lobby/base/props/index';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import boxRoomLayer from './BoxRoomLayerSkinScreen';
import createBoxRoom from './CreateBoxRoomSkinScreen';

useHeadlessEngine();

/** What the lobby is asked. */
let asked: unknown[][];

@activeUIEmit
@component('Hall')
class Lobby extends Component {
  override onListens(...message: unknown[]) {
    asked.push(message);
  }
}

const rooms = () => RoomData.getRoomInfo().Friend!;

beforeEach(async () => {
  asked = [];
  muteConsole('log', 'warn');
  openLobby({ boxRoomLayer, createBoxRoom });
  canvas().addComponent(Lobby);
  const room = (boxRoomIndex: number) => ({ boxRoomIndex }) as never;
  RoomData.setRoomInfo({ Friend: { 0: room(0), 3: room(3), 4: room(4) } });
  RoomData.setBoxRoomJoinInfo();
});
afterEach(() => {
  pfbm.releaseAll();
  GlobalData.roomInfo = {};
  localStore.clear();
  vi.restoreAllMocks();
});

async function open(name: string): Promise<Node> {
  pfbm.async().ui(outsideName(name)).show();
  await pass(300);
  return ui(name);
}

it('shows what the player has bought while the keypad was open', async () => {
  await open('boxRoomLayer');
  Object.assign(UserData, { sr: '4500', yb: 60 });
  lobbyPropController.HandleMsg('UserYbInfo', 60);
  expect([textIn('boxRoomLayer', 'goldLabel'), textIn('boxRoomLayer', 'ybLabel')]).toEqual(['4500', '60']);
});

describe('the number of a room', () => {
  const type = async (keys: string[]) => {
    const screen = await open('boxRoomLayer');
    for (const key of keys) await tap(screen.find(`Button_${key}`)!);
  };

  it('is typed: six digits at the most', async () => {
    await type(['Delete', ...'0301279']);
    expect([textIn('boxRoomLayer', 'digits'), ui('boxRoomLayer').find('hint')!.active]).toEqual([
      '030127',
      false,
    ]);
    await tap(ui('boxRoomLayer').find('Button_Delete')!);
    expect(textIn('boxRoomLayer', 'digits')).toBe('03012');
  });

  it('leads to a table and its password', async () => {
    await type([...'030127', 'Confirm']);
    expect(asked.filter(([event]) => event === 'enterGame')).toEqual([['enterGame', rooms()[3]]]);
    expect(RoomData.getBoxRoomJoinInfo()).toEqual({
      friendsType: 'jion',
      roomindex: 3,
      tableid: 12,
      tablepwd: '7',
      rule: '',
    });
    expect([textIn('messageBox1'), textIn('boxRoomLayer', 'digits')]).toEqual([undefined, '']);
  });

  it.each([
    ['03012', '房间号长度不合法!'],
    ['020127', '该房间不存在!'],
    ['03a127', '该房间不存在!'],
  ])('is refused when it is %s', async (number, text) => {
    const screen = await open('boxRoomLayer');
    screen.getComponent('BoxRoomLayer_commonSkin')!.onListens!('joinbox', number);
    await pass(20);
    expect([textIn('messageBox1'), RoomData.getBoxRoomJoinInfo().friendsType]).toEqual([text, '']);
  });
});

describe("a room of one's own", () => {
  const option = (group: string, place: number) =>
    ui('createBoxRoom').find('holder')!.find(group)!.find(`Toggle${place}`)!;
  const isOn = (group: string, place: number) => option(group, place).getComponent(Toggle)!.isChecked;
  const create = () => tap(ui('createBoxRoom').find('holder')!.find('btnCreate')!);

  it('has the usual rules, or those of the last one', async () => {
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    await open('createBoxRoom');
    await create();
    const usual =
      "IS_BOX=1;gametype=3;gamezhang=3;MBR=4;FixedBaseScore=1;SK_BGT=1;SK_BMT=1;HaveOpenCard=0;HaveMingPai=0;MCNoS=1;PTL=1;PwdHead='03';PwdEnd='5';";
    expect(RoomData.getBoxRoomJoinInfo()).toEqual({
      friendsType: 'creater',
      roomindex: 0,
      rule: usual,
      tableid: 0,
      tablepwd: '5',
    });
    expect(asked.at(-1)).toEqual(['enterGame', rooms()[3]]);

    await tap(option('round', 3));
    await create();
    await tap(option('round', 4));
    await tap(ui('createBoxRoom').find('tabs')!.find('42092')!);
    await tap(ui('createBoxRoom').find('tabs')!.find('42038')!);
    expect([isOn('round', 3), isOn('round', 4)]).toEqual([true, false]);
  });

  it('counts no bombs without wild cards', async () => {
    await open('createBoxRoom');
    await tap(option('laizi', 3));
    await tap(option('rule', 1));
    expect([isOn('rule', 1), isOn('rule', 2), isOn('rule', 5)]).toEqual([false, false, true]);
    await create();
    expect(RoomData.getBoxRoomJoinInfo().rule).toMatch(/gametype=0;.*SK_BGT=2;SK_BMT=2;.*PwdHead='00'/);
    await tap(option('laizi', 1));
    await tap(option('rule', 1));
    expect([isOn('rule', 1), isOn('rule', 2)]).toEqual([true, false]);
  });

  it.each([
    [1, 'GameCount=4;BoxPlayType=0;BoxInitScore=0;'],
    [5, 'GameCount=0;BoxPlayType=1;BoxInitScore=50;'],
  ])('of mahjong lasts for rounds or for points: option %i', async (place, length) => {
    vi.spyOn(Math, 'random').mockReturnValue(0);
    await open('createBoxRoom');
    await tap(ui('createBoxRoom').find('tabs')!.find('42092')!);
    await tap(option('round', place));
    await create();
    expect(RoomData.getBoxRoomJoinInfo().rule).toBe(
      `RoomCard=1;IsDifIP=0;BasePlayTypeScore=1;MixMode=0;LaoZhuangNum=1;IsOpenCS=0;BoolSanLaoZhuangQuanZiMo=1;ChiSanTan=1;PungBuSuanTan=0;CaiKaoXiang=0;Trust=0;RoomIndex=0;Password=0;PwdHead='04';PwdEnd='0';${length}`,
    );
  });

  it('is not made when the table has no such room', async () => {
    delete rooms()[3];
    await open('createBoxRoom');
    await create();
    expect([textIn('messageBox1'), localStore.getItem('CREATE_SK_BOXROOM_CONFIG')]).toEqual([
      '该房间不存在!',
      null,
    ]);
    expect(asked.filter(([event]) => event === 'enterGame')).toEqual([]);
  });

  it.each(['null', '{"round":9,"laizi":"1","dealCard":-1,"rule":[1]}'])(
    'takes the usual rules for stored ones that make no sense: %s',
    async stored => {
      localStore.setItem('CREATE_SK_BOXROOM_CONFIG', stored);
      await open('createBoxRoom');
      const chosen = ['round', 'laizi', 'dealCard', 'rule'].map(group => isOn(group, 1));
      expect(chosen).toEqual([true, true, true, true]);
    },
  );
});
