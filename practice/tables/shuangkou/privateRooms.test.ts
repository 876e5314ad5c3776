import { expect, it, vi } from 'vitest';
import { TextDecoderGBK } from '#framework/text/gbk';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { GameProtocol } from '#net/game/GameProtocol';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { mailsOf } from '../../features/profile/mail/mailbox';
import { TestServers } from '../common/servers.fixture';
import { sum } from './rules/seats';
import { CardGuest, Server } from './table.fixture';

const { PlayerStateInfo, ReqPlayerAct, ReqPlayerLeave, RespPlayerAct, RespPlayerLeave } = GameProtocol;
const { ReqPlayerPlace, RespPlayerPlace } = PlayerPlaceProtocol;

function friends(rule = 'PTL=0;') {
  const servers = new TestServers();
  const host = new CardGuest(servers, 'host').openPrivateTable(Server.private, rule).connect();
  const friend = new CardGuest(servers, 'friend').joinFriend(host).connect();
  const begin = () => void friend.ready().awaitNext(GL.msgPower, () => host.ready());
  const playHand = () => {
    friend.ready().plays = true;
    host.playHand();
    friend.plays = false;
  };
  return { servers, host, friend, begin, playHand };
}

const leave = (guest: CardGuest) =>
  guest.awaitNext(RespPlayerLeave, () =>
    guest.send(new ReqPlayerLeave({ type: ReqPlayerLeave.TYPE.kWillLeave })),
  ).flag;
const vote = (guest: CardGuest, agrees: boolean) =>
  guest.send(new GL.msgVoteOnDismiss({ flag: Number(agrees) }));
/** Says yes when he is asked whether he means it. */
const askToDismiss = (guest: CardGuest) =>
  guest.awaitNext(GL.msgRespDismiss, () => {
    guest.send(new GL.msgReqDismiss());
    if (guest.heard.at(-1) instanceof GL.msgQueryDismiss) vote(guest, true);
  }).flag;
const moveTo = (guest: CardGuest, sit_order: number) =>
  guest.awaitNext(RespPlayerAct, () =>
    guest.send(new ReqPlayerAct({ action: ReqPlayerAct.Action.kChangeSeat, sit_order })),
  ).flag;

it('lets friends choose seats, and gives the rest to computers when the owner starts', () => {
  const { servers, host, friend } = friends();
  expect(host.last(FW.msgPlayerEnter)?.nNumberID).toBe(friend.player.numid);
  expect(friend.last(GL.msgGameConfig)?.strBoxRoomCode).toBe('030017');
  expect([moveTo(friend, 0), moveTo(friend, 4), moveTo(host, 3), moveTo(friend, 2)]).toEqual([1, 1, 1, 0]);
  expect(host.last(PlayerStateInfo)).toMatchObject({ numid: friend.player.numid, sit_order: 2 });

  friend.ready();
  servers.pass(600);
  expect(host.table.seats.map(Boolean)).toEqual([true, false, true, false]);
  host.ready();
  servers.pass(0.5);
  const late = new CardGuest(servers, 'late');
  const refusal = () => {
    const { msg_box } = late.awaitNext(RespPlayerAct, () => late.joinFriend(host));
    return TextDecoderGBK(msg_box?.text ?? []);
  };
  const beforeTheDeal = refusal();
  host.awaitNext(GL.msgPower);
  expect([beforeTheDeal, refusal(), late.table]).toEqual(['对局已开始', '对局已开始', undefined]);
  expect(new Set(host.all(FW.msgPlayerEnter).map(({ nNumberID }) => nNumberID)).size).toBe(4);
});

it.each([false, true])('keeps the seat of a friend whose link is lost if he is ready (%s)', isReady => {
  const servers = new TestServers();
  const host = new CardGuest(servers, 'host').openPrivateTable(Server.private, '').connect();
  const friend = new CardGuest(servers, 'friend').joinFriend(host);
  if (isReady) friend.connect().ready();
  friend.loseLink();
  servers.pass(310);
  host.ready();
  servers.pass(5);
  expect([!!friend.table, host.table.seats.every(Boolean)]).toEqual([isReady, true]);
});

