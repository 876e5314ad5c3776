import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EditBox, localStore } from '#engine';
import { Net } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import * as builds from '#framework/util/builds';
import { AddressItem } from '#lobby/base/address/index';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { RoomListConfig } from '#lobby/base/roomTable/roomListConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { chooseRoom } from '#lobby/features/rooms/index';
import { device } from '#platform/sdk/device';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { endOnlineMatch, matchOf } from '../../../../../practice/features/contests/online/period';
import { entrantOf, setScore } from '../../../../../practice/features/contests/online/standings';
import { roomTree } from '../../../../../practice/gateway/rooms/roomTree';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '../../../lobby.fixture';
import { BoardType } from './replies';
import shuangKouCertLayer from './ShuangKouCertScreen';
import shuangKouHelpLayer from './ShuangKouHelpScreen';
import shuangKouRankLayer from './ShuangKouRankScreen';
import { shuangKouRankController as match, SignUp } from './shuangKouRankController';

const [RANKS, HELP, CERTS] = ['shuangKouRankLayer', 'shuangKouHelpLayer', 'shuangKouCertLayer'] as const;
const DETAILS = { name: '林小湖', mobile: '13812345678', addr: '浙江省,杭州市,湖滨路1号,2单元' };

const lobby = useLobby({ shuangKouCertLayer, shuangKouHelpLayer, shuangKouRankLayer });

beforeEach(() => {
  vi.setSystemTime(new Date(2025, 5, 10));
  localStore.clear();
  localStore.setItem(`DURURO_DIR_SAI_OPEN_RULE_${UserData.numId}`, '1');
});

async function open(screen: typeof RANKS | typeof HELP): Promise<void> {
  pfbm.async().ui(screen).hide();
  openFeature(screen);
  await play();
}

/** With a score he has played, too. */
function enter({ score, ...changes }: Partial<ReturnType<typeof entrantOf>> & { score?: number } = {}) {
  Object.assign(entrantOf(lobby.player), { isSignedUp: true }, changes);
  if (score) setScore(lobby.player, score);
}
const ownRow = () => ['txtRank', 'txtScore', 'txtBangDan'].map(name => textIn(RANKS, `ZW_Personal_${name}`));
const box = () => textIn('messageBox1');
const toast = () => textsIn('messageSimpleBox').join();

/** The pages whose address has this word give such a reply, or none until the test has it sent. */
function spoil(word: string, reply?: unknown) {
  const held: (() => void)[] = [];
  const real = Net.ajax.getByAllUrl.bind(Net.ajax);
  const spy = vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation((address, fields, answer) => {
    if (!address.includes(word)) real(address, fields, answer);
    else if (reply) setTimeout(() => answer?.(null, reply));
    else held.push(() => real(address, fields, answer));
  });
  return { held, mend: () => spy.mockRestore() };
}

