import { component, fields, ScrollView } from '#engine';
import { deployment } from '#framework/config/deployment';
import { baseUI } from '#framework/views/baseUI';
import { AddressItem, splitAddr } from '#lobby/base/address/index';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import type { Answer } from '#lobby/base/requests/activityClient';
import { FormPause } from '../common/FormPause';
import type { PersonalInfo } from '../common/records';
import { HelpPage } from './helpTexts';
import { shuangKouRankController as match, SignUp } from './shuangKouRankController';
import { TabbedPages } from './TabbedPage';

const SIGN_UP_FAILED = '报名失败请联系客服';

/** Three pages about the online match, and the form for the player's personal details. */
@component('ShuangKouHelpLayer')
export class ShuangKouHelpLayer extends fields(baseUI, { pages: TabbedPages, nodeAddress: AddressItem }) {
  private hasPersonalInfo = false;
  private readonly pause = new FormPause();
  private isWaiting = false;

  override onLoad(): void {
    super.onLoad();
    this.pages.node.on('turned', this.onTurned, this);
    match.follow(this, { getPersonalInfo: (info, message) => this.fillForm(info, message) });
  }

  showLayer(page: number): void {
    this.pages.show(page);
  }

  onBtnApplyCB(): void {
    if (this.isWaiting) return;
    playClick();
    if (match.getShuangKouRankApply() === SignUp.done) return this.register();
    match.getInfo(
      this.waitFor(({ code, data }) => {
        if (code !== 0 || !data) return;
        if (data.status === 1) this.onSignedUp();
        else if (data.applyend !== 1) this.offerSignUp();
      }),
    );
  }

  private onTurned(page: number): void {
    this.pages.nodeLayout.children[page].getComponent(ScrollView)?.scrollToTop();
    if (page === HelpPage.registration && !this.hasPersonalInfo) match.getPersonalInfo(this.waitFor());
  }

  private fillForm(info?: PersonalInfo, message?: string): void {
    if (!info) return showMessage(message || SIGN_UP_FAILED);
    this.hasPersonalInfo = true;
    this.nodeAddress.updateHistoryData({ rname: info.name, mobile: info.mobile, ...splitAddr(info.addr) });
  }

  private offerSignUp(): void {
    match.setShuangKouRankApply(SignUp.missing);
    const invitation = `『${deployment.onlineMatch.title}』火热进行中，是否报名并赢取官方认证奖励？`;
    showMessage(invitation, () => this.signUp(), null, { btnOkText: '我要报名' });
  }

  private signUp(): void {
    match.apply(
      this.waitFor(({ code, message }) => {
        showToast(message || (code === 0 ? '报名成功' : SIGN_UP_FAILED), 2);
        if (code === 0) this.onSignedUp();
      }),
    );
  }

  private onSignedUp(): void {
    match.setShuangKouRankApply(SignUp.done);
    this.register();
  }

  private register(): void {
    const { refusal } = this.pause;
    if (refusal) return showToast(refusal, 1);
    const address = this.nodeAddress.getAddressInfo();
    if (!address) return;
    this.pause.begin();
    match.fillPersonalInfo(
      { ...address, name: address.rname },
      this.waitFor(({ code, message }) => {
        if (code === 0) match.setShuangKouRankPersonInfo();
        showToast(message || (code === 0 ? '信息登记成功' : '信息登记失败，请联系客服'), 2);
      }),
    );
  }

  /** The wait layer is up from now until the reply, which counts only while the screen is there. */
  private waitFor<T>(hear?: Answer<T>): Answer<T> {
    this.isWaiting = true;
    showWaiting('加载中~');
    return reply => {
      this.isWaiting = false;
      hideWaiting();
      if (this.isValid) hear?.(reply);
    };
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    shuangKouHelpLayer: ShuangKouHelpLayer;
  }
}
