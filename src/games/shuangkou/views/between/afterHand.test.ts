import { beforeEach, describe, expect, it, vi } from 'vitest';
import { engineEvents, getScene, Label, type Node, PictureLabel } from '#engine';
import { enterScene, tapOn } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { sound } from '#framework/sound/sound';
import type { UIName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { hideLayer } from '#games/common/model/layers';
import { textIn } from '#lobby/base/boxes/screens.fixture';
import '#lobby/base/identity/lobbyHeadController';
import '#lobby/features/activities/rescue/bankruptController';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Given } from '#net/messages/Message';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import settingLayer from '../../../../lobby/features/profile/settings/SettingLayerScreen';
import StoreLayer from '../../../../lobby/features/shop/store/shell/StoreLayerScreen';
import StoreSimpleLayer from '../../../../lobby/features/shop/store/small/StoreSimpleLayerScreen';
import { useCardClient } from '../../client.fixture';
import { tell } from '../../model/bus';
import { ENUM_GAME_STEP, ENUM_PLAYER_STATE, EndType } from '../../model/gameDefine';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { SoundConfig } from '../../model/SoundConfig';
import { newLasting } from '../../model/table/lasting';
import { TableData } from '../../model/table/TableData';
import { table } from '../../model/table/table';
import { deal, ME, numidAt, OWN, seating, state, step, who } from '../../script.fixture';
import buttonLayer from '../buttons/ButtonLayerScreen';
import menuLayer from '../menu/MenuLayerScreen';
import boxRoomInfo from '../privateRoom/BoxRoomInfoScreen';
import boxRoomResult from '../privateRoom/BoxRoomResultScreen';
import resultLayer from '../result/end/ResultLayerScreen';
import resultLayerNew from '../result/gold/ResultLayerNewScreen';
import { countdown, setAutoStart } from './countdown';
import downUpLayer from './DownUpLayerScreen';
import resultActivity from './ResultActivityScreen';

const test = useCardClient({
  menuLayer,
  settingLayer,
  StoreLayer,
  StoreSimpleLayer,
  buttonLayer,
  resultLayer,
  resultLayerNew,
  downUpLayer,
  resultActivity,
  boxRoomInfo,
  boxRoomResult,
});

/** Such as "resultLayerNew/toggle". */
const node = (path: string) =>
  path.split('/').reduce((at, name) => at.find(name) as Node, getScene() as Node);
const text = (path: string) => node(path).getComponentInChildren(Label)?.text;
const isShown = (path: string) => node(path).activeInHierarchy;
const readies = () => test.client.sentOf(FW.msgPlayerStart).length;

async function tap(path: string, times = 1): Promise<void> {
  for (let i = 0; i < times; i++) tapOn(node(path));
  await test.client.pass(300);
}

/** Plays a hand, and waits until the result's intro is over. */
async function finishHand(
  result: Given<GL.msgWinLost> = {},
  rules: Given<GL.msgGameConfig> = {},
): Promise<void> {
  await test.client.receive(...seating(rules), ...deal([4]));
  test.client.forget();
  await test.client.receive(
    step(ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST),
    new GL.msgWinLost({
      sEndType: EndType.EndType_DanKou,
      sWinOrder: [3, 0, 1, 2],
      iScore: [10, -21, 12, -23],
      ...result,
    }),
    state(OWN, ENUM_PLAYER_STATE.ZW_PLAYER_STATE_WAIT),
  );
  await test.client.pass(3000);
}

beforeEach(async () => {
  table.lasting = newLasting();
  setAutoStart(false);
  UserData.propInfo = {};
  await test.client.enter(ME);
});

