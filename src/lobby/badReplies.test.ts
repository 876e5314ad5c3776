import { describe, expect, it, onTestFinished, vi } from 'vitest';
import type { World } from '../../practice/gateway/World';
import { brokenTexts, lastingWaits } from '../../soak/checks';
import { watchErrors } from '../../soak/watchErrors';
import { openFeature } from './base/screens/openFeature';
import { huiKuiActController } from './features/activities/feedback/huiKuiActController';
import { Line } from './features/activities/feedback/lines';
import { ITEM_TYPE } from './features/contests/audition/config';
import { HelpPage } from './features/contests/online/helpTexts';
import { play, textsIn, until } from './lobby.fixture';
import { useWholeLobby } from './wholeLobby.fixture';

const lobby = useWholeLobby();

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
  'auditionRankLayer',
  'auditionHelpLayer',
  'historyRankLayer',
  'shuangKouRankLayer',
  'shuangKouHelpLayer',
  'shuangKouCertLayer',
  'daJiangSai',
  'ExchangeLayer',
] as const;

/** What the openers of some screens call, and without which these ask nothing. */
const FIRST_CALLS: Partial<Record<(typeof SCREENS)[number], () => unknown>> = {
  auditionRankLayer: () => openFeature('auditionRankLayer').callFun('onRestData'),
  auditionHelpLayer: () =>
    openFeature('auditionHelpLayer').callFun('onCheckPanel', ITEM_TYPE.TYPE_AWARD_CONF),
  historyRankLayer: () => openFeature('historyRankLayer').callFun('onRestData'),
  shuangKouHelpLayer: () => openFeature('shuangKouHelpLayer').callFun('showLayer', HelpPage.registration),
};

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
    const link = world.players.present[0].links.lobby!;
    const send = link.send.bind(link);
    link.send = message => void [send(message), send(message)];
  },
};

describe.each(Object.entries(MISHAPS))('when %s', (_, spoil) => {
  it.each(SCREENS)('%s throws nothing, shows no broken text and leaves no wait', async screen => {
    const thrown: unknown[] = [];
    onTestFinished(watchErrors(error => thrown.push(error)));
    spoil(lobby.world);
    const shown = vi.fn();
    openFeature(screen).cb(shown);
    FIRST_CALLS[screen]?.();
    await play(2000);
    expect(shown).toHaveBeenCalled();
    expect(await lastingWaits(seconds => play(seconds * 1000), 10)).toEqual([]);
    expect([...brokenTexts(), ...thrown]).toEqual([]);
  });
});

/** Words that come with the answer alone. */
const QUESTIONS: Record<string, [ask: () => unknown, screen: string, words: string]> = {
  'the thanks for a charge': [
    () => {
      Object.assign(lobby.player, { account: 'anna' });
      huiKuiActController.known.activities = [{ amid: Line.charge, red: 0 }];
      openFeature('huiKuiAct');
    },
    'huiKuiAct',
    '30元',
  ],
  'the prize match': [() => openFeature('daJiangSai'), 'daJiangSai', '限定礼包'],
};

it.each(Object.entries(QUESTIONS))(
  '%s is there when the network is back',
  async (_, [ask, screen, words]) => {
    const pages = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('no route'));
    lobby.world.intercept = () => true;
    ask();
    await play(1000);
    pages.mockRestore();
    lobby.world.intercept = () => false;
    lobby.player.links.lobby!.drop();
    await until(() => textsIn(screen).includes(words));
  },
);
