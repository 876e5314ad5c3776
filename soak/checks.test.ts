/*
 * Tests the soak checks against a lobby on a real canvas: labels, waits and purses are put on the
 * screen, and each check must name just the faults planted there. Harmless look-alikes stand
 * beside the faults, so a check that reports too much fails as well. The last group covers errors
 * that never reach the caller.
 */
import { describe, expect, it, onTestFinished } from 'vitest';
import { Component, component, Label, Node } from '#engine';
import { canvas } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { showWaiting } from '#framework/ui/waiting';
import { Purses } from '#lobby/base/offer/index';
import { play, useLobby } from '#lobby/lobby.fixture';
import { brokenTexts, falseNews, lastingWaits, wrongInPurse } from './checks';
import { misread } from './tables/Reading';
import { watchErrors } from './watchErrors';

const lobby = useLobby();

function show(text: string, name = 'text'): Node {
  const node = new Node(name);
  node.addComponent(Label, { text });
  canvas().addChild(node);
  return node;
}

it('finds the texts in which a value is missing, if they can be seen', () => {
  const broken = [
    'undefined金币',
    '剩余NaN天',
    '你好，null',
    '[object Object]',
    '第{0}名',
    '共%d局',
    '1e+21万',
  ];
  // The last three come close to the pattern but must pass: in "100%金币" no s or d follows the
  // percent sign, "{ 甲 }" has spaces inside its braces, and "28.65万" has no exponent.
  for (const text of [...broken, '100%金币', '{ 甲 }', '28.65万']) show(text);
  show('undefined', 'hidden').active = false;
  expect(brokenTexts()).toEqual(broken.map(text => `Canvas/text: ${text}`));
});

it('tells a wait that ends from one that is renewed for good', async () => {
  const pass = (seconds: number) => play(seconds * 1000);
  showWaiting('', 3);
  await pass(1);
  expect(await lastingWaits(pass, 5)).toEqual([]);
  showWaiting('', 3);
  // A renewal every 2 seconds comes before the 3 are over, so the layer still stands after all
  // five polls.
  setInterval(() => showWaiting('', 3), 2000);
  await pass(1);
  expect(await lastingWaits(pass, 5)).toEqual(['waitingLayer']);
});

it.each([
  [false, ['尝试第1次重连中', '网络不稳定，请稍候...', 'waitingLayer']],
  [true, ['尝试第1次重连中']],
])('knows what is false on a sound link, be it slow (%s) or not', async (isSlow, told) => {
  for (const text of ['尝试第1次重连中', '网络不稳定，请稍候...', '快速开始']) show(text);
  showWaiting('加载中~');
  await play(100);
  // On a slow line the unstable network text and the open wait are left out, but the reconnecting
  // text still counts.
  expect(falseNews(isSlow)).toEqual(told);
});

it('holds every purse on the screen against the servers', () => {
  for (const _ of ['the lobby', 'the shop']) canvas().addChild(Purses({}).build());
  expect(wrongInPurse(lobby.player)).toEqual([]);
  canvas().children.at(-1)!.getComponentInChildren(Label)!.text = '20万';
  lobby.player.diamonds = 8;
  // Only the last purse had its gold text changed, while the new diamond count contradicts both
  // purses, hence one line for gold and two for diamonds.
  expect(wrongInPurse(lobby.player)).toEqual([
    '20万 gold for 28.65万',
    '388 diamonds for 8',
    '388 diamonds for 8',
  ]);
});

it('compares the seats that are taken, and the cards while there are any', () => {
  const shown = { money: ['5000', '3万', null], stakes: { base: '10' }, cards: { counts: [27, 27] } };
  // A null seat, a missing stake or missing cards on the expected side are not compared, so "3万"
  // and base "10" raise nothing.
  expect(misread(shown, { money: ['5000', null, null], stakes: {} })).toEqual([]);
  expect(
    misread(shown, { money: ['4990', '3万', null], stakes: { base: '20' }, cards: { counts: [27, 25] } }),
  ).toEqual([
    'money of 0: "5000" for "4990"',
    'base: "10" for "20"',
    'cards: {"counts":[27,27]} for {"counts":[27,25]}',
  ]);
});

describe('an error is noticed', () => {
  const planted = new TypeError('planted');
  const fail = () => {
    throw planted;
  };

  @component('Failing')
  class Failing extends Component {
    override start = fail;
  }

  it.each<[string, () => unknown]>([
    ['that the engine catches', () => show('').addComponent(Failing)],
    ['that a chain of the UI manager catches', () => pfbm.async().cb(fail)],
    ['in a promise that nobody awaits', () => void Promise.resolve().then(fail)],
  ])('%s', async (_, cause) => {
    const thrown: unknown[] = [];
    onTestFinished(watchErrors(error => thrown.push(error)));
    cause();
    // The rejected promise fails only after cause() has returned, so time must pass before the
    // list is read.
    await play(100);
    expect(thrown).toEqual([planted]);
  });
});
