import { bundles } from 'virtual:bundles';
import { expect, it, vi } from 'vitest';
import { localStore, Toggle } from '#engine';
import { tapOn, testBundle } from '#engine/testing';
import { BundleUtil } from '#framework/bundles/bundleUtil';
import { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { ME } from '../../model/script.fixture';
import { MANDARIN_BUNDLE } from '../../model/sounds/voices';
import { ENUM_DIALECT_TYPE as KIND } from '../../model/tiles/Constants';
import { isSeen, nodeAt, textsIn, useSeatedTable } from '../seated.fixture';

const mandarin = await bundles[MANDARIN_BUNDLE]();

const { pass, press, sent } = useSeatedTable();

const LANGUAGES = 'toggleContainer_language';
const VOICES = 'toggleContainer_sex';

const stored = () => ['AudioSex', 'AudioLanguage'].map(key => localStore.getItem(key + ME.numid));
const kindsSent = () => sent(GL.msgDialectType).map(({ nType }) => nType);

async function open(button: 'settingBtn' | 'ruleBtn'): Promise<void> {
  await press('menuBtn');
  await press(button);
  await pass(500);
}

async function tick(group: string, place: number): Promise<void> {
  tapOn(nodeAt(group, `Toggle${place}`));
  await pass(300);
}

it('sends a new voice when the settings close', async () => {
  await open('settingBtn');
  expect([stored(), isSeen('waitingLayer')]).toEqual([['0', '1'], false]);
  await tick(VOICES, 4);
  await press('helpLayer', 'btnClose');
  expect(kindsSent()).toEqual([KIND.TYPE_DIALECT_WOMAN, KIND.TYPE_DIALECT_MAN_OLD]);
});

it('folds a second voice into the first of its sex for Mandarin', async () => {
  testBundle(MANDARIN_BUNDLE, mandarin.entries);
  await open('settingBtn');
  await tick(VOICES, 4);
  await tick(LANGUAGES, 1);
  expect([stored(), textsIn(VOICES)]).toEqual([
    ['1', '0'],
    ['配音', '女声', '男声'],
  ]);
  await tick(LANGUAGES, 2);
  expect(textsIn(VOICES)).toContain('男声二');
});

it.each([
  ['is not there', 1, null],
  ['fails to load', 0, new Error('cut')],
] as const)('goes back to the dialect, unasked, when a stored Mandarin %s', async (_, state, error) => {
  vi.spyOn(BundleUtil, 'isNeedDownBundle').mockImplementation((_name, answer) => answer(state, error));
  localStore.setItem(`AudioLanguage${ME.numid}`, '0');
  await open('settingBtn');
  expect([stored()[1], isSeen('messageBox2')]).toEqual(['1', false]);
  expect(nodeAt(LANGUAGES, 'Toggle2').getComponent(Toggle)!.isChecked).toBe(true);
});

it('asks before a download, and stays with the dialect on a no', async () => {
  vi.spyOn(BundleUtil, 'isNeedDownBundle').mockImplementation((_name, answer) => answer(1));
  await open('settingBtn');
  await tick(LANGUAGES, 1);
  expect(textsIn('messageBox2')).toContain('是否下载普通话音频资源包？');
  await press('messageBox2', 'btnClose');
  expect(stored()[1]).toBe('1');
});

it('opens on the rules from the rules button', async () => {
  await open('ruleBtn');
  expect([isSeen('settingsPage'), textsIn('label_rule')[0]]).toEqual([
    false,
    expect.stringContaining('136张'),
  ]);
  await tick('toggleContainer_rule', 2);
  expect(textsIn('label_rule')[0]).toContain('三财飘（16倍）');
  expect(isSeen('noRule')).toBe(false);
  await tick('toggleContainer_rule', 3);
  expect([textsIn('label_rule'), isSeen('noRule')]).toEqual([[], true]);
});
