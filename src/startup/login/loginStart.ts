import { restartClient } from '#engine';
import { guarded } from '#engine/guard';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { TK_ID } from '#framework/analytics/ids';
import { SCENE_STATUS } from '#framework/analytics/marks';
import { decodeChannelId } from '#framework/config/channel';
import { GameConfig } from '#framework/config/gameConfig';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { isAndroidMode } from '#framework/util/builds';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { UpdateManager } from '#platform/update/index';
import { chosenMode, type PackageSettings, readPackageSettings } from '#platform/update/packageSettings';
import { NO_VERSION } from '#platform/update/versions';
import { LoginData, LoginManager } from '#session/login/index';
import { reportLogin } from '#session/login/reportLogin';
import { offerRetry } from '../account/prompts';
import { CONSENT_KEY } from '../consent/loginTipsLayer';
import { logContentController } from '../logs/logContentController';
import { loginBySession } from './autoLogin';
import { btnLayerPresenter } from './btnLayerPresenter';
import { otherLogin } from './linkNotices';
import { loadLobby } from './lobbyLoading';
import { type UpdateView, updateLobby } from './lobbyUpdate';
import { loginPresenter } from './loginPresenter';
import { LoginResults } from './loginResults';
import type { UpdateTexts } from './updateTexts';

/** Seconds until a player who has yet to agree is asked to. */
const CONSENT_DELAY = 0.5;
/** Seconds after which the buttons appear although the stored session is still logging in. */
const AUTO_LOGIN_HEAD_START = 2;

const SDK_STARTED = '5：初始化其他三方sdk';

/** The way to the login: package settings, consent, update, the lobby's bundles, and then the stored session or the buttons. */
export abstract class LoginStart extends LoginResults implements UpdateView {
  /** One of `BaoTiLeiXingID`. */
  protected abstract readonly edition: number;
  protected abstract readonly updateTexts: UpdateTexts;
  _onStartTime = 0;

  /** The player must agree before anything about him or his device is read. */
  protected abstract mustAskFirst(): boolean;
  /** What tells the app apart in the reports of the start. */
  protected abstract appId(): object;

  override start(): void {
    this._onStartTime = Date.now();
    analyticsController.initThinkingSDKConfig(this.edition);
    analyticsController.sceneStatus = SCENE_STATUS.LOGIN_HALL;
    thirdSdkManager.getInstance().init();
    this.initStart();
  }

  protected initStart(): void {
    pfbm.async().ui('PersistRootNodeLayer').show().setPersistRootNode();
    loginPresenter.start(this);
    btnLayerPresenter.start(this);
    readPackageSettings(settings => {
      if (!this.isValid) return;
      if (!settings) return tellBrokenPackage();
      takeSettings(settings);
      if (Util.readLocalData<number>(CONSENT_KEY, 0) !== 1 && this.mustAskFirst()) this.askForConsent();
      else this.initData();
    });
  }

  override hears() {
    return {
      startShowLogin: (): void => void this.initData(),
      startLogin: (): void => void this.tryInitLoginUI(),
      loginCallback: this.loginCallback.bind(this),
    };
  }

