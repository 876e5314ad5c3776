import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { mailController } from '#lobby/features/profile/index';
import { connect } from '#net/connection/Connect';
import type { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';
import { HallData } from '../data/hallData';
import { lobbyAwardController as controller } from './lobbyAwardController';

type Request = ToolProtocol.ReqAwardInfo;

const { channelid } = GameConfig;
let sent: Request[];
let heard: unknown[][];
/** What the scripts answer, one after the other. */
let answers: (string | { error_code: number })[];

beforeEach(() => {
  vi.useFakeTimers();
  muteConsole('log', 'error');
  [sent, heard, answers] = [[], [], []];
  vi.spyOn(connect, 'send').mockImplementation((message, callback) => {
    if ('data' in message) sent.push(message as Request);
    const answer = answers.shift();
    if (typeof answer === 'string') callback?.({ error_code: 0, msg: answer });
    else if (answer) callback?.(answer);
  });
  UserData.numId = 77;
  // There is no link on which a claim could be asked for again.
  deployment.answersAgain = false;
  controller.init();
  controller.onHandleMsgNew((...message) => heard.push(message));
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const ask = (answer: (typeof answers)[number]) => {
  const callback = vi.fn();
  answers = [answer];
  controller.onReqLobbyAward({ reqType: 'vip' }, 7807, undefined, callback);
  return callback;
};

it('asks a script in the name of the player and the channel', () => {
  controller.onReqLobbyAward({ reqType: 'vip' }, 7807);
  controller.onReqLobbyAward({ channelid: 5, cmdid: 1 }, 7766, 1600);
  expect(sent).toMatchObject([
    { areaid: 10, gameid: 42108, numid: 77, type: 7807, data: `reqType="vip";channelid=${channelid}` },
    { gameid: 1600, type: 7766, data: `channelid=${channelid};cmdid=1` },
  ]);
});

describe('a reply', () => {
  it.each([
    ['respVipInfo|{"lv":3}', [['respVipInfo', { lv: 3 }]]],
    ['respVideoInfo|"awardCnt":2', [['respVideoInfo', { awardCnt: 2 }]]],
    ['respLogoutStatus|status=0', [['respLogoutStatus', { status: 0 }]]],
    ['SkLobbyAwardResp|{"cmdid":2,"award":5}', [['respSKLobbyAward', 2, 5]]],
    [
      'respTaskInfo|[{"state":0},{"state":1}]',
      [
        ['respTaskInfo', [{ state: 0 }, { state: 1 }]],
        ['checkTaskBtnRedPoint', 1],
      ],
    ],
    [
      'respShopAwardData|{"a":1}',
      [
        ['respShopAwardInfo', { a: 1 }],
        ['respShopAwardData', { a: 1 }],
      ],
    ],
    ['respShakeAward|', []],
    ['respSkAnything|{"a":1}|{"b":2}', [['respSkAnything', { a: 1 }]]],
  ])('%s is told as %j', (msg, told) => {
    const callback = ask(msg);
    expect(heard).toEqual(told);
    expect(callback).toHaveBeenCalledExactlyOnceWith(msg.split('|'));
  });

  it('opens the lobby', () => {
    ask('SkLobbyStore|{"nBTotalCount":3,"nBCurCount":1,"nBAward":3000}');
    expect([heard, HallData.getBrokenApplyCount(), HallData.getBrokeAward()]).toEqual([
      [['finishLoginConfig']],
      2,
      3000,
    ]);
    ask('SkLobbyStore|{"registerTime":5}');
    expect(HallData.getLobbyUserAwardInfo()).toEqual({ registerTime: 5 });
  });

  it('that the lobby does not know goes to the mailbox', () => {
    const post = vi.spyOn(mailController, 'onCallBack');
    const callback = ask('MAIL_REDPOINT|[[]]');
    expect([post.mock.calls, callback.mock.calls]).toEqual([
      [[['MAIL_REDPOINT', '[[]]']]],
      [[['MAIL_REDPOINT', '[[]]']]],
    ]);
  });

  it('that nobody knows is warned of, unless the caller takes it', () => {
    muteConsole('warn');
    ask('respGift|{}');
    expect(console.warn).not.toHaveBeenCalled();
    answers = ['respGift|{}'];
    controller.onReqLobbyAward({ cmdid: 1 }, 7807);
    expect(console.warn).toHaveBeenCalledOnce();
  });

  it.each(['respVipInfo|{"lv":', 'respVipInfo', '', { error_code: 3 }])('%j reaches nobody', answer => {
    expect(ask(answer)).not.toHaveBeenCalled();
    expect([heard, vi.mocked(console.error).mock.calls.length]).toEqual([[], 1]);
  });

  it('can be read again later', () => {
    ask('respShopAwardInfo|{"a":1}');
    expect(controller.getData('respShopAwardInfo')).toEqual({ a: 1 });
    controller.init();
    expect(controller.getData('respShopAwardInfo')).toBeNull();
  });
});

it('takes the relief once a second, and counts it only when it was granted', () => {
  const granted = vi.fn();
  answers = [
    'respBankruptcyAward|"flag":0,"info":{"totalCount":3,"curCount":1}',
    '', // the player's new gold
    'respBankruptcyAward|"flag":1',
  ];
  controller.onReqBankruptcy(undefined, granted);
  vi.advanceTimersByTime(200);
  controller.onReqBankruptcy(undefined, granted);
  vi.advanceTimersByTime(1000);
  controller.onReqBankruptcy(undefined, granted);
  vi.advanceTimersByTime(500);
  expect(sent.map(({ type }) => type)).toEqual([7763, 7763]);
  expect([granted.mock.calls.length, HallData.getBrokenApplyCount()]).toEqual([1, 2]);
});

it('claims anew what was claimed without an answer', () => {
  const taken = vi.fn();
  const claim = () => controller.claim({ reqType: 'vip' }, 7807, undefined, taken);
  claim();
  vi.advanceTimersByTime(10_000);
  claim();
  expect(sent).toHaveLength(1);
  vi.advanceTimersByTime(10_000);
  expect(taken).not.toHaveBeenCalled();
  answers = ['respVipInfo|{"lv":3}'];
  claim();
  vi.advanceTimersByTime(30_000);
  expect([sent.length, taken.mock.calls.length]).toEqual([2, 1]);
});

it('fetches the score of the audition', () => {
  answers = ['MatchScoreInfo|matchscore=12;', 'MatchScoreInfo|name=[[x]];'];
  controller.onReqAuditionMatch();
  expect([sent[0].data, sent[0].gameid, UserData.auditionMatchScore]).toEqual(['', 42059, 12]);
  controller.onReqAuditionMatch();
  expect(UserData.auditionMatchScore).toBe(0);
});

it('helps new players only in some games', () => {
  const help = vi.fn();
  answers = ['respXinRenBuZhuInfo|{"nCountDown":9}'];
  expect([controller.onReqXinRenBuzhuInfo(42059), controller.onReqXinRenBuzhuInfo(42038, help)]).toEqual([
    false,
    true,
  ]);
  expect([sent.length, help.mock.calls, HallData.getData('respXinRenBuZhuInfo')]).toEqual([
    1,
    [[{ nCountDown: 9 }]],
    { nCountDown: 9 },
  ]);
});

it.each([
  [4500, ['respUploadFupan|', 'respUploadFupan|', 'respUploadFupan|'], [2000, 2000, 500]],
  [4500, ['respUploadFupan|', 'respFull|'], [2000, 2000]],
  [0, ['respUploadFupan|'], [0]],
])('uploads a replay of %i characters, answered with %j, in pieces of %j', (length, replies, pieces) => {
  answers = replies;
  controller.reqUploadRecord('x'.repeat(length));
  const total = Math.ceil(length / 2000);
  expect(sent.map(({ data }) => data)).toEqual(
    pieces.map((size, i) => `cmdid=1;index=${i + 1};total=${total};data='${'x'.repeat(size)}'`),
  );
});
