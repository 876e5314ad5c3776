import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Button } from '#engine';
import { Hall } from '#framework/hall';
import { Net } from '#framework/http/net';
import { fillRooms } from '#gallery/rooms';
import { readMatchInfo } from '#lobby/features/contests/prizeMatch/replies';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { imChannel } from '#session/im/imChannel';
import { ReportState } from '#session/matchReports';
import { useCardClient } from '../../client.fixture';
import { tell } from '../../model/bus';
import { table } from '../../model/table/table';
import { ME, seating } from '../../script.fixture';
import { isShown, nodeAt, textAt } from '../scene/onScreen.fixture';
import bigMatchLayer from './BigMatchLayerScreen';
import { aRecord, joinMatchRoom, tellRecord, tellReport } from './bigMatch.fixture';
import { verdictOn } from './texts';

const { standing, playing, finished } = ReportState;

const test = useCardClient({ bigMatchLayer });

const plate = () =>
  ['LabelScore', 'Label1', 'LabelRank', 'LabelCountDown'].flatMap(name => textAt(name) ?? []);
const tip = () => textAt('tipsTxt');
const announce = () => imChannel.HandleMsg('skdajiangsai', {});

let leaveRoom: () => void;
beforeEach(async () => {
  fillRooms();
  leaveRoom = joinMatchRoom();
  await test.client.enter(ME);
  await test.client.receive(...seating());
});
afterEach(() => leaveRoom());

it('follows an entry, counts its last minutes down and goes at the end', async () => {
  tellRecord();
  expect(plate()).toEqual(['640', '对局', '2/3']);
  tell('bigMatchLayer', 'gameStart');
  await test.client.pass(0);
  expect(test.client.sentOf(CustomProtocol.ReqConnectMatch)).toHaveLength(1);
  tellReport(playing, { score: 700, data: aRecord({ score: 700, end: Date.now() / 1000 + 545.7 }) });
  expect(plate()).toEqual(['700', '对局', '2/3', '09:05']);
  expect(Hall.HallData.getDaJiangSaiSignUpInfo()?.score).toBe(700);
  vi.setSystemTime(Date.now() + 546_000);
  await test.client.pass(1100);
  expect(plate()).toEqual([]);
});

it.each([
  ['in a room that does not count', () => tellRecord({ base: { 3: 150 } })],
  ['before it begins', () => tellRecord({ begin: Date.now() / 1000 + 60 })],
  [
    'in a replay',
    () => {
      table.lasting.isFupan = true;
      tellRecord({ register: 0 });
    },
  ],
])('shows nothing %s', (_, prepare) => {
  prepare();
  tellReport(finished);
  announce();
  expect([plate(), tip(), isShown('finishedPanel')]).toEqual([[], undefined, false]);
});

it('invites a player who has not signed up, for ten seconds and without a rank', async () => {
  tellRecord({ register: 0 });
  tellReport(standing, { data: aRecord({ register: 0 }) });
  expect([tip(), isShown('ButtonQuickSignup'), plate()]).toEqual([
    '今日大奖赛已开始，\n千万大奖等你来',
    true,
    [],
  ]);
  await test.client.pass(11_200);
  expect(tip()).toBeUndefined();
  tellRecord({ register: 0, base: { 3: 150 } });
  announce();
  expect([tip(), isShown('ButtonQuickSignup')]).toEqual([expect.stringContaining('前往高级场'), false]);
});

it('slides in after the notices of the deal', async () => {
  const place = () => nodeAt('signUpTips').x;
  tell('bigMatchLayer', 'gameStart');
  tellRecord({ register: 0 });
  announce();
  const outside = place();
  await test.client.pass(5000);
  expect(place()).toBe(outside);
  await test.client.pass(2000);
  expect(place()).toBeLessThan(outside);
});

it('rolls a changed rank, and warns of a lower tier once a day', async () => {
  tellRecord({ index: 3 });
  tellReport(standing, { oldrank: 100, rank: 0, data: undefined });
  expect([tip(), textAt('LabelOldRank')]).toEqual(['您的排名下降为100名外，是否再次\n报名提升排名？', '100']);
  await test.client.pass(11_200);
  expect([plate(), textAt('LabelOldRank')]).toEqual([['640', '排名', '未上榜'], undefined]);
  tellReport(standing, { oldrank: 10, rank: 11 });
  expect(tip()).toBeUndefined();
});

it('shows the fee of the next entry when it is known, and signs up once, not before', async () => {
  const getInfo = vi.spyOn(Hall.daJiangSaiController, 'getInfo').mockImplementation(() => {});
  const signUp = vi.spyOn(Net.ajax, 'post').mockImplementation(() => {});
  // No answer comes so soon that it would have to wait for a second tap.
  let now = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => (now += 1000));
  const fee = () => [textAt('payFee'), textAt('signUpTipsLabel')];
  const tellFee = (nextpay?: object) =>
    getInfo.mock.lastCall?.[0]?.({ code: 0, data: readMatchInfo({ person: { nextpay } }) });
  const button = nodeAt('ButtonSignUp').getComponent(Button);
  const finish = async () => {
    tellReport(finished);
    button?.click();
    await test.client.pass(600);
    button?.click();
  };
  tellRecord();
  await finish();
  tellFee();
  expect(fee()).toEqual(['免费', undefined]);
  expect(test.client.toldTo('resultLayerNew')).toContainEqual(['finishMatch']);
  await finish();
  getInfo.mock.lastCall?.[0]?.({ code: 500 });
  await test.client.pass(5100);
  expect([fee(), signUp.mock.calls, getInfo.mock.calls.length]).toEqual([[undefined, undefined], [], 3]);
  tellFee({ count: 20, addition: 0.07 });
  expect(fee()).toEqual(['20', '第2次报名额外奖励7%的积分']);

  button?.click();
  button?.click();
  expect(signUp).toHaveBeenCalledOnce();
  signUp.mock.lastCall?.[2]?.(null, { code: -7 });
  expect(isShown('finishedPanel')).toBe(true);
  button?.click();
  const refreshed = vi.spyOn(Hall.lobbyPropController, 'reqNewProp');
  signUp.mock.lastCall?.[2]?.(null, { code: 0 });
  expect([isShown('finishedPanel'), refreshed.mock.calls.length]).toEqual([false, 1]);
});

it.each([
  [1, 2, 900, '恭喜你暂时获得第1名，注意别被人反超哦。'],
  [5, 1, 0, '再比一次可争取更高排名。'],
  [5, 2, 900, '这次没超过最高得分900，排名没提升。'],
  [5, 2, 640, '这次得分创新高，再比一次可争取更高排名。'],
])('judges rank %i after entry %i with an earlier best of %i', (rank, register, oldscore, text) => {
  const data = aRecord({ register });
  expect(verdictOn({ ...data, state: finished, rank, oldscore, data })).toBe(text);
});
