import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type Prefab, RichText } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { HallData } from '#lobby/base/data/hallData';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import awardBox from '../../../base/boxes/AwardBoxScreen';
import gameZDSKLayer from './GameZDSKLayerScreen';
import guideGame42205Screen from './GuideGame42205Screen';
import type { guideGame42205 } from './guideGame42205';
import type { GuideTask } from './guideTask';
import ruleLayerScreen from './RuleLayerScreen';
import ruleLobby from './RuleLobby42225Screen';
import type { ruleLayer } from './ruleLayer';

const requests = vi.spyOn(lobbyAwardController, 'onReqLobbyAward');
const claims = vi.spyOn(lobbyAwardController, 'claim').mockReturnValue();
const jumps = vi.spyOn(lobbyToolUtil, 'jumpOtherLayer');

useHeadlessEngine();
beforeEach(() => {
  muteConsole('log', 'warn');
  requests.mockReset();
  jumps.mockReset();
  openLobby({ awardBox, gameZDSKLayer, guideGame42205: guideGame42205Screen, ruleLobby_42225: ruleLobby });
});
afterEach(() => {
  pfbm.releaseAll();
  HallData.setGameListConfig([]);
});

const open = async (name: string) => {
  pfbm.async().ui(outsideName(name)).show().autoTop();
  await pass(50);
};

describe('the tasks of a game', () => {
  const view = () => pfbm.asyncSp<guideGame42205>('guideGame42205') as guideGame42205;
  const answer = (name: string, data: object) =>
    lobbyAwardController.HandleMsg(`respSkGuideGame42205_${name}`, data);
  const stage = { cnt: 30, max: 5, award: 2000, lvl: 2, awardlvl: 1 };
  const info = { alive: 1, play: stage, win: { ...stage, cnt: 2 }, ctcnt: { ...stage, awardlvl: 2 } };

  const rowOf = ({ LabelTaskInfo, LabelAward, ButtonGetAward, ButtonGoto }: GuideTask) => [
    `${LabelTaskInfo.text} ${LabelAward.text}`,
    ButtonGetAward.node.active && (ButtonGetAward.interactable ? 'claim' : 'paid'),
    ButtonGoto.active && 'go',
  ];
  const rows = () => {
    const { taskPlayCntItem, taskWinCntItem, taskCartTypeItem } = view();
    return [taskPlayCntItem, taskWinCntItem, taskCartTypeItem].map(rowOf);
  };

  it('show how far the player is, and stay as they were when they are over', async () => {
    await open('guideGame42205');
    expect(requests.mock.calls).toEqual([[{ cmdid: 1 }, 7827]]);
    answer('getInfo', info);
    const shown = rows();
    expect(shown).toEqual([
      ['在游戏中对局5局(5/5) x2000', 'claim', false],
      ['在游戏中胜利5局(2/5) x2000', false, 'go'],
      ['和1600倍及以上牌型5局(5/5) x2000', 'paid', false],
    ]);
    answer('getInfo', { ...info, alive: 0, win: stage });
    expect(rows()).toEqual(shown);
  });

  it('are paid in gold, or not', async () => {
    const refresh = vi.spyOn(playerGameDataController, 'reqNewGameInfo').mockImplementation(() => {});
    await open('guideGame42205');
    answer('getInfo', info);
    await tap(view().taskPlayCntItem.ButtonGetAward.node);
    expect([claims.mock.lastCall, textIn('waitingLayer', 'LabelWait')]).toEqual([
      [{ cmdid: 2, key: 'play' }, 7827],
      '正在领取奖励~',
    ]);
    answer('getAward', { flag: 2 });
    await pass(20);
    expect([textIn('messageSimpleBox'), pfbm.isShow('waitingLayer')]).toEqual(['未满足任务条件！', false]);

    answer('getAward', { flag: 1, award: 2000 });
    await pass(500);
    expect(ui('awardBox').find('items')?.getComponentInChildren(RichText)?.text).toContain('x2000');
    expect([requests.mock.lastCall, refresh.mock.calls.length]).toEqual([[{ cmdid: 1 }, 7827], 0]);
    await tap(ui('awardBox'));
    expect(refresh).toHaveBeenCalledOnce();
  });
});

it('recommends a game, and opens it', async () => {
  await open('gameZDSKLayer');
  await tap(ui('gameZDSKLayer').find('btn-gold')!);
  expect([jumps.mock.calls, pfbm.isShow('gameZDSKLayer')]).toEqual([[[{ gameid: 42228 }]], false]);
});

it('shows how a game is played at every opening, and its combinations on a tab', async () => {
  const part = (name: string) => ui('ruleLobby_42225').find(name)!;
  const shown = () => ['ZW_WanFan_Layer', 'ZW_PaiXing_Layer'].filter(name => part(name).active);
  await open('ruleLobby_42225');
  await pass(500);
  await tap(part('ZW_Btn_PaiXing'));
  expect(shown()).toEqual(['ZW_PaiXing_Layer']);
  await tap(part('btnClose'));
  await open('ruleLobby_42225');
  expect(shown()).toEqual(['ZW_WanFan_Layer']);
});

describe('the rules of the games', () => {
  const view = () => pfbm.asyncSp<ruleLayer>('ruleLayer') as ruleLayer;
  const openRules = async (...games: number[]) => {
    const picture = (id: string) => ({
      path: `res/texture/rule/txt_rule_${id}`,
      kind: 'picture' as const,
      picture: { width: 760, height: 480, source: { url: '' } },
    });
    testBundle('commonSkin', [
      { path: 'res/ui/ruleLayer', kind: 'prefab', content: ruleLayerScreen as Prefab },
      ...['4000', '42092'].map(picture),
    ]);
    pfbm.findPrefabName();
    HallData.setGameListConfig(games.map(gameid => ({ gameid })));
    await open('ruleLayer');
  };
  const picture = () => view().item.frame?.path;
  const tabs = () => view().toggleGroup.filter(({ node }) => node.active);

  it('are those of the games in the lobby', async () => {
    await openRules(42092, 42061);
    expect(tabs().map(tab => view().toggleGroup.indexOf(tab))).toEqual([1, 3]);
    expect(picture()).toContain('txt_rule_4000');
    await tap(tabs()[1].node);
    expect([picture(), tabs()[0].isChecked]).toEqual([expect.stringContaining('txt_rule_42092'), false]);
  });

  it.each([
    [42092, '42092'],
    [42059, '4000'],
  ])('begin with those of game %d, if it has any here', async (game, shown) => {
    await openRules(42092, 42061);
    pfbm.async().ui('ruleLayer').close();
    await pass(50);
    pfbm.async().ui('ruleLayer').show().callFun('beginWith', game);
    await pass(50);
    expect(picture()).toContain(`txt_rule_${shown}`);
  });

  it('are none without such a game', async () => {
    await openRules(99001);
    expect([tabs(), picture()]).toEqual([[], undefined]);
  });
});
