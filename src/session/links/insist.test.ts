import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import type { PracticeLink } from '../../../practice/link/PracticeLink';
import { LoginType, UserType } from '../login/codes';
import { answerOf, until, useGateway } from '../login/gateway.fixture';
import { LoginManager } from '../login/LoginManager';
import { endVisit } from '../visit';
import { insist } from './insist';

const { ReportSRSErr } = SrsProtocol;
const test = useGateway();
const manager = LoginManager.getInstance();

/** What was asked, and how the player was told that it is no use. */
let asked: ((answer: string) => void)[];
let notices: object[];
const ask = (heard: (answer: string) => void) => void asked.push(heard);

/** The gateway needs a few turns to answer the link's heartbeats. */
const TURNS = 10;
async function pass(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed++) {
    vi.advanceTimersByTime(1000);
    for (let turn = 0; turn < TURNS; turn++) await new Promise(setImmediate);
  }
}

async function logIn(): Promise<PracticeLink> {
  await answerOf(done => manager.login(LoginType.account, null, done, UserType.identify));
  return test.gateway.link;
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  asked = [];
  notices = [];
  LoginManager.onNew('RE_CONNECT_UI', ({ success, isLast }) => isLast && notices.push({ success }));
});
afterEach(endVisit);

it('asks every five seconds, and hears the first answer alone', async () => {
  await logIn();
  const answer = vi.fn();
  insist({ ask, answer });
  await pass(5);
  expect(asked).toHaveLength(2);
  asked[1]('a');
  asked[0]('b');
  await pass(60);
  expect([answer.mock.calls, asked.length, notices]).toEqual([[['a']], 2, []]);
});

it('waits for the login, asks at once on each new link, and counts no time without one', async () => {
  insist({ ask });
  await pass(60);
  expect(asked).toEqual([]);
  for (let links = 1; links <= 3; links++) {
    if (links === 1) await logIn();
    else test.gateway.link.drop();
    await until(() => asked.length === links);
    await pass(4);
  }
  expect(notices).toEqual([]);
});

it('tells the player once of a server that does not answer, and still takes the answer', async () => {
  await logIn();
  const answer = vi.fn();
  insist({ ask: () => {}, patience: Infinity });
  await pass(90);
  insist({ ask, answer });
  await pass(29);
  expect(notices).toEqual([]);
  await pass(90);
  expect(notices).toEqual([{ success: false }]);
  asked.at(-1)!('late');
  expect(answer).toHaveBeenCalledExactlyOnceWith('late');
});

it.each<[string, number, () => void]>([
  ['at once after a login elsewhere', 1, () => test.gateway.link.send(new ReportSRSErr({ flag: 4 }))],
  ['at once when he is refused', 1, () => Object.assign(test.gateway, { refusal: { flag: 72 } })],
  ['not while there is hope', 0, () => void test.gateway.close()],
])('tells him %s', async (_, count, happen) => {
  const link = await logIn();
  const { connect } = manager.loginComp!;
  happen();
  link.drop();
  await until(() => !connect!.socket);
  notices = [];
  insist({ ask });
  expect([notices.length, asked.length]).toEqual([count, 0]);
});

it.each<[string, (question: { isOver: boolean }, stop: () => void) => void]>([
  ['the player goes', endVisit],
  ['the view has gone', question => Object.assign(question, { isOver: true })],
  ['it is stopped', (_, stop) => stop()],
])('is over when %s', async (_, end) => {
  await logIn();
  const timers = vi.getTimerCount();
  const question = { isOver: false };
  const answer = vi.fn();
  end(question, insist({ ask, answer, isOver: () => question.isOver }));
  asked[0]('late');
  await pass(60);
  expect([asked.length, answer.mock.calls, notices, vi.getTimerCount()]).toEqual([1, [], [], timers]);
});
