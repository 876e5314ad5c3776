import { component, fields, Node, Sprite, Toggle } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { audiomanager } from '#framework/sound/audiomanager';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPropController } from '#lobby/base/props/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { fullPages } from './agreementPages';
import { lobbyBackground, openBackgroundShop, showBackground, tableBackground } from './backgrounds';
import { downRemotePack } from './downRemotePack';
import { RulesPage } from './rulesPage';
import { isInLobby, SettingsView } from './settingsView';

const ACCOUNT_TAB = 'Toggle3';

/** The settings in four tabs: sound and backgrounds, the games' rules, the account, the agreements. */
@activeUIEmit
@component('SettingLayer')
export class SettingLayer extends fields(SettingsView, {
  toggleContainer: [Toggle],
  Panel_Muen: [Node],
  Node_language: Toggle,
  /** The female voice, then the male one. */
  toggleContainer_sex: [Toggle],
  rulesPage: RulesPage,
  NodeLobbyParentBg: Node,
  NodeLobbyBg: Sprite,
  NodeTableBg: Sprite,
}) {
  protected readonly pages = fullPages;
  readonly downRemotePack = downRemotePack;

  override hears() {
    return {
      ...super.hears(),
      updateLobbyBgMsg: (lobby: number, table: number): void => this.showBackgrounds(lobby, table),
    };
  }

  override onLoad(): void {
    lobbyPropController.follow(this, { DressPropInfo: () => this.showBackgrounds() });
  }

  override onEnable(): void {
    super.onEnable();
    this.Node_language.isChecked = audiomanager.getAudioEnable();
    this.toggleContainer_sex[audiomanager.getTones() ? 0 : 1].isChecked = true;
    this.showBackgrounds();
    this.rulesPage.prefer();
    if (!isInLobby()) this.onGameHidePanel();
  }

  /** Turns to a tab, "Toggle1" to "Toggle4". The rules begin with this game's. */
  onCheckPanel(tabName: string, gameId?: number): void {
    this.rulesPage.prefer(gameId);
    const tab = this.tabNamed(tabName);
    if (tab) tab.isChecked = true;
  }

  /** Leaves out what has no meaning at a table. */
  onGameHidePanel(): void {
    this.tabNamed(ACCOUNT_TAB)!.node.active = this.NodeLobbyParentBg.active = false;
  }

  onBtnToggleGroup(tab: Toggle): void {
    if (tab.pressed) playClick();
    for (const [i, page] of this.Panel_Muen.entries()) page.active = this.toggleContainer[i] === tab;
  }

  onBtnLanguage({ isChecked, pressed }: Toggle): void {
    audiomanager.setAudioEnable(isChecked);
    if (!pressed) return;
    playClick();
    if (!isChecked) reportEvent(TK_ID.ZW_TK_EVENT_BTN_CLOSE_LANGUA, '点击关闭配音');
  }

  /** Whoever picks a dialect wants to hear it. */
  override onBtnChangeLanguage(chip: Toggle, dialect: number): void {
    super.onBtnChangeLanguage(chip, dialect);
    if (chip.pressed) this.Node_language.isChecked = true;
  }

  onBtnSex(voice: Toggle): void {
    if (voice.pressed) playClick();
    audiomanager.setTones(voice === this.toggleContainer_sex[0]);
  }

  onBtnWallpaper(): void {
    playClick();
    openBackgroundShop(lobbyBackground);
  }

  onBtnTable(): void {
    playClick();
    openBackgroundShop(tableBackground);
  }

  private tabNamed(name: string): Toggle | undefined {
    return this.toggleContainer.find(({ node }) => node.name === name);
  }

  /** By their places in the shop; at first those that the player has chosen. */
  private showBackgrounds(lobby?: number, table?: number): void {
    showBackground(this.NodeLobbyBg, lobbyBackground, lobby);
    showBackground(this.NodeTableBg, tableBackground, table);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    settingLayer: SettingLayer;
  }
}