  recordStep(step: string, failcode?: number): void {
    analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.CLIENT_ACTIVATE, {
      ...this.appId(),
      loading_step: step,
      loading_duration: Date.now() - this._onStartTime,
      loading_result: failcode === undefined ? '0:成功' : '1:失败',
      ...(failcode !== undefined && { loading_failcode: failcode }),
    });
  }

  private askForConsent(): void {
    this.checkToggle.node.active = false;
    this.scheduleOnce(() => void pfbm.async().ui('loginTipsLayer').show().autoTop(), CONSENT_DELAY);
  }

  protected initData(): void {
    this.checkToggle.node.active = true;
    guarded(this, this.startNative);
    analyticsController.timeStart(TK_ID.ZW_TK_BEGIN_EVENT_ENGINESTART);
    analyticsController.timeStart(TK_ID.ZW_TK_EVENT_GAME_ENTER_TOTAL_COST_TIME);
    reportLogin(TK_ID.ZW_TK_BEGIN_EVENT_ENGINESTART, '启动');
    if (LoginData.isFirstLogin()) updateLobby(this, this.updateTexts, () => this.startShowScene());
    else this.startEngine();
  }

  private startNative(): void {
    const native = thirdSdkManager.getInstance();
    if (isAndroidMode()) {
      native.initVkrSDK();
      this.recordStep(SDK_STARTED);
      native.addThirdSdkListener(this.thirdSdkCallBackLoading);
      native.thirdSdkInvoke('vkr_datafun_get_deviceid');
      return;
    }
    native.thirdSdkInvoke('sdk_init');
    if (!GameConfig.isSkin()) this.recordStep(SDK_STARTED);
    const id = native.thirdSdkInvoke('getDeviceID', null, 'callFunctionWithResult');
    if (id) analyticsController.deviceID = id;
    analyticsController.setThinkIdentify(analyticsController.deviceID);
  }

  /** Loads the lobby behind the bar, once in a run. */
  private startShowScene(): void {
    GameConfig.srsReset();
    // The login can do without each of these.
    for (const step of [
      () => {
        GameConfig.version = Util.getPackageVersion() || GameConfig.version;
      },
      () => analyticsController.launch(),
      () => logContentController.init(),
      () => logContentController.showLogLayer(),
      () => this.readResVersion(),
    ])
      guarded(this, step);
    this.hideButtons();
    this.tipAniNode.active = false;
    this._startTime = Date.now();
    this.updateLocalProgress(0);
    loadLobby(
      this.lists,
      part => this.updateLocalProgress(part),
      () => {
        if (!this.isValid) return;
        this.updateLocalProgress(1);
        this.startEngine();
        LoginData.setFirstLogin();
        const time = Date.now() - this._startTime;
        reportLogin(TK_ID.ZW_TK_EVENT_PROGRESS_END, '启动进度条走完', { time });
      },
    );
  }

  protected readResVersion(): void {
    UpdateManager.getInstance().getVer(GameConfig.lobbyid, GameConfig.value, version => {
      if (version !== NO_VERSION) GameConfig.resversion = version;
    });
  }

  private startEngine(): void {
    if (LoginData.getLastLoginInfo().type) reportLogin(TK_ID.ZW_TK_EVENT_LOADING_EVERLOGIN, '非第一次启动');
    else reportLogin(TK_ID.ZW_TK_EVENT_LOADING_FIRST, '第一次启动');
    LoginManager.onNew('OTHER_LOGIN', otherLogin);
    this.recordStep('6：加载登录界面');
    this.tryInitLoginUI();
  }

  /** The stored session logs in once in a run. After that the player has left the lobby, and chooses for himself. */
  private tryInitLoginUI(): void {
    const isFirst = LoginData.isFirstAutoLogin();
    LoginData.setFirstAutoLogin();
    if (!isFirst || !this.checkAutoLogin()) this.tryInitLoginBtnUI();
  }

  private checkAutoLogin(): boolean {
    try {
      if (!loginBySession(this.loginCallback)) return false;
    } catch (error) {
      console.error('the automatic login has failed', error);
      return false;
    }
    this.scheduleOnce(() => this.tryInitLoginBtnUI(), AUTO_LOGIN_HEAD_START);
    return true;
  }
}

function takeSettings({ mode, channelid }: PackageSettings): void {
  analyticsController.channel = channelid;
  Object.assign(GameConfig, { value: chosenMode() ?? mode, channelid, ...decodeChannelId(channelid) });
}

/** Without its settings the client knows neither its servers nor its channel. */
function tellBrokenPackage(): void {
  console.error('the package settings can not be read');
  offerRetry('游戏配置读取失败，请重试。', restartClient);
}
