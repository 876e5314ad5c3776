import { describe, expect, it, vi } from 'vitest';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { Closable } from '#framework/views/closable';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { openFeature } from '#lobby/base/screens/openFeature';
import { findOn } from '#lobby/hands.fixture';
import { isOpen, play, press, ui } from '#lobby/lobby.fixture';
import { useWholeLobby } from '#lobby/wholeLobby.fixture';
import { ReqAwardInfo, RespAwardInfo } from '#net/services/toolMessages';
import { UserData } from '#session/userData';
import { addressOf } from '../../../practice/features/exchange/address';
import { openWaits } from '../../../soak/checks';
import { type Asker, askers } from './askers.fixture';
import { exchangeData } from './exchange/model/exchangeController';

const lobby = useWholeLobby();

const BOXES = ['messageBox1', 'messageBox2', 'messageBoxTip', 'messageBoxSpecial'];
const isThere = (screen: string): boolean => isOpen(screen) && !!ui(screen);

/** Brings the player to the button, past whatever the last attempt has left on his screen. */
async function comeTo({ open, taps: [screen, button], isOnce }: Asker): Promise<void> {
  expect(openWaits()).toEqual([]);
  for (const box of BOXES.filter(isThere)) pfbm.closeView(outsideName(box));
  if (isOnce && isThere(screen)) {
    expect(findOn(screen, button), 'it seems to be granted').toBeTruthy();
    leave(screen);
  }
  if (!isThere(screen)) await open(lobby);
  await play(1000);
  expect(findOn(screen, button), `"${button}" in ${screen}`).toBeTruthy();
}

const leave = (screen: string): void =>
  pfbm.instance(outsideName(screen))?.getComponent(Closable)?.onBtnClose();

/** As with the phone's back key, which ends the wait first. */
function leaveWaiting(screen: string): void {
  hideWaiting();
  leave(screen);
}

const REFUSAL = '{"code":7,"message":"请稍后再试"}';

/** Answers what the taps ask the servers for. These refuse it, when the player has done something else meanwhile. */
async function ask({ taps, refusal }: Asker, meanwhile = () => {}): Promise<string | undefined> {
  let question: string | undefined;
  let refuse = () => {};
  const isFirst = (name: string) => question === undefined && !!(question = name);

  const { fetch } = globalThis;
  const pages = vi.spyOn(globalThis, 'fetch').mockImplementation((...request) => {
    if (!isFirst(new URL(String(request[0])).pathname)) return fetch(...request);
    return new Promise(done => (refuse = () => done(new Response(REFUSAL))));
  });
  lobby.world.intercept = (message, link) => {
    if (!(message instanceof ReqAwardInfo) || !isFirst(`script ${message.type}`)) return false;
    refuse = () => link.send(new RespAwardInfo({ askid: message.askid, error_code: 0, msg: refusal }));
    return true;
  };

  const [screen, button, ...answers] = taps;
  await press(screen, button);
  for (const answer of answers) await press(BOXES.find(box => isThere(box) && findOn(box, answer))!, answer);
  meanwhile();
  refuse();
  await play(2000);
  pages.mockRestore();
  lobby.world.intercept = () => false;
  return question;
}

describe.each(Object.entries(askers))('%s can be asked for again', (_, asker) => {
  it.each([
    ['after a refusal', () => {}],
    ['when the screen was closed before the answer', () => leaveWaiting(asker.taps[0])],
  ])('%s', async (_, meanwhile) => {
    await comeTo(asker);
    const question = await ask(asker, meanwhile);
    expect(question).toBeDefined();
    await comeTo(asker);
    expect(await ask(asker)).toBe(question);
  });
});

it.each([
  ['userInfo', () => UserData.isFirstChangeNickname],
  ['ExchangeLayer', () => exchangeData.selfInfoData.rname],
  ['ZhuXiao', () => findOn('ZhuXiao', 'ZW_ZhuXiao')],
])('"%s" learns what it needs though the first answer is lost', async (screen, known) => {
  addressOf(lobby.player).rname = '林小岚';
  const pages = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('lost'));
  openFeature(outsideName(screen));
  await play(1000);
  expect([pages.mock.calls.length > 0, !!known()]).toEqual([true, false]);
  pages.mockRestore();
  await play(6000);
  expect(known()).toBeTruthy();
});