describe('the result', () => {
  const column = (name: string) => [0, 1, 2, 3].map(row => node(`itemPlayers_${row}/${name}`));

  it('lists the own side first, and flags a seat later on', async () => {
    await finishHand();
    await test.client.receive(
      new GL.msgKickReason({ nSeat: 3, nReason: GL.msgKickReason.ENUM.FLAG.KICK_REASON_RS_LOW_LIMIT }),
    );
    expect(column('score').map(cell => cell.getComponent(Label)?.text)).toEqual(['12', '10', '-23', '-21']);
    expect(column('order').map(cell => cell.active)).toEqual([true, true, true, false]);
    expect(column('flag').map(cell => cell.active)).toEqual([false, false, true, false]);

    await tap('itemPlayers_2/flag');
    expect(isShown('tipBubble')).toBe(true);
    await tap('resultLayerNew/readyNode');
    expect([isShown('tipBubble'), readies()]).toEqual([false, 0]);
  });

  it('can be put away and opened again, and goes on once for a double tap', async () => {
    await finishHand();
    await tap('btnBack');
    expect(isShown('resultLayerNew')).toBe(false);
    await tap('resultBtn');
    await tap('resultLayerNew/readyNode', 2);
    expect([isShown('resultLayerNew'), readies()]).toEqual([false, 1]);
  });

  it('gives way to scores at the seats in a private room', async () => {
    await finishHand({}, { nBoxMode: 1 });
    const scores = node('scoreNode')
      .getComponentsInChildren(PictureLabel)
      .map(({ text }) => text);
    expect(scores).toEqual(['+12', '-23', '+10', '-21']);
    expect([isShown('resultLayerNew'), isShown('buttonLayer/readyNode')]).toEqual([false, true]);
  });
});

it.each([
  [EndType.EndType_ChaoDi, [-10, 30, -10, -10], SoundConfig.lose],
  [EndType.EndType_ChaoDi, [-10, -10, 30, -10], SoundConfig.win],
  [EndType.EndType_TaoPao, [3, -9, 3, 3], SoundConfig.win],
])(
  'tells a private hand of end %i with %j as what it brought the player',
  async (sEndType, iScore, verdict) => {
    await finishHand({ sEndType, iScore }, { nBoxMode: 1 });
    const heard = vi.mocked(sound.playEffect).mock.calls.map(([path]) => path);
    expect(heard.filter(path => [SoundConfig.win, SoundConfig.lose].includes(path))).toEqual([verdict]);
  },
);

it.each([
  [2, '您的金币不足！'],
  [3, '您太富有了，请选择其他房间！'],
])(
  'shows who was removed for reason %i out of the desktop shell, which has no other room',
  async (nReason, text) => {
    vi.spyOn(protocolManager, 'desktopShell', 'get').mockReturnValue(true);
    await finishHand();
    await test.client.receive(new GL.msgKickReason({ nSeat: OWN, nReason }), new FW.msgPlayerLeave(who(OWN)));
    await tap('resultLayerNew/readyNode');
    expect(textIn('messageBox1')).toBe(text);
  },
);

it('sells no cut to a finger that still means the sort button', async () => {
  await test.client.receive(...seating({ nCanMix: 1, nMixFee: 200 }), ...deal([4]));
  tell('buttonLayer', 'showSort');
  await test.client.receive(
    step(ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST),
    new GL.msgWinLost({ sEndType: EndType.EndType_DanKou, sWinOrder: [3, 0, 1, 2] }),
  );
  tapOn(node('buttonLayer/sortCardNode'));
  await test.client.pass(600);
  const cuts = test.client.sentOf(GL.msgReqMixCards);
  expect([cuts, isShown('buttonLayer/qieCardBtn')]).toEqual([[], true]);
});

