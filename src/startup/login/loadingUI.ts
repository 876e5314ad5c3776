import { component, fields, Node, type Toggle } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { TK_ID } from '#framework/analytics/ids';
import { CefUtil } from '#framework/bridges/cefUtil';
import { BundleUtil } from '#framework/bundles/bundleUtil';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { SceneName } from '#framework/config/sceneName';
import { pcFrame } from '#framework/pcFrame';
import { buildGlobals } from '#framework/start/buildParams';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { LoginData, LoginManager, UserType } from '#session/login/index';
import { reportLogin } from '#session/login/reportLogin';
import { offerRetry } from '../account/prompts';
import { BundleConfig } from './bundleConfig';
import { showLastLogin } from './lastLogin';
import { loginPresenter } from './loginPresenter';
import { LoginStart } from './loginStart';
import { updateTexts } from './updateTexts';

/** The game that the collection edition is inside the desktop shell, unless its build names another. */
const SHELL_GAME = '42210';

/** The collection edition. It has an age mark and the repair button of its own. */
@activeUIEmit
@component('LoadingUI')
export class LoadingUI extends fields(LoginStart, { bg16Node: Node, repair: Node }) {
  protected readonly edition = BaoTiLeiXingID.TROV;
  readonly lists = BundleConfig.TROV;
  protected readonly updateTexts = updateTexts.TROV;

  override onLoad(): void {
    super.onLoad();
    this.bg16Node.active = false;
    this.repair.active = false;
  }

  protected mustAskFirst(): boolean {
    return pcFrame.PLATFORM === Platform.IOS_MOBILE;
  }

  protected appId(): object {
    return { lobby_id: GameConfig.gameid };
  }

  /** Who has typed an account, or was here with one or as a guest, means that player, and is told what is wrong. */
  protected isOldWeChatLogin(): boolean {
    const type = LoginManager.getInstance().loginComp?.curLoginType;
    const meant = type === UserType.userid ? type : LoginData.getLastLoginInfo().type;
    return ![UserType.userid, UserType.identify].some(own => String(own) === String(meant));
  }

  protected override initStart(): void {
    if (pcFrame.PLATFORM === Platform.CEF) this.openShellGame();
    else super.initStart();
  }

  private openShellGame(): void {
    this.node.active = false;
    // Until the table is there to answer for its player.
    CefUtil.listenCefClose();
    const game = buildGlobals.div_build_params?.shellGame ?? SHELL_GAME;
    const failed = () => offerRetry('游戏加载失败，请检查网络后重试。', () => this.openShellGame());
    Util.loadBundles([SceneName.hall, game], null, () => {
      if (!BundleUtil.usableBundle(SceneName.hall)) return failed();
      const time = analyticsController.timeCostOnce(TK_ID.ZW_TK_BEGIN_EVENT_ENGINESTART);
      reportLogin(TK_ID.ZW_TK_BEGIN_EVENT_ENGINESTART, '启动耗时', { time });
      Util.loadScene(game, error => error && failed());
    });
  }

  protected override initData(): void {
    super.initData();
    showLastLogin(this.csbNodes);
  }

  protected override readResVersion(): void {
    if (pcFrame.PLATFORM === Platform.WECHAT) GameConfig.resversion = '1.42108.220519.0';
    else super.readResVersion();
  }

  protected override showOwnButtons(isShown: boolean): void {
    super.showOwnButtons(isShown);
    if (!isShown) return;
    this.bg16Node.active = true;
    this.repair.active = true;
  }

  override onCheckePrivacyToggle(toggle: Toggle): void {
    super.onCheckePrivacyToggle(toggle);
    if (!toggle.isChecked) return;
    const { trackName, login_flow_info } = THINKDATA_ANALYTICS_CONFIG.CLIENT_LOGIN;
    analyticsController.trackThinkDataInfo(trackName, { login_flow: login_flow_info[1] });
  }

  onBtnShiLingTips(): void {
    loginPresenter.onBtnShiLingTips();
  }

  onBtnRepair(): void {
    loginPresenter.onBtnRepair();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    loadingUI: LoadingUI;
  }
}
