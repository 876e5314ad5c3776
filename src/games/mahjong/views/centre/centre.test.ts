import { expect, it, vi } from 'vitest';
import { frameAt, Sprite } from '#engine';
import { sound } from '#framework/sound/sound';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import type { GameMessage } from '#net/messages/Message';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { ME, OWN, play, step } from '../../model/script.fixture';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_GAME_STEP } from '../../model/tiles/Constants';
import { tile } from '../../model/tiles/tiles.fixture';
import { hidePage, nodeAt, textsIn, useSeatedTable } from '../seated.fixture';
import { panData, receive, seatAt } from '../table.fixture';
import { centreArt } from './puppets';

const test = useSeatedTable();
const waitEnds = () => test.sent(ML.msgEndWait).length;

const dice = new ML.msgThrowChip({ nCount: 2, nChips: [3, 6] });
const newHand = () => receive(new ML.msgStartGame(), panData(1));
const isBankerShown = () => nodeAt('playerNode_2', 'Bank').active;
const pictureIn = (name: string) => nodeAt('baseLayer', name).getComponent(Sprite)?.frame;

it.each<[string, number, number, number, GameMessage[]]>([
  ['the own last seconds', OWN, 0, 6, []],
  ['no seconds of auto-play', OWN, 1, 0, []],
  ["no other seat's seconds", seatAt(1), 0, 0, []],
  ['no seconds in which others think over the own discard', OWN, 0, 0, [play(OWN, tile('1z'))]],
  [
    'the seconds to start after a hand that ended with it',
    OWN,
    0,
    6,
    [play(OWN, tile('1z')), step(ENUM_GAME_STEP.GAME_STEP_END_GAME)],
  ],
  ['the seconds for a claim', OWN, 0, 6, [play(seatAt(1), tile('1z'))]],
])('ticks through %s', async (_, nSeat, nFlag, ticks, moves) => {
  receive(step(ENUM_GAME_STEP.GAME_STEP_PLAY_MAH), new ML.msgTrust({ nSeat: OWN, nFlag }));
  // A clock of no seconds says nothing.
  receive(new ML.msgClock({ nSeat, nTime: 8 }), new ML.msgClock({ nSeat: OWN, nTime: 0 }), ...moves);
  await test.pass(1100);
  expect(textsIn('compass')).toEqual(['07']);
  await test.pass(9000);
  expect(textsIn('compass')).toEqual(['00']);
  const played = vi.mocked(sound.playEffect).mock.calls;
  expect(played.filter(([path]) => path === SoundConfig.AUDIO_EFFECT_TPMJ_CLOCK)).toHaveLength(ticks);
});

it('has counted on when a phone wakes up', async () => {
  receive(step(ENUM_GAME_STEP.GAME_STEP_PLAY_MAH), new ML.msgClock({ nSeat: OWN, nTime: 15 }));
  await test.pass(2000);
  vi.setSystemTime(Date.now() + 8000);
  await test.pass(1000);
  expect(textsIn('compass')).toEqual(['04']);
});

it('hurries nobody who has said that he is ready', () => {
  const nNumberID = ME.numid;
  receive(new FW.msgPlayerTimer({ nNumberID, nSecond: 8 }), new FW.msgPlayerStart({ nNumberID }));
  expect([textsIn('compass'), TableData2.getStartLeftTime()]).toEqual([['00'], 0]);
});

it('gives server seat 2 the west wind, and lights the seat on turn', () => {
  receive(new ML.msgClock({ nSeat: seatAt(1), nTime: 8 }));
  ['wind-3', 'wind-4-lit', 'wind-1', 'wind-2'].forEach((wind, view) => {
    expect(pictureIn(`wind_${view}`)).toBe(frameAt(centreArt(wind)));
  });
});

it('shows the base score, but keeps the number of a private room', () => {
  const terms = new ML.msgPanData({ nBaseScore: 200, nLaoZhuang: 3 });
  receive(terms);
  expect(textsIn('baseScore')).toEqual(['底分：200 三牢']);
  receive(new GL.msgRoomRuleExx({ nBoxMode: 1, nTableID: 1007, nPassword: 5 }), terms);
  expect(textsIn('baseScore')).toEqual(['房号：040075']);
});

it.each([
  ['during', 100],
  ['after', 2000],
])('throws once dice that arrive %s the start animation', async (_, delay) => {
  newHand();
  await test.pass(delay);
  receive(dice);
  await test.pass(1000);
  expect([waitEnds(), isBankerShown()]).toEqual([0, false]);
  await test.pass(1700);
  expect([waitEnds(), isBankerShown()]).toEqual([1, true]);
  expect(nodeAt('chipNode2', 'art').children[0].getComponent(Sprite)?.frame).toBe(
    frameAt(centreArt('dice-6')),
  );
  await test.pass(3000);
  expect([waitEnds(), nodeAt('dice').active]).toEqual([1, true]);
  receive(new ML.msgClock({ nSeat: OWN, nTime: 8 }));
  expect(nodeAt('dice').active).toBe(false);
});

it.each([
  ['the start animation', 500],
  ['the dice', 1800],
])('does not keep the server waiting when the page is hidden during %s', async (_, delay) => {
  newHand();
  receive(dice);
  await test.pass(delay);
  hidePage();
  await test.pass(0);
  expect([waitEnds(), isBankerShown()]).toEqual([1, true]);
  await test.pass(3000);
  expect(waitEnds()).toBe(1);
});
