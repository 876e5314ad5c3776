import { bundles } from 'virtual:bundles';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { testBundle } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import type { World } from '../../practice/gateway/World';
import { openFeature } from './base/screens/openFeature';
import { isOpen, play, textsIn, until, useLobby } from './lobby.fixture';

const [hall, login] = await Promise.all([bundles.hall(), bundles.loadingUI()]);
const lobby = useLobby();

beforeEach(() => {
  testBundle('loadingUI', login.entries);
  testBundle('hall', hall.entries);
  pfbm.findPrefabName();
});

/** The screens that ask the servers for what they show. */
const SCREENS = [
  'vipInfo',
  'monthCardLayer',
  'daySaleCharge',
  'userInfo',
  'Mail',
  'feedback',
  'aiHead',
  'Task',
  'dailySignIn',
  'hourLoginAward',
  'fuLiLayer',
  'NewPlayerAward',
  'attractTask',
  'natureBackTask',
  'activityLayer',
  'luckyBoxLayer',
  'shakeLayer',
  'playAwardLayer',
  'huiKuiAct',
  'rivEvivEdavLayer',
  'TreasureView',
] as const;

const pagesSay = (text: string) => () =>
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(text));

const MISHAPS: Record<string, (world: World) => void> = {
  'no answer comes': world => {
    vi.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('no route'));
    world.intercept = () => true;
  },
  'a page is no JSON': pagesSay('<html>'),
  'a page has null for data': pagesSay('{"code":0,"data":null}'),
  'a page has nothing in its data': pagesSay('{"code":0,"data":{}}'),
  'every message comes twice': world => {
    const link = world.players.all[0].links.lobby!;
    const send = link.send.bind(link);
    link.send = message => void [send(message), send(message)];
  },
};

describe.each(Object.entries(MISHAPS))('when %s', (_, spoil) => {
  it.each(SCREENS)('%s throws nothing, shows no broken text and leaves no wait', async screen => {
    spoil(lobby.world);
    const shown = vi.fn();
    openFeature(screen).cb(shown);
    await play(2000);
    expect(shown).toHaveBeenCalled();
    await until(() => !isOpen('waitingLayer') && !isOpen('forbidLayer'));
    // Some close themselves when they have nothing to show.
    const texts = isOpen(screen) ? textsIn(screen) : [];
    expect(texts.filter(text => /undefined|NaN|\[object/.test(text))).toEqual([]);
    const logged = [console.warn, console.error].flatMap(log => vi.mocked(log).mock.calls.flat());
    expect(logged.filter(one => one instanceof TypeError || one instanceof RangeError)).toEqual([]);
  });
});
