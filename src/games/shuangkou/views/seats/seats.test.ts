import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { sound } from '#framework/sound/sound';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { SeatSpeech } from '#games/common/views/chat/index';
import { tap, textIn } from '#lobby/base/boxes/screens.fixture';
import { GameProtocol } from '#net/game/GameProtocol';
import { useCardClient } from '../../client.fixture';
import { tell } from '../../model/bus';
import { tableController } from '../../model/controllers/tableController';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { SoundConfig } from '../../model/SoundConfig';
import { SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { table } from '../../model/table/table';
import {
  deal,
  hand,
  hidden,
  ME,
  numidAt,
  OWN,
  play,
  playerData,
  seating,
  TABLE,
  who,
} from '../../script.fixture';
import { isShown, nodeAt, textAt } from '../scene/onScreen.fixture';
import { headSpots } from '../spots';
import { sparkPlace } from './head/SeatClock';
import playerLayer from './PlayerLayerScreen';

const test = useCardClient({ playerLayer });

/** Server seats. */
const [RIGHT, PARTNER, LEFT] = [3, 0, 1];

const seat = (local: number) => `playrInfos_${local}`;
const seatsWith = (name?: string) => SEATS.filter(local => isShown(seat(local), ...(name ? [name] : [])));
const names = () => SEATS.map(local => textAt(seat(local), 'nickName'));
const clock = (nSeat: number, nTime: number) => new GL.msgClock({ nSeat, nTime, nTimeTotal: 15 });
const ticks = () =>
  vi.mocked(sound.playEffect).mock.calls.filter(([path]) => path === SoundConfig.clock).length;
const passes = () => test.client.toldTo('buttonLayer').filter(([event]) => event === 'tipPass').length;
const swap = (bIsHuanWei: boolean) =>
  new GL.msgSwapSeat({ ucnowseat: RIGHT, ucotherseat: PARTNER, bIsHuanWei });

beforeEach(() => test.client.enter(ME));

describe('in a gold room', () => {
  beforeEach(async () => {
    const named = SEATS.map(at => playerData(at, { szNickname: `p${at}`, nPlayTypeScore: 1000 * at }));
    await test.client.receive(...seating(), ...named);
    for (const local of SEATS) tell('playerInfo', 'updatePlayerInfo', local);
  });

  it('draws only the seats that are taken, and the own one always', async () => {
    await test.client.receive(new FW.msgPlayerLeave(who(LEFT)));
    expect(seatsWith()).toEqual([0, 1, 2]);
    await test.client.receive(new FW.msgPlayerLeave(who(OWN)));
    expect(seatsWith()).toEqual([0]);
  });

  it('never shows a newcomer in the head frame of whoever sat there at the last table', async () => {
    const isPlain = () => isShown(seat(3), 'plainFrame');
    const frame = { nSeat: LEFT, nPropTypeCount: 1, nPropID: [120188], nPropCount: [1] };
    await test.client.receive(new GL.msgHeadProps(frame));
    await test.client.pass(600);
    expect(isPlain()).toBe(false);
    const other = { nBrandID: ME.areaid, nNumberID: 999 };
    await test.client.receive(new FW.msgPlayerLeave(who(OWN)), playerData(OWN), playerData(LEFT, other));
    await test.client.receive(new FW.msgPlayerDataEx(other), new FW.msgPlayerEnter(other));
    expect(isPlain()).toBe(true);
  });

  it('marks who has lost his link, until it is back or another sits there', async () => {
    await test.client.receive(new FW.msgPlayerBreak(who(LEFT)), new FW.msgPlayerBreak(who(RIGHT)));
    await test.client.receive(playerData(LEFT));
    expect(seatsWith('offline')).toEqual([1, 3]);
    await test.client.receive(new FW.msgPlayerRelink(who(RIGHT)), new FW.msgPlayerLeave(who(LEFT)));
    await test.client.receive(...seating({}, [LEFT]));
    expect([seatsWith('offline'), seatsWith()]).toEqual([[], SEATS]);
  });

  it('opens the small shop also before the table has told its game: the big one would hide the next hand', async () => {
    const callFun = vi.fn();
    vi.spyOn(Hall, 'openFeature').mockReturnValue({ callFun } as never);
    table.room.gameID = 0;
    await tap(nodeAt(seat(0), 'chargeBtn'));
    expect(callFun).toHaveBeenCalledWith('onInitData', { gameid: 42038 });
  });

  it('runs one clock, from the seconds that have gone, and is heard in the last ones', async () => {
    await test.client.receive(...deal([1]), clock(LEFT, 0), clock(RIGHT, 12));
    expect([seatsWith('dial'), seatsWith('turnRing')]).toEqual([[1], [1]]);
    expect([textAt(seat(1), 'timer'), ticks()]).toEqual(['3', 1]);
    expect(names()).toEqual(['p2', 'p3', undefined, undefined]);
    expect(textAt(seat(3), 'gold')).toBe('1000');
    await test.client.pass(3100);
    expect([seatsWith('dial'), ticks(), passes()]).toEqual([[], 4, 0]);
  });

  it.each([
    ['play', [4]],
    ['pass', []],
  ])('has no clock over a %s', async (_, cards) => {
    await test.client.receive(...deal([1]), clock(LEFT, 0), play(LEFT, cards));
    expect(seatsWith('dial')).toEqual([]);
  });

  it('shares the own clock between hands as the time left to start', async () => {
    await test.client.receive(clock(OWN, 5));
    expect(test.client.toldTo('resultLayerNew')).toContainEqual(['clock', 0]);
    await test.client.pass(2500);
    expect(TableData.getStartLeftTime()).toBe(8);
    await test.client.receive(clock(LEFT, 0));
    expect(TableData.getStartLeftTime()).toBe(0);
  });

  it.each([
    ['passes after three seconds', [], 1],
    ['leaves the pass to the player when another clock comes', [clock(OWN, 0)], 0],
  ])('with nothing to beat the table, %s', async (_, later, count) => {
    await test.client.receive(...deal([1]));
    tell(['playerInfo', 'playerPanel'], 'noBig', 0, false);
    await test.client.pass(2900);
    expect(passes()).toBe(0);
    await test.client.receive(...later);
    await test.client.pass(20_000);
    expect(passes()).toBe(count);
  });

  it('counts the deal up to a hand, and warns of ten cards or fewer', async () => {
    await test.client.receive(new GL.msgGameStart({ bIsStart: true }));
    for (let card = 1; card <= 30; card++) tell('playerPanel', 'reqShuffleCard', 0, card);
    expect(textAt(seat(1), 'cardNum')).toBe('27');
    await test.client.receive(hand(RIGHT, hidden(11)), hand(PARTNER, hidden(10)), hand(LEFT, []));
    expect(
      [1, 2, 3].map(local => [textAt(seat(local), 'cardNum'), isShown(seat(local), 'cardNum2')]),
    ).toEqual([
      ['11', false],
      ['10', true],
      [undefined, false],
    ]);
    // One that lies open is counted, too.
    await test.client.receive(hand(LEFT, [5, 18]));
    expect(textAt(seat(3), 'cardNum')).toBe('2');
  });

  it('celebrates the own first place above the hand, takes it home, and ignores a place that is none', async () => {
    const goOut = (bIsReconntce: boolean) => [
      ...deal([1]),
      new GL.msgOutCards({ sSeat: OWN, ucCount: 1, ucCards: [1], sCardType: 101, bIsReconntce }),
      new GL.msgWinOrder({ ucSeat: OWN, ucOrder: 0 }),
    ];
    await test.client.receive(...goOut(false));
    await test.client.receive(new GL.msgWinOrder({ ucSeat: LEFT, ucOrder: 9 }));
    await test.client.pass(500);
    expect(nodeAt(seat(0), 'rankNum').x).toBeGreaterThan(300);
    await test.client.pass(1000);
    expect([seatsWith('rankNum'), nodeAt(seat(0), 'rankNum').position]).toEqual([[0], { x: 0, y: 0 }]);
    await test.client.receive(...deal([1]));
    expect(seatsWith('rankNum')).toEqual([]);
    // To a player who has come back it is no news.
    await test.client.receive(...goOut(true));
    await test.client.pass(500);
    expect([seatsWith('rankNum'), nodeAt(seat(0), 'rankNum').position]).toEqual([[0], { x: 0, y: 0 }]);
  });

  it('swaps two players in half a second and acknowledges after two, or at once when nobody moves', async () => {
    await test.client.receive(swap(false));
    expect(test.client.sentOf(GL.msgWaitSwapSeat)).toHaveLength(1);
    await test.client.receive(swap(true));
    await test.client.pass(1900);
    expect([names(), seatsWith('partner')]).toEqual([['p2', 'p0', 'p3', 'p1'], [2]]);
    expect(test.client.sentOf(GL.msgWaitSwapSeat)).toHaveLength(1);
    await test.client.pass(200);
    expect(test.client.sentOf(GL.msgWaitSwapSeat)).toHaveLength(2);
  });

  it('takes no phrase for that of the player who has come to the seat of its speaker', async () => {
    await test.client.receive(new GL.msgQiaoPiHua({ sSeat: RIGHT, sIndex: 0 }), swap(true));
    await test.client.pass(400);
    expect(seatsWith('talkBg')).toEqual([1]);
    await test.client.pass(600);
    expect([names()[1], seatsWith('talkBg')]).toEqual(['p0', []]);
  });

  it('leaves every seat at home after a swap that meets another in mid-flight', async () => {
    const heads = SEATS.map(seat => headSpots.at(seat));
    await test.client.receive(swap(true));
    await test.client.pass(250);
    expect(nodeAt(seat(1), 'figure').x).toBeLessThan(-100);
    await test.client.receive(swap(true));
    await test.client.pass(1000);
    expect(SEATS.map(local => nodeAt(seat(local), 'figure').position)).toEqual(
      SEATS.map(() => ({ x: 0, y: 0 })),
    );
    expect([names(), SEATS.map(seat => headSpots.at(seat))]).toEqual([['p2', 'p3', 'p0', 'p1'], heads]);
  });
});

describe('in a private room', () => {
  afterEach(() => (table.lasting.isFupan = false));

  it.each([
    ['a guest moves', LEFT, [[RIGHT]], undefined],
    ['the host may not move', OWN, [], '房主不能换座！'],
  ])('offers the empty seats, to which %s', async (_, host, asked, notice) => {
    const changeSeat = vi.spyOn(tableController, 'changeSeat').mockImplementation(() => {});
    await test.client.receive(
      ...seating({ nBoxMode: 1 }, [OWN, LEFT]),
      new GL.msgBoxRoomHost({ nAreadID: 10, nNumid: numidAt(host) }),
    );
    expect([seatsWith('btnSitDown'), seatsWith('onwerNode')]).toEqual([
      [1, 2],
      [TableData.seatToLocal(host)],
    ]);
    await tap(nodeAt(seat(1), 'btnSitDown'));
    expect([changeSeat.mock.calls, textIn('messageBox1')]).toEqual([asked, notice]);
  });

  it('leaves a player who changes seats what he wears', async () => {
    const [FRAME, BUBBLE] = [120189, 120403];
    const bubbles = vi.spyOn(SeatSpeech.prototype, 'dress');
    const wearers = () => seatsWith('btnHead').filter(local => !isShown(seat(local), 'plainFrame'));
    await test.client.receive(
      ...seating({ nBoxMode: 1 }, [OWN, LEFT]),
      new GL.msgHeadProps({ nSeat: LEFT, nPropTypeCount: 1, nPropID: [FRAME], nPropCount: [1] }),
      new GL.msgPlayerDressProps({
        nSeat: LEFT,
        nCount: 1,
        nDressProp: [{ nDressType: 37, nPropID: BUBBLE, lPropCount: 1 }],
      }),
    );
    await test.client.pass(600);
    expect(wearers()).toEqual([3]);
    bubbles.mockClear();
    await test.client.receive(
      new GameProtocol.PlayerStateInfo({
        areaid: 10,
        numid: numidAt(LEFT),
        sit_order: RIGHT,
        table_id: TABLE,
      }),
    );
    expect(wearers()).toEqual([1]);
    expect(bubbles.mock.calls).toEqual([[BUBBLE]]);
  });

  it('replays a round with the sum of those before it, and adds its score at the end', async () => {
    await test.client.receive(...seating({ nBoxMode: 1 }));
    const winLost = [5, -7, 100].map(score => [0, score, 0, 0]);
    const numid = [OWN, LEFT, RIGHT, PARTNER].map(numidAt);
    GlobalData.setFupanData([], { gameid: 42038, maxRound: 4, numid, winLost }, 3);
    table.lasting.isFupan = true;
    table.lasting.winLostResult.iScore = [0, 100, 0, 0];
    tell('playerInfo', 'clock', -1);
    tell('playerInfo', 'updateSR', 3);
    expect(textAt(seat(3), 'gold')).toBe('-2');
    tell('playerInfo', 'onWinLost');
    expect(textAt(seat(3), 'gold')).toBe('98');
  });
});

it.each([
  [0, 0, 39],
  [0.125, 39, 39],
  [0.25, 39, 0],
  [0.625, -39, -39],
])('has the spark, with %d of the time gone, at %d, %d', (gone, x, y) => {
  expect(sparkPlace(gone)).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
});
