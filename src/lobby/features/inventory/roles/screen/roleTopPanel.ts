/*
 * Keeps the head of the role screen: the title, the two amounts of the purse and the taps on help
 * and money. The purse is drawn on enabling and again on either currency event, while roleLayer
 * calls changeInfoPanel to set the title.
 */
import { Component, component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { purseText } from '#framework/format/amounts';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { playClick } from '#lobby/base/data/soundConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import { openShop } from '#lobby/base/screens/openScreen';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { UserData } from '#session/userData';
import type { InfoPanel } from './roleInfoPanel';

/**
 * As a Record, it must gain a title whenever InfoPanel gains a name.
 */
const TITLES: Record<InfoPanel, string> = { skillPanel: '角色', storyPanel: '故事', soundPanel: '语音' };

/**
 * The plate must hold a Label on itself or below it; the lookup does not check for null.
 */
function showAmount(plate: Node, amount: unknown): void {
  plate.getComponentInChildren(Label)!.text = purseText(amount);
}

/** The role screen's title, the player's purse and the way to the rules. */
@activeUIEmit
@component('roleTopPanel')
export class roleTopPanel extends fields(Component, { title: Label, coin: Node, diamond: Node }) {
  override onEnable(): void {
    this.showPurse();
  }

  override hears() {
    // Either event redraws both amounts, so neither handler needs to know which one changed.
    return { onUpdateSR: (): void => this.showPurse(), onUpdateYB: (): void => this.showPurse() };
  }

  changeInfoPanel(name: InfoPanel): void {
    this.title.text = TITLES[name];
  }

  roleDesBtn(): void {
    playClick();
    openFeature('roleExplainPopLayer');
  }

  /**
   * The page's money plates pass the currency. It picks both the shop's tab and the event to
   * report: "coin" opens "gold", "diamond" opens "zuanshi".
   */
  onBtnShop(_touch: unknown, currency: 'coin' | 'diamond'): void {
    playClick();
    openShop(currency === 'coin' ? 'gold' : 'zuanshi');
    if (currency === 'coin') reportEvent(TK_ID.ZW_TK_EVENT_BTN_ROOM_GOLD, '点击金币资源条');
    else reportEvent(TK_ID.ZW_TK_EVENT_BTN_ROOM_DIAMOND, '点击钻石资源条');
  }

  private showPurse(): void {
    showAmount(this.coin, UserData.sr);
    showAmount(this.diamond, UserData.yb);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    roleTopPanel: roleTopPanel;
  }
}