it('plays its hands for points alone, and then shows the board with all in their seats', () => {
  const { host, friend, playHand, servers } = friends();
  const before = structuredClone([host.player.gold, host.player.record]);
  const { nMaxRound } = host.last(GL.msgGameConfig)!;
  playHand();
  expect(leave(friend)).toBe(1);
  for (let count = 1; count < nMaxRound; count++) playHand();

  const { boxRecord, nCurRound } = friend.last(GL.msgBoxRecordList)!;
  const own = boxRecord.map(({ numid, score }) => score[numid.indexOf(host.player.numid)]);
  const shown = friend.last(FW.msgPlayerData, ({ nNumberID }) => nNumberID === host.player.numid);
  expect([nCurRound, shown?.nPlayTypeScore]).toEqual([nMaxRound, sum(own)]);
  expect([host.player.gold, host.player.record]).toEqual(before);

  friend.ready().takeNames();
  expect([askToDismiss(host.ready()), leave(host)]).toEqual([2, 0]);
  servers.pass(60);
  expect(friend.takeNames()).toEqual([]);
});

it('shows the board again to a player who has lost his link, and keeps it for some minutes', () => {
  const { begin, host, friend, playHand, servers } = friends();
  playHand();
  begin();
  askToDismiss(friend);
  host.awaitNext(GL.msgDismissResult, () => vote(host, true));
  for (const guest of [host, friend]) guest.loseLink();
  servers.pass(120);
  host.logIn();
  host.send(new ReqPlayerPlace());
  expect(host.last(RespPlayerPlace)?.places).toMatchObject([{ roomid: Server.private, isover: true }]);
  host.takeNames();
  expect(host.connect().last(GL.msgBoxRecordList)).toMatchObject({ nCurRound: 1, nMaxRound: 1 });
  servers.pass(600);
  expect([host.table?.players, friend.table]).toEqual([[host.player], undefined]);

  host.loseLink();
  host.logIn();
  host.takeNames();
  const shown = host.connect().all(FW.msgPlayerData);
  expect([shown.length, new Set(shown.map(({ nSeat }) => nSeat)).size]).toEqual([4, 4]);
});

it('writes to a friend whose seat is gone since the game ended without him, not to who saw its end', () => {
  const { begin, host, friend, playHand, servers } = friends();
  playHand();
  const { nPlayTypeScore } = host.last(
    FW.msgPlayerData,
    ({ nNumberID }) => nNumberID === friend.player.numid,
  )!;
  begin();
  friend.loseLink();
  host.awaitNext(GL.msgDismissResult, () => askToDismiss(host));
  host.loseLink();
  servers.pass(310);
  expect([host.table, friend.table]).toEqual([undefined, undefined]);
  expect([host, friend].map(({ player }) => mailsOf(player).map(({ content }) => content))).toEqual([
    [],
    [`您离开期间，亲友房的对局已结束，您的最终分数：${nPlayTypeScore}。`],
  ]);
});

it('ends a game that all have left by closing the page, though not while they are only at dinner', () => {
  const { begin, host, friend, playHand, servers } = friends();
  playHand();
  begin();
  host.loseLink();
  servers.pass(600);
  friend.loseLink();
  servers.pass(3500);
  expect(host.table).toBeDefined();
  servers.pass(1000);
  expect([host.table, friend.table]).toEqual([undefined, undefined]);
  expect([host, friend].map(({ player }) => mailsOf(player).length)).toEqual([1, 1]);
});

it('closes when the host goes before the first hand, but not when a guest does', () => {
  const { host, friend, servers } = friends();
  const other = new CardGuest(servers, 'other').joinFriend(host).connect();
  expect([askToDismiss(other), leave(other)]).toEqual([2, 0]);
  expect(host.last(FW.msgPlayerLeave)).toMatchObject({ nNumberID: other.player.numid, szCause: '' });

  friend.takeNames();
  expect(leave(host)).toBe(0);
  expect(friend.heard[0]).toMatchObject({
    nNumberID: friend.player.numid,
    szCause: expect.stringMatching(/./),
  });
  expect(friend.takeNames()).toEqual(['msgPlayerLeave', 'RespLeaveRoom']);
  expect(servers.world.rooms.table(Server.private, 1)).toBeUndefined();
});

