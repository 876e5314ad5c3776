import { afterEach, expect, it, vi } from 'vitest';
import { EditBox } from '#engine';
import { Net } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { openFeature } from '#lobby/base/screens/openFeature';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { isOpen, play, press, tapTwice, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { RoomData } from '#session/rooms/index';
import { NoRoom } from '#session/rooms/recommend';
import { endVisit } from '#session/visit';
import {
  addPoints,
  enlist,
  entrantOf,
  tallyOf,
} from '../../../../../practice/features/contests/audition/entrant';
import { endPeriod } from '../../../../../practice/features/contests/audition/periods';
import messageBoxSpecial from '../../../base/boxes/MessageBoxSpecialScreen';
import { auditionRankController } from './auditionRankController';
import { auditionRankData } from './auditionRankData';
import { skinned as auditionHelpLayer } from './help/HelpScreens';
import historyRankLayer from './history/HistoryRankScreen';
import auditionRankLayer from './rank/AuditionRankScreen';
import { goAuditionMatchRoom } from './rank/actions';
import { AuditionRankLayer } from './rank/auditionRankLayer';
import { openAuditionHelp, resetScore } from './scoreReset';

const lobby = useLobby({ auditionRankLayer, auditionHelpLayer, historyRankLayer, messageBoxSpecial });
afterEach(endVisit);

const [RANK, HELP, HISTORY] = ['auditionRankLayer', 'auditionHelpLayer', 'historyRankLayer'];
const FORM = {
  Name: '林小岚',
  Mobile: '13800001234',
  Province: '浙江省',
  Area: '杭州市',
  Addr: '湖滨路8号,2单元',
};

const box = (name: string) => ui(HELP).find(`editBox${name}`)!.getComponent(EditBox)!;
const toast = () => textsIn('messageSimpleBox').join();
const own = (screen = RANK) => ['txtRank', 'txtOwnScore'].map(label => textIn(screen, label));
const action = () => ['btnApply', 'btnGoMatch', 'btnGetAward'].filter(name => ui(RANK).find(name)!.active);

async function submit(changes = {}): Promise<void> {
  for (const [name, text] of Object.entries({ ...FORM, ...changes })) box(name).text = text;
  await press(HELP, 'btnConfirm');
}

function signUp(points?: number): void {
  entrantOf(lobby.player).details = { name: '林', mobile: FORM.Mobile, addr: '浙江省' };
  enlist(lobby.player);
  if (points) addPoints(lobby.player, points);
}

/** Until both boards have come. */
async function openStage(): Promise<void> {
  openFeature('auditionRankLayer').callFun('onRestData');
  await play(3500);
}

it('checks the form, signs up, and offers the match', async () => {
  const posted = vi.spyOn(Net.ajax, 'post');
  await openStage();
  expect([own(), action()]).toEqual([['未报名', '暂无积分'], ['btnApply']]);
  await press(RANK, 'btnApply');
  await submit({ Area: '' });
  expect(toast()).toBe('请您输入正确的信息！');
  await submit({ Mobile: '12800001234' });
  expect(toast()).toBe('请您输入正确的手机号码！');
  await submit();
  const form = ['name', 'idno', 'mobile', 'addr', 'clienttype', 'ssid', 'reqid'];
  expect(Object.keys(posted.mock.lastCall![1]!)).toEqual(form);
  await play(1500);
  expect([isOpen(HELP), textIn('messageBox1')]).toEqual([
    false,
    '恭喜您报名成功！初始积分10000分，月榜需对局一次后开始计算排名',
  ]);
  expect([textIn(RANK, 'txtSelfScore'), own(), action()]).toEqual([
    '10000',
    ['50+', '10000'],
    ['btnGoMatch'],
  ]);
});

it('shows changed details when it opens again, commas and all, and takes no second form at once', async () => {
  signUp();
  auditionRankController.getAllInfo();
  await until(() => auditionRankData.isSignedUp);
  openAuditionHelp();
  await play();
  expect([box('Province').text, box('Addr').text, textsIn(HELP).includes('修改信息')]).toEqual([
    '浙江省',
    '',
    true,
  ]);
  await submit();
  expect(textIn('messageBox1')).toBe('修改信息成功！');
  await press('messageBox1', '确定');
  await submit({ Name: '别人' });
  expect(toast()).toBe('您修改过于频繁，请稍后再试！');
  await play(2000);
  await press(HELP, 'btnClose');
  openAuditionHelp();
  await play();
  expect(Object.keys(FORM).map(name => box(name).text)).toEqual(Object.values(FORM));
});

it('marks the board on which prizes wait, and claims them once', async () => {
  signUp(100);
  const { gold } = lobby.player;
  await openStage();
  expect([textIn(RANK, 'txtSelfScore'), action(), ui(RANK).find('sprRedMonth')!.active]).toEqual([
    '10100',
    ['btnGoMatch'],
    true,
  ]);
  await press(RANK, '月榜');
  expect([own()[1], action(), ui(RANK).find('sprRedMonth')!.active]).toEqual(['100', ['btnGetAward'], false]);
  tapTwice(RANK, 'btnGetAward');
  await play();
  expect([lobby.awards, lobby.player.gold - gold]).toEqual([[{ gold: 8000, zuanshi: 5 }], 8000]);
  expect([action(), isOpen('messageSimpleBox')]).toEqual([['btnGoMatch'], false]);
});

it('puts the score back after asking, on the yearly board too', async () => {
  signUp(-400);
  await openStage();
  await press(RANK, '重置');
  expect(textsIn('messageBoxSpecial').join()).toContain('您当前的比赛积分：9600\n剩余可重置次数：3次');
  await press('messageBoxSpecial', '确认重置');
  await play(1500);
  expect([textIn(RANK, 'txtSelfScore'), tallyOf(lobby.player, 'year')?.resets]).toEqual(['10000', 1]);
  expect(own()).toEqual(['50+', '10000']);
  await press('messageBox1', '确定');
  await press(RANK, '重置');
  expect(textIn('messageBox1')).toBe('您积分不需要重置，您可以继续参加比赛');
});

it('posts one reset for two quick taps, and tells of no refusal', async () => {
  signUp(-400);
  await openStage();
  const posts = vi.spyOn(Net.ajax, 'post');
  const view = ui(RANK).getComponent(AuditionRankLayer)!;
  for (const _tap of [1, 2]) resetScore(view, () => {});
  await play();
  expect([posts.mock.calls.length, isOpen('messageSimpleBox')]).toEqual([1, false]);
});

it('tells of a reset in its own words when the service has none', async () => {
  vi.spyOn(auditionRankController, 'postResetScore').mockImplementation(answer => answer({ code: 0 }));
  await openStage();
  resetScore(ui(RANK).getComponent(AuditionRankLayer)!, () => {});
  await play();
  expect(textIn('messageBox1')).toBe('重置积分成功！');
});

it('keeps the board that was chosen when the other one comes, and tells what its packs hold', async () => {
  openFeature('auditionRankLayer').callFun('onRestData');
  await press(RANK, '月榜');
  await play(3000);
  await press(RANK, 'btnAward');
  const tip = expect.stringMatching(/^打开后获得：月度/);
  expect(textsIn(RANK)).toContainEqual(tip);
  expect(textIn(RANK, 'txtTitle')).toBe('月度榜积分');

  pfbm.async().hideTopPfb();
  await openStage();
  expect(textsIn(RANK)).not.toContainEqual(tip);
  expect(textIn(RANK, 'txtTitle')).toBe('年度榜积分');
});

it('tells of a prize on the help page when it is tapped', async () => {
  openFeature('auditionRankLayer').callFun('onRestData');
  await play(3000);
  await press(RANK, 'btnRule');
  await press('auditionHelpLayer', '参赛奖励');
  await press('auditionHelpLayer', 'node1');
  expect(ui('auditionHelpLayer').find('nodeTips')!.active).toBe(true);
});

it('asks for the past boards once in five minutes', async () => {
  signUp(100);
  endPeriod(lobby.world, 'month');
  const asked = vi.spyOn(auditionRankController, 'getRank');
  const openAfter = async (seconds: number) => {
    vi.setSystemTime(Date.now() + seconds * 1000);
    openFeature('historyRankLayer').callFun('onRestData');
    await play();
    return asked.mock.calls.length;
  };
  await openAfter(0);
  await press(HISTORY, '月度榜');
  await press(HISTORY, 'btnClose');
  expect([await openAfter(290), await openAfter(11)]).toEqual([2, 4]);
  expect([textIn(HISTORY, 'txtLastTitle'), own(HISTORY)[1]]).toEqual(['上月度榜单', '100']);
});

it.each([
  [{ code: 1001 }, 4],
  [{ code: 1003 }, 2],
  [{ code: 0 }, 2],
])('stands with empty boards when every reply is %j', async (reply, requests) => {
  const asked = vi.spyOn(auditionRankController, 'getRank');
  vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation((_url, _fields, done) => done?.(null, reply));
  await openStage();
  expect([asked.mock.calls.length, action()]).toEqual([requests, ['btnApply']]);
  expect(textsIn(RANK)).toContain('暂无玩家上榜');
  expect(
    vi
      .mocked(console.error)
      .mock.calls.flat()
      .filter(told => told instanceof Error),
  ).toEqual([]);
});

it('forgets the player at his logout, and what is still on its way to him', async () => {
  signUp();
  auditionRankController.getApplyInfo();
  await until(() => auditionRankData.isSignedUp);
  auditionRankController.getApplyInfo();
  enterLoadingScene();
  await play();
  expect(auditionRankData.applyInfo).toBeUndefined();
});

it('tells why no room takes the player', async () => {
  const search = vi.spyOn(RoomData, 'getRecommendRoomInfoBySr');
  const sent = vi.spyOn(UIEmit, 'emit');
  const go = (found: NoRoom | null) => {
    search.mockReturnValue(found);
    goAuditionMatchRoom();
    return play();
  };
  await go(NoRoom.tooPoor);
  expect(sent).toHaveBeenCalledWith('hall', 'enterRoomMinscore');
  await go(NoRoom.tooRich);
  expect(textIn('messageBox1')).toBe('您太富有了，请选择其他房间！');
  await go(null);
  expect(textIn('messageBox1')).toBe('未找到合适的房间！');
  await go(NoRoom.between);
  expect(toast()).toBe('进入房间失败，请您稍后继续！');
});