describe('the match screen', () => {
  it('shows the rules at the first visit only', async () => {
    localStore.clear();
    await open(RANKS);
    await press(HELP, 'btnBack');
    await open(RANKS);
    expect(isOpen(HELP)).toBe(false);
  });

  it('tells an outsider so when the status comes after the board, and signs him up once', async () => {
    const { held } = spoil('getinfo');
    await open(RANKS);
    expect(textsIn(RANKS)).not.toContain('立即报名');
    held[0]();
    await play();
    expect(ownRow()).toEqual(['未报名', '暂无积分', '总榜积分']);

    const posts = vi.spyOn(Net.ajax, 'post');
    const view = ui(RANKS).getComponent(RANKS) as unknown as { onBtnApply(): void };
    view.onBtnApply();
    view.onBtnApply();
    await play();
    expect([posts.mock.calls.length, entrantOf(lobby.player).isSignedUp]).toEqual([1, true]);
    expect(box()).toContain('恭喜您报名成功');
    expect(ownRow()).toEqual(['暂无名次', '10000', '总榜积分']);
    expect(textsIn(RANKS)).toContain('前往比赛');
  });

  it('takes a sign-up that was made elsewhere', async () => {
    await open(RANKS);
    enter();
    await press(RANKS, '立即报名');
    expect(box()).toBe('您已经报过名了');
    expect(textsIn(RANKS)).toContain('前往比赛');
  });

  it('knows of a sign-up also when its answer comes after the screen has been closed', async () => {
    await open(RANKS);
    match.apply(() => {});
    pfbm.async().ui(RANKS).close();
    await play();
    expect(match.getShuangKouRankApply()).toBe(SignUp.done);
  });

  it('gives the button of a board back when that has not come, and asks for a board once', async () => {
    enter({ score: 9000 });
    await open(RANKS);
    const { mend } = spoil('getrank', { code: 0 });
    await press(RANKS, '半月榜');
    expect([box(), isOpen('waitingLayer')]).toEqual(['未知错误~请稍后再试', false]);
    await press('messageBox1', '确定');
    mend();
    await press(RANKS, '半月榜');
    expect(ownRow()).toEqual(['50+', '9000', '半月榜积分']);
    const { held } = spoil('getrank');
    await press(RANKS, '总榜');
    expect([held, ownRow()[2]]).toEqual([[], '总榜积分']);
  });

  it('has counted on when a board is chosen again', async () => {
    vi.setSystemTime(matchOf(lobby.world).endsAt * 1000 - 600_000);
    await open(RANKS);
    await press(RANKS, '半月榜');
    vi.setSystemTime(Date.now() + 300_000);
    await press(RANKS, '总榜');
    expect(textIn(RANKS, 'ZW_Personal_txtLeftDay')).toBe('4分');
  });

  it('stays on the board that was chosen last when another comes late', async () => {
    await open(RANKS);
    const { held } = spoil('getrank');
    await press(RANKS, '半月榜');
    pfbm.async().ui('waitingLayer').hide();
    await press(RANKS, '总榜');
    held[0]();
    await play();
    expect([ownRow()[2], box()]).toEqual(['总榜积分', undefined]);
  });

  it('offers nothing but the experience board before the formal match', async () => {
    vi.setSystemTime(new Date(2023, 5, 30, 23));
    matchOf(lobby.world).isTrial = true;
    enter();
    await open(RANKS);
    const offered = ['体验榜', '半月榜', '总榜', '领取证书', '前往比赛', '即将开赛'];
    expect(offered.filter(text => textsIn(RANKS).includes(text))).toEqual(['体验榜', '即将开赛']);
  });

  it.each([
    [{ isSignedUp: false }, '报名成功并进行至少1盘对局'],
    [{}, '还需对局1次'],
    [{ score: 10_000 }, '您还未进行个人信息登记'],
  ])('tells what a certificate still needs after %o', async (entrant, text) => {
    enter(entrant);
    await open(RANKS);
    await press(RANKS, '领取证书');
    expect(box()).toContain(text);
  });

  it('asks again whether he has signed up when that is not known', async () => {
    const { mend } = spoil('getinfo', { code: 1, message: '服务器繁忙' });
    await open(RANKS);
    await press(RANKS, '领取证书');
    expect(box()).toBe('服务器繁忙');
    await press('messageBox1', '确定');
    mend();
    await press(RANKS, '领取证书');
    expect(textsIn(RANKS)).toContain('立即报名');
    await press(RANKS, '领取证书');
    expect(box()).toContain('报名成功并进行至少1盘对局');
  });

  it.each([
    [2000, '新手房'],
    [700_000, '至尊房'],
  ])('leads to its own room with %i gold, while quick start takes %s', async (gold, name) => {
    HallData.setTreeList(roomTree);
    RoomData.setRoomInfo(RoomListConfig.getRoomListConfigTemp());
    UserData.sr = gold;
    const emit = vi.spyOn(UIEmit, 'emit');
    enter();
    await open(RANKS);
    await press(RANKS, '前往比赛');
    const [, , ...start] = emit.mock.calls.find(([, event]) => event === 'quickStartGame')!;
    const rooms = [chooseRoom(...(start as [number])), chooseRoom(GameIDList.MWSK)];
    expect(rooms).toMatchObject([{ name: '线上赛房' }, { name }]);
  });

  it('tells one who has not played that it is too late, and leads him to no table', async () => {
    enter();
    endOnlineMatch(lobby.world);
    await open(RANKS);
    expect(textsIn(RANKS)).not.toContain('前往比赛');
    await press(RANKS, '领取证书');
    expect([toast(), textIn(RANKS, 'ZW_Personal_txtLeftDay')]).toEqual(['活动已结束', '已结束']);
  });
});

it.each([
  ['a winner without an address', 20_000, {}, '您还未进行个人信息登记，登记信息才能领取证书和对应奖励'],
  ['one with an address', 20_000, { details: DETAILS }, undefined],
  ['one who gets gold alone', 10_300, {}, undefined],
])('asks %s where his parcel is to go: %#', async (_, score, entrant, text) => {
  enter({ score, ...entrant });
  endOnlineMatch(lobby.world);
  await open(RANKS);
  expect(box()).toBe(text);
  if (!text) return;
  await press('messageBox1', '前往登记');
  expect(textsIn(HELP)).toContain('提交信息');
});

