import { Component, component, fields, Label, Node, ScrollView, Toggle, ToggleGroup } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { hideLayer } from '#games/common/model/layers';
import { playPress } from '../../model/sounds/play';
import { helpRuleConfig, INDENT } from './helpConfig';
import { SettingsPage } from './SettingsPage';

/** The settings and the rules. */
export type HelpPage = 'Toggle1' | 'Toggle2';

const { gameRule, fanRule, resultRule } = helpRuleConfig;
const SECTIONS: Record<string, string> = { Toggle1: gameRule, Toggle2: fanRule, Toggle3: resultRule };

/** The table's settings, and the rules of the game. */
@activeUIEmit
@component('HelpLayer_42092')
export class HelpLayer extends fields(Component, {
  toggleContainer: ToggleGroup,
  settingsPage: SettingsPage,
  rulesPage: Node,
  ruleScroll: ScrollView,
  label_rule: Label,
  noRule: Node,
}) {
  private closeCallback?: () => void;

  override hears() {
    return {
      closeCallback: (callback: () => void): void => {
        this.closeCallback = callback;
      },
    };
  }

  override onLoad(): void {
    this.showRule(gameRule);
  }

  override onEnable(): void {
    this.settingsPage.showStored();
  }

  onCheckPanel(page: HelpPage): void {
    const tab = this.toggleContainer.node.find(page)?.getComponent(Toggle);
    if (tab) tab.isChecked = true;
  }

  onBtnToggleGroup({ node }: Toggle): void {
    playPress();
    this.settingsPage.node.active = node.name === 'Toggle1';
    this.rulesPage.active = node.name === 'Toggle2';
  }

  onBtnRule({ node }: Toggle): void {
    playPress();
    this.showRule(SECTIONS[node.name]);
    this.ruleScroll.scrollToTop();
  }

  onBtnClose(): void {
    playPress();
    this.closeCallback?.();
    this.closeCallback = undefined;
    hideLayer('helpLayer');
  }

  /** A text's first line comes without the indent of the others. */
  private showRule(text: string): void {
    this.label_rule.text = text && INDENT + text;
    this.noRule.active = !text;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    helpLayer_42092: HelpLayer;
  }
}
