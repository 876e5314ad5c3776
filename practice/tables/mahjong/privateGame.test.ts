import { describe, expect, it } from 'vitest';
import * as read from '#framework/format/read';
import { storedRecord } from '#framework/util/jsonRecord';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { useMahjongClient } from '#games/mahjong/client.fixture';
import { perSeat } from '#games/mahjong/model/config/seats';
import { gameController2 } from '#games/mahjong/model/controllers/gameController2';
import { DISMISS_ANSWER, DISMISS_VOTE, GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import { TableData2 } from '#games/mahjong/model/table/TableData2';
import { GameProtocol } from '#net/game/GameProtocol';
import { UserData } from '#session/userData';
import { fixDeal } from './fixDeal.fixture';
import { shownScore } from './mirror.fixture';
import { fanStories, type Story } from './rules/fixedHands.fixture';
import { type Guest, type Seated, sitDown } from './seated.fixture';

const test = useMahjongClient();

const { PlayerLeaveEx_ToClient, ReqPlayerLeave, RespLeaveRoom, RespPlayerLeave } = GameProtocol;
const BY_SCORE = 'BoxPlayType=1;BoxInitScore=40;';

const scores = () => perSeat(shownScore);
const listedGames = ({ player }: Seated) =>
  read.list(read.later)(storedRecord(`user_box_record_${player.numid}`)?.record);
const filledResults = () => test.client.toldTo('resultLayer').filter(([event]) => event === 'onUpdateResult');

async function win(at: Seated, story: Story): Promise<void> {
  const script = fixDeal(at.world, story, at.seat);
  await at.ready();
  await at.finishHand(script);
}

it.each([
  ['GameCount=4;', 4, fanStories.平胡, 0, [-8, -8, 24, -8]],
  [BY_SCORE, 2, fanStories.三财飘, 40, [-24, -24, 232, -24]],
])('plays a game of "%s" to its totals, and then a new one', async (rule, hands, story, first, totals) => {
  const at = await sitDown(test.client, { rule });
  UserData.sr = at.player.gold;
  const agreed = TableData2.getRoomRlueEx();
  for (let played = 0; played < hands; played++) {
    expect(TableData2.isBoxLastRound()).toBe(false);
    await win(at, story);
  }
  expect([TableData2.isBoxLastRound(), scores(), filledResults().length]).toEqual([true, totals, hands]);
  expect([at.player.gold, Number(UserData.sr)]).toEqual([10_000, 10_000]);
  await at.reload();
  expect([listedGames(at).length, TableData2.getRoomRlueEx()]).toEqual([1, agreed]);

  await at.ready();
  expect([TableData2.boxRoomGameCount(), TableData2.isBoxLastRound()]).toEqual([0, false]);
  expect(scores()).toEqual([first, first, first, first]);
});

it('names all four on the score sheet from the first hand on, also for who came first', async () => {
  const at = await sitDown(test.client, { rule: 'GameCount=4;' });
  at.inviteFriend('小芳').say(new FW.msgPlayerStart());
  await at.ready();
  expect(TableData2.getGameTimeInfo()?.username).toEqual(at.table.seats.map(sitter => sitter?.nickname));
});

it('leaves the deal with a winner, and raises his stake', async () => {
  const at = await sitDown(test.client, { rule: '' });
  await win(at, fanStories.平胡);
  await at.ready();
  expect([TableData2.getBanker(), TableData2.getLaoZhuang()]).toEqual([at.seat, 2]);
});

const goes = new ReqPlayerLeave({ type: ReqPlayerLeave.TYPE.kWillLeave });

/** Three friends, of whom the one with the client has opened the table. */
async function friendsAfter(hands: number) {
  const at = await sitDown(test.client, { rule: 'GameCount=4;' });
  const friends = ['小芳', '小丽'].map(name => at.inviteFriend(name));
  for (let played = 0; played < hands; played++) {
    for (const each of friends) each.say(new FW.msgPlayerStart());
    await win(at, fanStories.平胡);
  }
  return { at, friends, table: at.table };
}

/** The last that he hears leads him to the lobby, and no box about the others covers it. */
function expectSentHome({ player, received }: Guest): void {
  const own = { nNumberID: player.numid, szCause: expect.stringMatching(/./) };
  expect(received.slice(-2)).toMatchObject([own, { xyid: RespLeaveRoom.xyid }]);
  expect(received.filter(message => message instanceof FW.msgPlayerLeave)).toHaveLength(1);
}

it('closes when its owner goes before the first hand', async () => {
  const { at, friends, table } = await friendsAfter(0);
  at.say(goes);
  friends.forEach(expectSentHome);
  expect(table.players).toEqual([]);
});

it('leaves the totals to his friends when its owner goes, but no way to another game', async () => {
  const { at, friends, table } = await friendsAfter(4);
  const [reader, starter] = friends;
  starter.say(new FW.msgPlayerStart());
  at.say(goes);
  expectSentHome(starter);
  await at.wait(1000);
  expect(table.players).toEqual([reader.player]);
  expect([reader.last(FW.msgShowBtn)?.nBtns, reader.last(RespLeaveRoom)]).toEqual([0, undefined]);
  reader.say(new FW.msgPlayerStart());
  expect(reader.last(RespLeaveRoom)).toBeDefined();
});

it('lets a friend take the seat of a computer between two games, and waits for him', async () => {
  const { at, friends, table } = await friendsAfter(4);
  for (const each of [at, ...friends]) each.say(new FW.msgPlayerStart());
  const late = at.inviteFriend('小红');
  expect(table.players).toHaveLength(4);
  await at.wait(5);
  expect(TableData2.boxRoomGameCount()).toBe(4);
  late.say(new FW.msgPlayerStart());
  await at.wait(5);
  expect([TableData2.boxRoomGameCount(), scores()]).toEqual([0, [0, 0, 0, 0]]);
});

it('waits a minute for a friend who has closed the page at the totals, and longer while others read them', async () => {
  const { at, friends, table } = await friendsAfter(4);
  const [gone, reader] = friends;
  table.play!.lostLink(gone.player);
  at.say(new FW.msgPlayerStart());
  await at.wait(61);
  expect(table.players).toContain(gone.player);
  reader.say(new FW.msgPlayerStart());
  await at.wait(65);
  expect([table.players.length, TableData2.boxRoomGameCount()]).toEqual([2, 0]);
});

it('keeps the seat of a friend who is ready while another one is waited for', async () => {
  const { at, friends, table } = await friendsAfter(4);
  const [ready, gone] = friends.map(({ player }) => player);
  for (const one of [at, friends[0]]) one.say(new FW.msgPlayerStart());
  for (const player of [ready, gone]) table.play!.lostLink(player);
  await at.wait(65);
  expect([table.players.includes(ready), table.players.includes(gone)]).toEqual([true, false]);
});

describe('ending a game early', () => {
  const NOBODY = -1;

  /** A hand is under way, with the friend in seat 0. */
  async function withFriend(rule = '') {
    const at = await sitDown(test.client, { rule });
    const friend = at.inviteFriend('小芳');
    friend.say(new FW.msgPlayerStart());
    const script = fixDeal(at.world, fanStories.平胡, at.seat);
    await at.ready();
    return { at, friend, script };
  }

  async function expectVoidHand(at: Seated, nEscapeSeat: number): Promise<void> {
    await at.wait(0);
    expect(TableData2.getResultData()).toMatchObject({ nEscapeSeat, nWinLost: [0, 0, 0, 0] });
    await expectEnd(at);
  }

  /** After one hand. */
  async function expectEnd(at: Seated): Promise<void> {
    expect(TableData2.getGameTimeInfo()).toMatchObject({
      nGameTime: 1,
      nCurGameTime: 1,
      nFirstFlag: 1,
    });
    expect([TableData2.isBoxLastRound(), listedGames(at).length]).toEqual([true, 1]);
    expect(at.all(FW.msgFpHead)).toHaveLength(1);
    // The totals are his for as long as he likes, and then there can be another game.
    await at.wait(1000);
    expect([at.table.players.includes(at.player), at.last(PlayerLeaveEx_ToClient)]).toEqual([
      true,
      undefined,
    ]);
  }

  it('needs no vote before the first hand', async () => {
    const at = await sitDown(test.client, { rule: '' });
    const friend = at.inviteFriend('小芳');
    await at.wait(0);
    expect(TableData2.getPlayerBySeat(0)?.nickname).toBe('小芳');
    friend.say(new GL.msgReqDismiss());
    friend.say(new ReqPlayerLeave({ type: ReqPlayerLeave.TYPE.kWillLeave }));
    await at.wait(0);
    expect([friend.last(GL.msgRespDismiss)?.flag, TableData2.getPlayerBySeat(0)]).toEqual([
      DISMISS_ANSWER.leave,
      undefined,
    ]);
  });

  it.each(['', BY_SCORE])('is refused, and then agreed, under "%s"', async rule => {
    const { at, friend } = await withFriend(rule);
    await at.waitUntil(() => at.isAwaited);
    gameController2.sendReqDismiss();
    await at.wait(2);
    expect(friend.last(GL.msgQueryDismiss)?.name).toBe('阿明');
    at.say(new GL.msgReqDismiss());
    expect(at.last(GL.msgRespDismiss)?.flag).toBe(DISMISS_ANSWER.voteRunning);
    // He wants to go as well, and is asked once more.
    friend.say(new GL.msgReqDismiss());
    expect([friend.all(GL.msgQueryDismiss).length, friend.last(GL.msgRespDismiss)]).toEqual([2, undefined]);
    friend.say(new GL.msgVoteOnDismiss({ flag: DISMISS_VOTE.refuse }));
    await at.wait(100);
    expect(at.all(GL.msgDismissResult)).toMatchObject([
      { flag: DISMISS_VOTE.refuse, rejectPlayerName: '小芳' },
    ]);

    friend.say(new GL.msgReqDismiss());
    await at.wait(2);
    gameController2.sendVoteOnDismiss(DISMISS_VOTE.agree);
    await expectVoidHand(at, NOBODY);
  });

  it('is agreed by silence, also between hands', async () => {
    const { at, friend, script } = await withFriend();
    await at.finishHand(script);
    gameController2.sendReqDismiss();
    await at.wait(100);
    expect(TableData2.isBoxLastRound()).toBe(false);
    // The client asks its player only during a hand, so the server has asked him.
    gameController2.sendVoteOnDismiss(DISMISS_VOTE.agree);
    await at.wait(59.9);
    expect(TableData2.isBoxLastRound()).toBe(false);
    await at.wait(0.1);
    expect(scores()).toEqual([-2, -2, 6, -2]);
    await expectEnd(at);
    friend.say(new FW.msgPlayerStart());
    await at.ready();
    expect([TableData2.getRoomRlueEx().nRound, TableData2.boxRoomGameCount(), scores()]).toEqual([
      4,
      0,
      [0, 0, 0, 0],
    ]);
  });

  it.each([
    ['a vote', true, [1, 1, 1]],
    ['a wish that nobody else has heard of', false, [0, 1, 0]],
  ])('takes away the boxes of %s, once, when the last hand ends', async (_, isMeant, results) => {
    const { at, friends } = await friendsAfter(3);
    friends[0].say(new GL.msgReqDismiss());
    if (isMeant) friends[0].say(new GL.msgVoteOnDismiss({ flag: DISMISS_VOTE.agree }));
    for (const each of friends) each.say(new FW.msgPlayerStart());
    await win(at, fanStories.平胡);
    expect([at, ...friends].map(each => each.all(GL.msgDismissResult).length)).toEqual(results);
  });

  it('is forced by a player who runs away during the dice', async () => {
    const { at, friend } = await withFriend();
    friend.say(new ReqPlayerLeave({ type: ReqPlayerLeave.TYPE.kWillLeave }));
    expect(friend.last(RespPlayerLeave)?.flag).toBe(1);
    friend.say(new ReqPlayerLeave({ type: ReqPlayerLeave.TYPE.kForceLeave }));
    await expectVoidHand(at, 0);
  });
});
