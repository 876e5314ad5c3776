import { component, fields, Label, Node, RichText, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadSmallBg } from '#framework/bundles/loadImages';
import { UrlUtil } from '#framework/format/urlUtil';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { LOADING } from '#lobby/base/entries/way';
import type { Relief } from '#lobby/base/requests/subsidies';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';

type Callback = (() => void) | null;

const privilege = (gold: number): string =>
  `<color=#AC691A>特权:每次可领取低保</color><color=#F31111>${gold}</color><color=#AC691A>金币</color>`;

/** Tells of the relief that has just been paid. */
@activeUIEmit
@component('DibaoLayer')
export class DibaoLayer extends fields(baseUI, {
  gold: Label,
  vipBadge: Sprite,
  vipText: RichText,
  btnVip: Node,
  btnStart: Node,
}) {
  private whenStarted?: Callback;

  override onEnable(): void {
    super.onEnable();
    reportEvent(TK_ID.ZW_TK_EVENT_CNT_DIBAO_SHOW, '救济金界面曝光');
  }

  override hears() {
    return { updateDiBaoInfo: this.updateDiBaoInfo.bind(this) };
  }

  /** Without options it has both buttons. */
  updateDiBaoInfo(
    { lv = 0, award = 0, awardNext = 0 }: Partial<Relief['info']>,
    started?: Callback,
    closed?: Callback,
    options: { showVip?: boolean; showStart?: boolean } = { showVip: true, showStart: true },
  ): void {
    this.whenStarted = started;
    this.whenClosed = closed;
    this.gold.text = `${award}金币`;
    this.vipText.text = awardNext ? privilege(awardNext) : '';
    this.vipBadge.node.active = !!awardNext;
    if (awardNext) loadSmallBg(this.vipBadge, UrlUtil.getVipInfoUrl(lv + 1), 'hall');
    this.btnVip.getComponentInChildren(Label)!.text = lv ? '升级会员' : '开通会员';
    this.btnVip.active = !!options.showVip && !!awardNext;
    this.btnStart.active = !!options.showStart;
  }

  onBtnVip(): void {
    playClick();
    showWaiting(LOADING);
    openFeature('vipInfo');
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DIBAO_GOTO_VIP, '救济金点击跳转会员');
  }

  /** Whoever has opened it hides it. */
  onBtnStart(): void {
    this.whenStarted?.();
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DIBAO_GOTO_GAME, '救济金点击跳转游戏');
  }

  override onBtnClose(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DIBAO_GOTO_CLOSE, '救济金界面关闭');
    super.onBtnClose();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    dibaoLayer: DibaoLayer;
  }
}