describe('the form', () => {
  const form = () => ui(HELP).find('nodeAddress')!.getComponent(AddressItem)!;

  it('signs up first, registers, and makes the player wait before he does so again', async () => {
    await open(HELP);
    await press(HELP, '信息登记');
    const place = { province: '浙江省', city: '杭州市', addr: '湖滨路1号,2单元' };
    form().updateHistoryData({ rname: DETAILS.name, mobile: DETAILS.mobile, ...place });
    await press(HELP, '提交信息');
    expect(box()).toBe('『双扣线上赛』火热进行中，是否报名并赢取官方认证奖励？');
    await press('messageBox1', '我要报名');
    await play();
    expect([entrantOf(lobby.player).details, match.getShuangKouRankPersonInfo()]).toEqual([DETAILS, '1']);

    await play(2000);
    await press(HELP, '提交信息');
    expect(toast()).toBe('您修改过于频繁，请稍后再试！');
  });

  it('keeps whole the details that came while its page was hidden', async () => {
    enter({ details: DETAILS });
    await open(HELP);
    match.getPersonalInfo();
    await play();
    spoil('getpersonalinfo');
    await press(HELP, '信息登记');
    expect(ui(HELP).find('EditAddrTips')!.getComponent(EditBox)!.text).toBe('湖滨路1号,2单元');
    expect(form().getAddressInfo()).toMatchObject({ rname: DETAILS.name, city: '杭州市' });
  });

  it.each([{ code: 1 }, { code: 0 }, '<html>'])('leaves no wait layer up after %o', async reply => {
    spoil('getpersonalinfo', reply);
    await open(HELP);
    await press(HELP, '信息登记');
    expect(isOpen('waitingLayer')).toBe(false);
  });
});

describe('the certificates', () => {
  /** Gives the addresses that are opened from now on. */
  async function openCertificates(score: number, hasEnded: boolean): Promise<string[]> {
    const opened: string[] = [];
    vi.spyOn(device, 'openURL').mockImplementation(address => void opened.push(address));
    enter({ score, details: DETAILS });
    if (hasEnded) endOnlineMatch(lobby.world);
    await open(RANKS);
    await press(RANKS, '领取证书');
    return opened;
  }

  it.each([
    [true, /getjoincert\?areaid=10&numid=\d+&ssid=\{[-\w]+\}&down=1$/],
    [false, /getjoincert\?areaid=10&numid=\d+&ssid=%7B[-\w]+%7D&fromapp=ios&down=1$/],
  ])('are fetched from an address that suits the phone (Android: %s)', async (isAndroid, address) => {
    vi.spyOn(builds, 'isAndroidMode').mockReturnValue(isAndroid);
    const opened = await openCertificates(10_000, false);
    expect(textsIn(CERTS)).toContain(DETAILS.name);
    await press(CERTS, '保存证书');
    expect(opened).toEqual([expect.stringMatching(address)]);
    expect(await (await fetch(opened[0])).text()).toContain(DETAILS.name);
  });

  it.each([
    [10_300, '双扣王者'],
    [10_100, '双扣达人'],
  ])('give a final score of %i the title %s', async (score, title) => {
    const opened = await openCertificates(score, true);
    await press(CERTS, '获奖证书');
    expect(textsIn(CERTS).join()).toContain(title);
    await press(CERTS, '保存证书');
    expect(await (await fetch(opened[0])).text()).toContain(title);
  });

  it.each([
    [10_300, false, '获奖证书将在正式赛结束后发放'],
    [9900, true, '您的排名未达到前50名，无法领取证书哦'],
  ])('give no award for %i (ended: %s)', async (score, hasEnded, text) => {
    const opened = await openCertificates(score, hasEnded);
    await press(CERTS, '获奖证书');
    await press(CERTS, '保存证书');
    expect([opened, toast()]).toEqual([[], text]);
  });
});

it("lets the match's room invite once in seven days", () => {
  const told = [match.getShuangKouRankRoomTipOnce()];
  match.setShuangKouRankRoomTipOnce();
  for (const ms of [604_799_000, 1000]) {
    vi.setSystemTime(Date.now() + ms);
    told.push(match.getShuangKouRankRoomTipOnce());
  }
  expect(told).toEqual([0, 1, 0]);
});

it('tells the total board, whichever runs', async () => {
  enter();
  const answer = vi.fn();
  match.getOverallRank(answer);
  await until(() => answer.mock.calls.length);
  expect(answer.mock.calls[0][0]).toMatchObject({ code: 0, data: { type: BoardType.month } });
});

it('keeps no board for the next player, not even one that comes late, and gives him marks of his own', async () => {
  enter();
  await open(RANKS);
  const known = () => [Object.keys(match.known.boards).length, match.getShuangKouRankApply()];
  expect(known()).toEqual([1, SignUp.done]);
  match.getRank();
  enterLoadingScene();
  UserData.numid = lobby.player.numid + 1;
  await play();
  expect(known()).toEqual([0, SignUp.unknown]);
});
