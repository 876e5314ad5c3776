import { component, fields, Label, Node, type Toggle, ToggleGroup } from '#engine';
import { adpaterWechatNodeScale } from '#framework/util/menuButton';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import type { HelpPage } from '../config';
import { PrizeTipView } from '../parts/PrizeTip';
import { ApplyFormView } from './ApplyForm';
import { PrizePageView } from './PrizePage';
import type { Tip } from './prizeFaces';

/** The audition's form, rules and prizes, a tab for each. */
@component('AuditionHelpLayer')
export class AuditionHelpLayer extends fields(Closable, {
  contentNode: Node,
  toggleContainer: ToggleGroup,
  nodeLayout: [Node],
  applyPage: ApplyFormView,
  prizePage: PrizePageView,
  txtRuleTime: Label,
  nodeTips: PrizeTipView,
  nodeTipsTitle: Label,
}) {
  protected skin = { tipColor: '#23967F', plainCouponsInYuan: false };

  onCheckPanel(page: HelpPage): void {
    const year = new Date().getFullYear();
    this.txtRuleTime.text = `${year}年01月01日-${year}年12月31日`;
    this.applyPage.fill();
    this.prizePage.fill(this.skin.plainCouponsInYuan);
    const tab = this.toggleContainer.toggles[page];
    tab.isChecked = true;
    this.showPage(page);
  }

  onBtnCheckToggleCB(tab: Toggle): void {
    if (tab.pressed) playClick();
    this.showPage(this.toggleContainer.toggles.indexOf(tab));
  }

  showTip(slot: Node, tip: Tip): void {
    playClick();
    this.nodeTipsTitle.color = this.skin.tipColor;
    this.nodeTipsTitle.text = tip.title;
    this.nodeTips.show(slot, tip.picture, tip.content);
  }

  private showPage(shown: number): void {
    for (const [i, page] of this.nodeLayout.entries()) page.active = i === shown;
    this.nodeTips.close();
  }
}

@component('AuditionHelpLayer_commonSkin')
export class AuditionHelpLayer_commonSkin extends AuditionHelpLayer {
  protected override skin = { tipColor: '#804C09', plainCouponsInYuan: true };

  override onLoad(): void {
    adpaterWechatNodeScale(this.contentNode);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    auditionHelpLayer: AuditionHelpLayer;
  }
}