it('rescues a ruined player who has gone on before he could see the result', async () => {
  const { lobbyAwardController, roomController, HallData } = Hall;
  vi.spyOn(roomController, 'checkMatchRoom').mockReturnValue(true);
  vi.spyOn(HallData, 'getBrokenApplyCount').mockReturnValue(3);
  vi.spyOn(Hall, 'rescueOffer').mockReturnValue('gift');
  const relief = vi.spyOn(lobbyAwardController, 'onReqBankruptcy').mockReturnValue();
  await test.client.receive(...seating(), ...deal([4]));
  await test.client.receive(
    step(ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST),
    new GL.msgWinLost({ iScore: [10, -21, 12, -23] }),
    new GL.msgKickReason({ nSeat: OWN, nReason: GL.msgKickReason.ENUM.FLAG.KICK_REASON_RS_LOW_LIMIT }),
    new FW.msgPlayerLeave(who(OWN)),
  );
  await tap('buttonLayer/readyNode');
  await test.client.pass(20_000);
  expect(relief).toHaveBeenCalledOnce();
});

it('says above an offer, which covers the clock, how long the seat is kept', async () => {
  await finishHand();
  await test.client.receive(new GL.msgClock({ nSeat: OWN, nTimeTotal: 60 }));
  const shown = async () => {
    await test.client.pass(700);
    return text('resultActivity/startLimit');
  };
  expect(await shown()).toBe('');
  vi.spyOn(pfbm, 'isShow').mockImplementation((name => name === 'revengePropLayer') as typeof pfbm.isShow);
  expect(await shown()).toBe('请在59秒内开始游戏');
});

it.each([
  ['closes when the next hand begins', false],
  ['stays open for a purchase that is under way', true],
])('the shop that he has opened himself %s', async (_, isPaying) => {
  vi.spyOn(Hall, 'isTillTaken').mockReturnValue(isPaying);
  await finishHand();
  Hall.openFeature('StoreLayer').callFun('onInitData', { gameid: 42038 });
  await test.client.pass(500);
  expect(pfbm.isShow('StoreSimpleLayer')).toBe(true);
  await test.client.receive(...deal([4]));
  expect(pfbm.isShow('StoreSimpleLayer')).toBe(isPaying);
});

it("finds the scores of a private room's replay by the record's order of players", async () => {
  const numid = [0, 2, 1, 3].map(numidAt);
  GlobalData.setFupanData([1], { gameid: 42059, maxRound: 2, numid }, 1);
  await test.client.enter(ME);
  await finishHand({}, { nBoxMode: 1 });
  const scores = node('scoreNode').getComponentsInChildren(PictureLabel);
  expect(scores.map(({ text }) => text)).toEqual(['-21', '-23', '+10', '+12']);
});

it('counts the rounds of a private room, and ends with its board in place of "continue"', async () => {
  const round = { numid: [0, 1, 2, 3].map(numidAt), score: [4, -4, 6, -6] };
  const after = (nCurRound: number) =>
    new GL.msgBoxRecordList({ nCurRound, nMaxRound: 2, boxRecord: Array(nCurRound).fill(round) });
  const headPath = vi.spyOn(Hall.lobbyHeadController, 'getUserHeadPath');
  const avatarUrl = 'https://heads.example/1.png';
  await finishHand({}, { nBoxMode: 1, nMaxRound: 2 });
  await test.client.receive(after(1), new GL.msgAvatarUrl({ seat: 1, avatarUrl }));
  expect(text('labelRound')).toBe('局数：1/2');

  await test.client.receive(
    ...deal([4]),
    step(ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST),
    new GL.msgWinLost(),
    after(2),
  );
  await test.client.pass(3000);
  expect([0, 1, 2, 3].map(seat => isShown(`column_${seat}/bigWinerAni`))).toEqual([
    false,
    false,
    true,
    false,
  ]);
  expect(isShown('buttonLayer/readyNode')).toBe(false);
  expect(headPath).toHaveBeenCalledWith(undefined, 0, avatarUrl);
  await tap('btnBackHall');
  expect(test.client.sentOf(GL.msgReqDismiss)).toHaveLength(1);
});

