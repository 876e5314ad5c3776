import { describe, expect, it, vi } from 'vitest';
import { audiomanager } from '#framework/sound/audiomanager';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { fillRooms } from '#gallery/rooms';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { isOpen, play, press, textIn, textsIn, ui, useLobby } from '#lobby/lobby.fixture';
import { UpdateManager } from '#platform/update/index';
import { UserData } from '#session/userData';
import { trialClip } from './dialects';
import { downRemotePack } from './downRemotePack';
import { qualifications } from './panels/notices';
import { version } from './panels/PanelScreens';
import { firstRules } from './rulesPage';
import full from './SettingLayerScreen';
import skin from './SettingLayerSkinScreen';
import { SettingLayer } from './settingLayer';
import type { SettingsView } from './settingsView';

it.each([
  [0, 'WZH/Women/dan_3'],
  [0.6, 'WZH/Women/shier_10'],
  [0.999, 'WZH/Women/liandui'],
])('draws the trial phrase at %f', (chance, clip) => {
  expect(trialClip(2, () => chance)).toBe(`res/sound/Dialect/${clip}`);
});

it.each([
  [undefined, [42038, 42228], 42228],
  [undefined, [42092, 42038], 42038],
  [undefined, [42092], 42092],
  [99001, [42061], 42038],
  [42061, [42228], 42061],
])('begins the rules wanted for %s, of the games %j, with %i', (wanted, games, first) => {
  expect(firstRules(wanted, game => games.includes(game))).toBe(first);
});

it("prefers the channel type's own qualification, and skips games without any", () => {
  const game = { ...GameInfoList[42038]!, versionNumber: '甲' };
  const games = [{ ...game, versionNumber_7: '乙' }, undefined, { ...game, versionNumber: null }, game];
  expect(qualifications(games, 7)).toBe('乙\r\n\r\n甲\r\n\r\n');
});

let lastPlayer = 500;

async function open(): Promise<void> {
  pfbm.async().ui('settingLayer').show().autoTop();
  await play();
}

describe.each([
  ['SettingLayer', full],
  ['SettingLayer_commonSkin', skin],
])('%s', (name, settingLayer) => {
  useLobby({ settingLayer });
  const view = () => ui('settingLayer').getComponent(name) as SettingsView;

  it("resets the dialect at each player's first opening, and keeps it afterwards", async () => {
    const reopened = async () => {
      await press('settingLayer', 'btnClose');
      await open();
      return [audiomanager.getDubs(), view().Button_LanguageList.findIndex(chip => chip.isChecked)];
    };
    await open();
    await press('settingLayer', '金华话');
    await press('settingLayer', 'trial5');
    expect(await reopened()).toEqual([3, 3]);
    UserData.numid = ++lastPlayer;
    expect(await reopened()).toEqual([0, 0]);
  });

  it('shows the switches as they are stored, also when the music could not be switched', async () => {
    vi.spyOn(sound, 'switchMusic').mockImplementation(() => {});
    sound.setEffectsOpen(true);
    await open();
    await press('settingLayer', 'Node_music');
    await press('settingLayer', 'Node_effect');
    expect([view().Node_music.isChecked, view().Node_effect.isChecked]).toEqual([true, false]);
    expect(sound.getEffectsOpen()).toBe(false);
  });
});

describe('the full settings', () => {
  useLobby({ settingLayer: full, setVersionLayer: version });
  const view = () => ui('settingLayer').getComponent(SettingLayer)!;

  it('turn the voice on with the choice of a dialect', async () => {
    await open();
    await press('settingLayer', 'Node_language');
    expect(audiomanager.getAudioEnable()).toBe(false);
    await press('settingLayer', '丽水话');
    expect([audiomanager.getAudioEnable(), view().Node_language.isChecked]).toEqual([true, true]);
  });

  it("offer the rules of the lobby's games alone", async () => {
    vi.spyOn(lobbyGameListController, 'getIsLiveGameid').mockImplementation(
      id => id === 42038 || id === 42092,
    );
    await open();
    view().onCheckPanel('Toggle2', 42092);
    const shown = view().rulesPage.toggleContainer_rule.filter(tab => tab.enabledInHierarchy);
    expect(shown.map(tab => [tab.node.name, tab.isChecked])).toEqual([
      ['rule42038', false],
      ['rule42092', true],
    ]);
  });

  it('keep the account while something is installed', async () => {
    vi.spyOn(UpdateManager.getInstance(), 'isUpdating').mockReturnValue(true);
    await open();
    await press('settingLayer', 'Toggle3');
    await press('settingLayer', '切换账号');
    expect(textIn('messageBox1')).toBe('请等待游戏安装队列全部安装完毕再进行操作哦~');
  });

  it('say where permissions are changed when the host has no page for them', async () => {
    await open();
    await press('settingLayer', 'Toggle3');
    await press('settingLayer', '权限更改');
    expect(textIn('messageSimpleBox')).toBe('请在浏览器或系统的设置中更改权限');
  });

  it('clear the cache, and restart only on a second yes', async () => {
    const updates = UpdateManager.getInstance();
    const clear = vi.spyOn(updates, 'clearAllLocalFile').mockImplementation(() => {});
    const restart = vi.spyOn(updates, 'restart').mockImplementation(() => {});
    await open();
    await press('settingLayer', 'Toggle3');
    await press('settingLayer', '清理缓存');
    await press('messageBox2', '确定');
    expect([clear.mock.calls.length, restart.mock.calls.length]).toEqual([1, 0]);
    await press('messageBox2', '确定');
    expect([restart.mock.calls.length, isOpen('messageBox2')]).toEqual([1, false]);
  });

  it('list the versions of the lobby and of the games that have rooms, two a line', async () => {
    fillRooms();
    const games = [42038, 1, 42092].map(gameid => ({ ...HallData.getGameListConfig()[0], gameid }));
    vi.spyOn(HallData, 'getGameListConfig').mockReturnValue(games);
    await open();
    await press('settingLayer', 'Toggle4');
    await press('settingLayer', '应用版本');
    expect(textsIn('setVersionLayer').at(-1)).toMatch(/^大厅:[\d.]+ \| [^|]+:[\d.]+\r\n[^|]+:[\d.]+$/);
    const sounds = vi.spyOn(sound, 'playEffect');
    await press('setVersionLayer', 'btnClose');
    expect([isOpen('setVersionLayer'), sounds.mock.calls.length]).toEqual([false, 0]);
  });

  it.each([
    ['hall', '', 'ok'],
    ['nowhere', '确定', 'fail'],
    ['nowhere', '取消', 'cancel'],
  ])('fetch the bundle %s at "%s": %s', async (bundle, answer, outcome) => {
    const done = vi.fn();
    downRemotePack(bundle, '下载吗？', '下载中', done);
    await play();
    if (answer) await press('messageBox2', answer);
    expect([done.mock.calls, isOpen('waitingLayer')]).toEqual([[[outcome]], false]);
  });
});
