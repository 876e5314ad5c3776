import { expect, it, vi } from 'vitest';
import { Hall } from '#framework/hall';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { tell } from '../../model/bus';
import { ALL_SEATS } from '../../model/config/seats';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { numidAt, OWN, playerData } from '../../model/script.fixture';
import { nodeAt, textsIn, useSeatedTable } from '../seated.fixture';
import { receive, seatAt } from '../table.fixture';

const test = useSeatedTable();

const seat = (local: number) => nodeAt(`playerNode_${local}`);
const seatsWith = (mark: string) => ALL_SEATS.filter(local => seat(local).find(mark)?.active);
const leave = (view: number) => new FW.msgPlayerLeave({ nNumberID: numidAt(seatAt(view)) });

it.each([
  [0, '一二三四五六七', 12_345_678, ['一二三四五六七', '1234万']],
  [1, '一二三四五六七', -20_000, ['一二三...', '-2.00万']],
  [2, '', 0, ['**', '0']],
])('writes name and gold at view %i', (view, szNickname, nPlayTypeScore, texts) => {
  receive(playerData(seatAt(view), { szNickname, nPlayTypeScore }));
  expect(textsIn(seat(view + 1).name)).toEqual(texts);
});

it('keeps light, banker and auto-play for as long as they hold', () => {
  receive(new ML.msgClock({ nSeat: OWN, nTime: 9 }), new ML.msgClock({ nSeat: seatAt(3), nTime: 9 }));
  receive(new ML.msgTrust({ nSeat: seatAt(2), nFlag: 1 }));
  tell('playerManager', 'showPlayerBanker', seatAt(1), 2);
  expect(['light', 'sprTrust', 'Bank'].map(seatsWith)).toEqual([[0], [3], [2]]);
  expect(textsIn(seat(2).name)).toContain('x2');
  receive(new ML.msgEndGame());
  expect(['light', 'sprTrust', 'Bank'].map(seatsWith)).toEqual([[], [], [2]]);
  receive(new ML.msgStartGame());
  expect(seatsWith('Bank')).toEqual([]);
});

it('marks who has lost his link until he is back', () => {
  const nNumberID = numidAt(seatAt(2));
  receive(new FW.msgPlayerBreak({ nNumberID }));
  expect(seatsWith('Online')).toEqual([3]);
  receive(new FW.msgPlayerRelink({ nNumberID }));
  expect(seatsWith('Online')).toEqual([]);
});

it.each([
  ['another player', 1, false, [0, 1, 3]],
  ['another player of a lineup table', 1, true, [1]],
  ['the player himself', 0, false, [1]],
])('empties the seats when %s leaves', async (_, view, isLineup, left) => {
  vi.spyOn(Hall.roomController, 'checkMatchRoom').mockReturnValue(isLineup);
  receive(leave(view));
  await test.pass(600);
  expect(ALL_SEATS.filter(local => seat(local).active)).toEqual(left);
});

it('shows him as ready when another leaves his lineup table, but not when he changes tables', () => {
  vi.spyOn(Hall.roomController, 'checkMatchRoom').mockReturnValue(true);
  receive(new FW.msgPlayerStart({ nNumberID: numidAt(OWN) }), leave(1));
  expect(seatsWith('ready')).toEqual([1]);
  tell('btnLayer', 'clearLocalData');
  expect(seatsWith('ready')).toEqual([]);
});
