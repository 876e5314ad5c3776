import { describe, expect, it, vi } from 'vitest';
import { Button, pointer, toScene, worldBox } from '#engine';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { gameExit } from '#framework/util/gameExit';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import { isSeen, nodeAt, textsIn, toldDuring } from '#games/common/onScreen.fixture';
import '#lobby/base/identity/levelConfig';
import '#lobby/base/identity/lobbyHeadController';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Message } from '#net/messages/Message';
import { type BoxRoomRecord, boxRoomRecordsKey, readRecords } from '#session/rooms/gameRecords';
import { arrive } from '../../../../../practice/gateway/rooms/arriving';
import { fixDeal } from '../../../../../practice/tables/mahjong/fixDeal.fixture';
import { fanStories } from '../../../../../practice/tables/mahjong/rules/fixedHands.fixture';
import { type Guest, type Seated, sitDown } from '../../../../../practice/tables/mahjong/seated.fixture';
import { gameController2 } from '../../model/controllers/gameController2';
import { tableController2 } from '../../model/controllers/tableController2';
import { DISMISS_VOTE, GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { TableData2 } from '../../model/table/TableData2';
import { showPlayerDetail } from '../detail/showPlayerDetail';
import { useRealViews } from '../realViews.fixture';

// How a private game ends for a player who reads its totals, with all screens real and a friend at the table.

const test = useRealViews();

const { ReqPlayerLeave } = GameProtocol;

interface Company {
  at: Seated;
  friend: Guest;
}

/** Lets time pass on both sides, and gives what he is told meanwhile. */
const live = (at: Seated, seconds: number) =>
  toldDuring(seconds, async () => {
    await at.wait(0.5);
    await at.client.pass(500);
  });

async function press(at: Seated, ...path: string[]): Promise<void> {
  expect(isSeen(...path)).toBe(true);
  nodeAt(...path)
    .getComponent(Button)!
    .click();
  await live(at, 1);
}

/** The friend is the table's owner, or his guest. */
async function meet(friendIs: 'owner' | 'guest' = 'guest') {
  vi.spyOn(Hall.roomController, 'isReconncet').mockReturnValue(true);
  const at = await sitDown(test.client, { rule: 'GameCount=4;' });
  const friend = at.inviteFriend('小芳');
  if (friendIs === 'owner') Object.assign(at.table, { owner: friend.player });
  return { at, friend };
}

async function beginHand({ at, friend }: Company) {
  const script = fixDeal(at.world, fanStories.平胡, at.seat);
  friend.say(new FW.msgPlayerStart());
  await at.ready();
  return script;
}

async function playToTotals(friendIs?: 'owner'): Promise<Company> {
  const company = await meet(friendIs);
  for (let hands = 0; hands < 4; hands++) await company.at.finishHand(await beginHand(company));
  await live(company.at, 12);
  return company;
}

const leave = (type: number = ReqPlayerLeave.TYPE.kWillLeave) => new ReqPlayerLeave({ type });
const agree = () => new GL.msgVoteOnDismiss({ flag: DISMISS_VOTE.agree });
const showsTotals = () => isSeen('totalResult');
const names = () => textsIn('totalResult').filter(text => /^(阿明|小芳)$/.test(text));

it("leaves a replay its bar, which leaves a player's details their close button", async () => {
  const { at } = await playToTotals();
  const tapOn = (...path: string[]) => {
    const { x, y, width, height } = worldBox(nodeAt(...path));
    for (const phase of ['start', 'end'] as const) pointer(phase, 1, x + width / 2, y + height / 2);
  };
  Object.assign(GlobalData, { numid: at.player.numid, areaid: at.player.areaid });
  GlobalData.setFupanData(at.replayFile()!, null, 0);
  await at.client.enter(at.player);
  showPlayerDetail(2);
  await at.client.pass(500);
  tapOn('playerInfoNewLayer', 'btnClose');
  expect(isSeen('playerInfoNewLayer')).toBe(false);

  fuPanController.fupanGotoStep(fuPanController.fpTotalStep);
  await at.client.pass(12_000);
  expect(showsTotals()).toBe(true);
  tapOn('fupanPanel', 'Button_Replay');
  expect(showsTotals()).toBe(false);
});

it('offers another game in the totals alone', async () => {
  const { at, friend } = await playToTotals();
  expect([await live(at, 60), showsTotals()]).toEqual([[], true]);
  await press(at, 'totalResult', 'btnBack');
  await live(at, 3);
  expect(textsIn('resultLayer')).not.toContain('继续游戏');
  await press(at, 'resultLayer', 'btnClose');
  expect([showsTotals(), isSeen('startBtn')]).toEqual([true, false]);

  friend.say(new FW.msgPlayerStart());
  await press(at, 'totalResult', 'btnContinue');
  await live(at, 5);
  expect([showsTotals(), TableData2.boxRoomGameCount()]).toEqual([false, 0]);
});

/** Holds these messages back until one of that kind has gone. */
function holdBack(isHeld: (message: Message, isHolding: boolean) => boolean, until: new () => Message): void {
  const { link } = test.client;
  const send = link.send.bind(link);
  const held: Message[] = [];
  link.send = message => {
    const isDue = message instanceof until;
    if (!isDue && isHeld(message, held.length > 0)) held.push(message);
    else send(message);
    if (isDue) for (const each of held.splice(0)) send(each);
  };
}

it.each([
  [
    'before',
    () => holdBack((message, isHolding) => isHolding || message instanceof ML.msgHu, GL.msgGameTimeInfo),
  ],
  ['after', () => holdBack(message => message instanceof GL.msgGameTimeInfo, ML.msgEndGame)],
])(
  'waits until the last win has been shown, if the server counts the games %s the end',
  async (_, reorder) => {
    const company = await meet();
    const { at } = company;
    for (let hands = 0; hands < 3; hands++) await at.finishHand(await beginHand(company));
    reorder();
    await at.finishHand(await beginHand(company));
    await live(at, 3);
    expect([isSeen('aniLayer', 'scores'), showsTotals()]).toEqual([true, false]);
    await live(at, 5);
    expect([showsTotals(), readRecords(boxRoomRecordsKey()).length]).toEqual([true, 1]);
  },
);

it('shows them after a vote, with one message', async () => {
  const company = await meet();
  const { at, friend } = company;
  await beginHand(company);
  await live(at, 8);
  gameController2.sendReqDismiss();
  await live(at, 2);
  friend.say(agree());
  expect(await live(at, 60)).toEqual(['您的散桌请求已被三家同意，成功散桌']);
  await press(at, 'messageBox1', 'btnOK');
  expect(showsTotals()).toBe(true);
});

describe('a vote between two hands', () => {
  /** The friend has asked, and means it. */
  async function voteAfterOneHand() {
    const company = await meet();
    const { at, friend } = company;
    await at.finishHand(await beginHand(company));
    await live(at, 12);
    friend.say(new GL.msgReqDismiss());
    friend.say(agree());
    await live(at, 1);
    return company;
  }

  it.each([false, true])('counts the hand that was played, and keeps its replay (away: %s)', async isAway => {
    const { at } = await voteAfterOneHand();
    const file = at.replayFile();
    if (isAway) at.loseLink();
    else await press(at, 'messageBox2', 'btnOK');
    // Whoever is away for ten seconds agrees.
    await live(at, 11);
    if (isAway) await at.reload();
    await live(at, 3);
    expect([isSeen('resultLayer'), textsIn('totalResult')]).toEqual([
      false,
      expect.arrayContaining(['+6', '局数：1']),
    ]);
    const [room] = readRecords<BoxRoomRecord>(boxRoomRecordsKey());
    expect(room).toMatchObject({ curRound: 1, maxRound: 1, winLost: [[-2, -2, 6, -2]], fpFile: [file] });
  });

  it('begins no other game for who was ready for the next hand', async () => {
    const { at, friend } = await voteAfterOneHand();
    tableController2.sendReady();
    await press(at, 'messageBox2', 'btnOK');
    await live(at, 2);
    friend.say(leave());
    await live(at, 20);
    expect([showsTotals(), at.table.players, at.all(ML.msgStartGame).length]).toEqual([true, [at.player], 1]);
  });
});

it('asks about the vote whoever has tapped the exit while his table was loading', async () => {
  const company = await meet();
  const { at, friend } = company;
  const third = at.inviteFriend('小丽');
  third.say(new FW.msgPlayerStart());
  await beginHand(company);
  // The table is shown when the tiles have been dealt.
  await at.reload();
  gameExit();
  friend.say(new GL.msgReqDismiss());
  await live(at, 15);
  expect(textsIn('messageBox2')).toContain("'小芳'玩家提出提前散桌请求，是否同意？");
  await press(at, 'messageBox2', 'btnOK');
  third.say(agree());
  await live(at, 12);
  expect(showsTotals()).toBe(true);
});

it.each([false, true])(
  'has them when all who have run out are gone (after a lost link: %s)',
  async isBack => {
    vi.spyOn(Hall.roomController, 'isReconncet').mockReturnValue(true);
    const at = await sitDown(test.client, { rule: 'BoxPlayType=1;BoxInitScore=40;' });
    const friends = ['小芳', '小丽', '小红'].map(name => at.inviteFriend(name));
    for (const friend of friends) friend.say(new FW.msgPlayerStart());
    const script = fixDeal(at.world, fanStories.三豪华清七对, at.seat);
    await at.ready();
    await at.finishHand(script);
    for (const friend of friends) friend.say(leave());
    if (isBack) await at.reload();
    expect([await live(at, 12), showsTotals()]).toEqual([[], true]);
  },
);

it.each([false, true])('shows them after an escape, and says whose (between hands: %s)', async isBetween => {
  const company = await meet();
  const { at, friend } = company;
  const script = await beginHand(company);
  if (isBetween) await at.finishHand(script);
  await live(at, isBetween ? 12 : 8);
  friend.say(leave(ReqPlayerLeave.TYPE.kForceLeave));
  expect([await live(at, 60), showsTotals()]).toEqual([['玩家小芳已经退出游戏，对局结束。'], true]);
});

it('says nothing of his own escape to whoever escapes between hands', async () => {
  const company = await meet();
  const { at } = company;
  await at.finishHand(await beginHand(company));
  await live(at, 12);
  at.say(leave(ReqPlayerLeave.TYPE.kForceLeave));
  expect(await live(at, 5)).toEqual([]);
});

it.each([
  ['owner', false],
  [undefined, true],
] as const)('keeps them without a word when a friend goes, who was the %s', async (friendIs, canGoOn) => {
  const { at, friend } = await playToTotals(friendIs);
  const wayOut = () => toScene(nodeAt('totalResult', 'btnBackMain'), { x: 0, y: 0 });
  const before = wayOut();
  friend.say(leave());
  expect([await live(at, 60), showsTotals()]).toEqual([[], true]);
  expect([isSeen('totalResult', 'btnContinue'), wayOut()]).toEqual([canGoOn, before]);
});

it('offers another game again when the owner has come back, with its scores at hand', async () => {
  const { at, friend } = await playToTotals('owner');
  const { table } = at;
  friend.say(leave());
  await live(at, 5);
  table.sit(friend.player);
  arrive(table, friend.player);
  await live(at, 5);
  await press(at, 'totalResult', 'btnContinue');
  expect([showsTotals(), isSeen('flowBtn')]).toEqual([false, true]);
});

it('has them again for a player who has lost his link, with all who have played', async () => {
  const { at, friend } = await playToTotals();
  friend.say(leave());
  await at.reload();
  expect([await live(at, 5), showsTotals(), names()]).toEqual([[], true, ['小芳', '阿明']]);
});
