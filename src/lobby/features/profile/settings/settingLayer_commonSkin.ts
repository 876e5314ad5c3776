import { component, fields, Label, Node, Sprite } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isTPMJWeChatMode } from '#framework/util/builds';
import { adpaterWechatNodeScale } from '#framework/util/menuButton';
import { UserData } from '#session/userData';
import { showOwnHead } from '../head/showOwnHead';
import { skinPages } from './agreementPages';
import { isInLobby, SettingsView } from './settingsView';

/** The settings of the editions with a skin: one page, without rules and backgrounds. */
@activeUIEmit
@component('SettingLayer_commonSkin')
export class SettingLayer_commonSkin extends fields(SettingsView, {
  Layout_sp: Node,
  Label_Name: Label,
  Label_Head: Sprite,
  NodeUserInfo: Node,
  NodeQXSZ: Node,
  NodeClear: Node,
  NodeGambling: Node,
  Button_logout: Node,
  ButtonChangeAccount: Node,
}) {
  protected readonly pages = skinPages;

  override onLoad(): void {
    adpaterWechatNodeScale(this.Layout_sp);
  }

  override onEnable(): void {
    super.onEnable();
    const { nickname, userId } = UserData;
    this.Label_Name.text = nickname || (userId ?? '');
    showOwnHead(this.Label_Head);
    this.Button_logout.active = this.ButtonChangeAccount.active = isInLobby();
    if (isTPMJWeChatMode()) this.hideWhatWeChatLooksAfter();
  }

  /** There are no tabs here. */
  onCheckPanel(): void {}

  private hideWhatWeChatLooksAfter(): void {
    const links = [this.BtnCertificate, this.BtnThirdShare, this.NodeUserInfo, this.NodeGambling];
    const buttons = [this.NodeQXSZ, this.NodeClear, this.Button_logout, this.ButtonChangeAccount];
    for (const node of [...links, ...buttons]) node.active = false;
  }
}