describe('the auto-start', () => {
  beforeEach(() => setAutoStart(true));

  it('counts on at the table, and goes on once', async () => {
    await finishHand();
    expect(text('resultLayerNew/autoStartTime')).toBe('4s');
    await tap('btnBack');
    await test.client.pass(1000);
    expect([text('buttonLayer/autoStartTime'), readies()]).toEqual(['3s', 0]);
    await test.client.pass(20_000);
    expect(readies()).toBe(1);
  });

  it('waits for a player who has looked away', async () => {
    await finishHand();
    engineEvents.emit('hide');
    await test.client.pass(20_000);
    expect(readies()).toBe(0);
    engineEvents.emit('show');
    await test.client.pass(10_000);
    expect(readies()).toBe(1);
  });

  it('stops behind the result too when its box is unticked', async () => {
    await finishHand();
    await tap('resultLayerNew/toggle');
    await test.client.pass(10_000);
    expect([readies(), isShown('buttonLayer/readyNode')]).toEqual([0, true]);
  });

  it.each([
    ['an escape', { sEndType: EndType.EndType_TaoPao }, 3],
    ['a hand that the player ended in auto-play', { bTrust: [false, false, true, false] }, 3],
    ['such a hand in another mode', { bTrust: [false, false, true, false] }, 1],
  ])('is switched off by %s', async (_, result, nGameMode) => {
    await finishHand(result, { nGameMode });
    await test.client.pass(10_000);
    expect([readies(), countdown.isOn]).toEqual([0, false]);
  });

  it('ends when he has lost his seat', async () => {
    await finishHand();
    await test.client.receive(
      new GL.msgKickReason({ nSeat: OWN, nReason: 3 }),
      new FW.msgPlayerLeave(who(OWN)),
    );
    expect(countdown.isOn).toBe(false);
  });

  it('ends with the scene', async () => {
    await finishHand();
    enterScene('hall');
    await test.client.pass(1500);
    expect(countdown.secondsLeft).toBe(-1);
  });

  it.each([
    ['waits for the question about a double card', 0, 1],
    ['runs on when a double card is at work already', 1, 0],
  ])('%s', async (_, buffs, uses) => {
    const { propCardWin, propBufWin } = Hall.PropConfig;
    const use = vi.spyOn(Hall.lobbyPropController, 'reqNewUseProps').mockReturnValue();
    UserData.propInfo = { [propCardWin]: { count: 2 }, [propBufWin]: { count: buffs } };
    await finishHand();
    expect(text('resultLayerNew/Label_num')).toBe('x2');
    await tap('resultLayerNew/btnPropDouble');
    await test.client.pass(10_000);
    await tap('messageBox1/btnOK');
    expect([use.mock.calls.length, readies()]).toEqual([uses, buffs]);
  });

  it.each<[string, UIName, () => unknown]>([
    ['the settings', 'settingLayer', () => tap('btnSetting')],
    [
      'the question whether he means to end the room',
      'messageBox2',
      () => test.client.receive(new GL.msgQueryDismiss({ name: TableData.getSelf().nickname })),
    ],
  ])('begins no hand behind %s, and goes on when that has closed', async (_, screen, open) => {
    await finishHand();
    await open();
    await test.client.pass(10_000);
    expect(readies()).toBe(0);
    hideLayer(screen);
    await test.client.pass(6000);
    expect(readies()).toBe(1);
  });
});

it('looks for a table for a player without a seat, in a room that matches players, until it is refused', async () => {
  vi.spyOn(Hall.roomController, 'checkMatchRoom').mockReturnValue(true);
  await finishHand();
  await test.client.receive(new FW.msgPlayerLeave(who(OWN)));
  await tap('resultLayerNew/readyNode');
  expect(test.client.toldTo('playerPanel').filter(([event]) => event === 'updateMatchPlayer')).toHaveLength(
    1,
  );
  const search = () => [test.client.toldTo('matchLayer').at(-1), isShown('buttonLayer/readyNode')];
  expect(search()).toEqual([['showUI'], false]);

  const [{ askid }] = test.client.sentOf(GameProtocol.ReqPlayerAct);
  await test.client.receive(new GameProtocol.RespPlayerAct({ askid, flag: 1 }));
  expect(search()).toEqual([['resetUI'], true]);
});