it('begins no vote before the player has said that he means it', () => {
  const { begin, host, friend, servers } = friends();
  begin();
  friend.takeNames();
  host.send(new GL.msgReqDismiss());
  expect(host.last(GL.msgQueryDismiss)?.name).toBe(host.player.nickname);
  vote(host, false);
  servers.pass(5);
  expect(host.last(GL.msgDismissResult)).toMatchObject({ flag: 3 });
  expect([friend.last(GL.msgQueryDismiss), host.last(GL.msgRespDismiss)]).toEqual([undefined, undefined]);
});

it('goes on after a no or after silence, and asks again who comes back', () => {
  const { begin, host, friend, servers } = friends('PTL=1;');
  begin();
  expect([askToDismiss(host), askToDismiss(host)]).toEqual([0, 1]);
  friend.takeNames();
  expect(friend.connect().last(GL.msgQueryDismiss)?.name).toBe(host.player.nickname);
  host.send(new GL.msgVoteOnDismiss({ flag: 1 }), new GL.msgVoteOnDismiss({ flag: 0 }));
  servers.pass(29);
  friend.send(new GL.msgVoteOnDismiss({ flag: 0 }));
  expect(host.all(GL.msgDismissResult)).toMatchObject([
    { flag: 2, rejectPlayerName: friend.player.nickname },
  ]);

  askToDismiss(host);
  servers.pass(29);
  expect(host.all(GL.msgDismissResult)).toHaveLength(1);
  servers.pass(1);
  expect([host.last(GL.msgDismissResult)?.flag, !!host.round]).toEqual([0, true]);
});

it.each([
  ['between two hands', 'PTL=1;', false],
  ['in a hand without a time limit', 'PTL=0;', true],
])('takes silence for a yes %s, where all would wait for ever', (_, rule, isPlaying) => {
  const { begin, host, playHand, servers } = friends(rule);
  playHand();
  if (isPlaying) begin();
  askToDismiss(host);
  servers.pass(30);
  expect([host.last(GL.msgDismissResult)?.flag, !!host.round, leave(host)]).toEqual([1, false, 0]);
});

it('voids the running hand when all agree, and shows the board of the finished ones', () => {
  const { begin, host, friend, playHand, servers } = friends();
  playHand();
  begin();
  askToDismiss(friend);
  host.awaitNext(GL.msgDismissResult, () => host.send(new GL.msgVoteOnDismiss({ flag: 1 })));
  expect(host.last(GL.msgDismissResult)?.flag).toBe(1);
  expect(host.last(GL.msgBoxRecordList)).toMatchObject({ nCurRound: 1, nMaxRound: 1 });
  expect([host.all(GL.msgWinLost).length, host.last(FW.msgPlayerDataEx)?.nPlayState]).toEqual([1, 1]);
  expect([leave(host), leave(friend), servers.clock.next()]).toEqual([0, 0, false]);
});

it('tells a player who comes back whose link is lost', () => {
  const { begin, host, friend } = friends();
  begin();
  friend.loseLink();
  host.takeNames();
  expect(host.connect().all(FW.msgPlayerBreak)).toMatchObject([{ nNumberID: friend.player.numid }]);
});

it('takes a link for a yes that is lost for long, and sends all home when no hand was finished', () => {
  const { begin, host, friend, servers } = friends();
  begin();
  askToDismiss(friend);
  servers.pass(5);
  host.loseLink();
  servers.pass(1);
  host.logIn();
  host.takeNames();
  expect(host.connect().last(GL.msgQueryDismiss)?.name).toBe(friend.player.nickname);
  host.loseLink();
  const now = servers.clock.exactly();
  // Real timers can be a millisecond early.
  vi.spyOn(servers.clock, 'exactly').mockReturnValue(now + 9.999);
  servers.pass(10);
  expect(friend.takeNames().slice(-2)).toEqual(['msgPlayerLeave', 'RespLeaveRoom']);
  expect([host.table, friend.table, servers.clock.next()]).toEqual([undefined, undefined, false]);
});
