import { Component, component } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { ClausePage, showClause } from './agreements';

/** Local data: 1 once the player has agreed. */
export const CONSENT_KEY = 'LoginTipsBeforeLayerFirst';

const refusalNotice =
  '<color=#1C7664>尊敬的用户，您需要详细阅读并同意</color><color=#F48815>《隐私权政策》</color><color=#1C7664>和</color><color=#F48815>《用户协议》</color><color=#1C7664>，才可进入游戏哦，拒绝后将无法进入游戏。</color>';

/** Asks for consent to the privacy policy and the user agreement before anything about the player is read. */
@activeUIEmit
@component('loginTipsLayer')
export class loginTipsLayer extends Component {
  onBtnSure(): void {
    this.node.active = false;
    this.emit('loadingUI', 'startShowLogin');
    Util.saveLocalData(CONSENT_KEY, 1);
  }

  onBtnClose(): void {
    const explain = () => this.emit('tipsMessageBox', 'updateInfo', refusalNotice, () => this.onOkCallback());
    pfbm.async().ui('tipsMessageBox').show(explain).autoTop();
  }

  onPrivacyBtn(): void {
    showClause(ClausePage.privacy);
  }

  onProtocoBtn(): void {
    showClause(ClausePage.user);
  }

  /** The player stays with the refusal. */
  onOkCallback(): void {
    console.log('关闭');
    Util.exit();
  }
}
