import type { Subscriber } from '#framework/events/events';
import { onePerName } from '#framework/util/onePerName';
import type { WxBtnInfo } from '#platform/weChat/wxLogin';
import { UserData } from '../userData';
import type { BaseComp, LoginCallback, LoginOrder } from './BaseComp';
import { LoginType, UserType } from './codes';
import { type LinkConfig, NO_ANSWER } from './GatewayLink';
import { LoginChannel } from './loginChannel';
import { loginComponents } from './loginComponents';
import { EventName, type LoginEvents, loginBus, ModuleName } from './loginEvents';

/**
 * Logs the player in at a gateway and keeps him logged in. "def" is the lobby's manager; the others open further
 * links with the lobby's session, each on the connection of its own name.
 */
export class LoginManager extends LoginChannel {
  static readonly EventName = EventName;
  static readonly getInstance = onePerName(LoginManager);

  static on<K extends keyof LoginEvents>(event: K, ...by: Subscriber<LoginEvents[K]>): void {
    loginBus.on(event, ...by);
  }

  /** Takes the first place among the event's listeners, whoever had it. */
  static onNew<K extends keyof LoginEvents>(event: K, ...by: Subscriber<LoginEvents[K]>): void {
    loginBus.onNew(event, ...by);
  }

  readonly ModuleName = ModuleName;
  loginComp?: BaseComp;
  baseConfig?: LinkConfig;
  /** No login has succeeded yet in this run. */
  isFirstLogin = true;
  /** The next login renews one that is to be kept alive. */
  isNeedReConnect = false;
  wxBtnInfo?: WxBtnInfo;
  private _loginCB?: LoginCallback;

  constructor(readonly name: string) {
    super();
  }

  setConfig(config: LinkConfig): void {
    this.baseConfig = config;
  }

  login(
    loginType: LoginType,
    data?: Pick<LoginOrder, 'account' | 'psw'> | null,
    callback?: LoginCallback | null,
    userType?: UserType,
  ): void {
    const Component = loginComponents.get(loginType);
    if (!Component) {
      callback?.(false, NO_ANSWER);
      return;
    }
    if (this.name === 'def') UserData.initData();
    this._loginCB = callback ?? undefined;
    const comp = this.takeComponent(Component);
    comp.isNeedConnect = this.isNeedReConnect;
    this.isNeedReConnect = comp.isDisplaced = false;
    comp._isFirstLogin = this.isFirstLogin;
    comp.setConfig(this.baseConfig);
    comp.onReLogin((type, answered) => this.reLogin(type, answered));
    const { account, psw } = data ?? {};
    comp.login({ account, psw, userType, callback: this.loginCB, wxBtnInfo: this.wxBtnInfo });
  }

  /** A login that somebody wants now comes before a reconnect that waits for its turn. */
  private takeComponent(Component: new (name: string) => BaseComp): BaseComp {
    const last = this.loginComp;
    last?.clearReconnectOverTimer();
    if (last?.constructor === Component) return last;
    const next = new Component(this.name);
    if (last && this.isNeedReConnect) next._reConnectTimes = last._reConnectTimes;
    this.loginComp = next;
    return next;
  }

  /** Renews the login with the session. For another user type only the next login counts as such a renewal. */
  reLogin(userType: UserType = UserType.session, callback?: LoginCallback | null): BaseComp | undefined {
    this.isNeedReConnect = true;
    if (userType === UserType.session) this.login(LoginType.session, null, callback);
    return this.loginComp;
  }

  readonly loginCB: LoginCallback = (...answer) => {
    const [success] = answer;
    if (success) this.isFirstLogin = false;
    this._loginCB?.(...answer);
  };

  get isLogin(): boolean {
    return this.loginComp?.isLogin ?? false;
  }

  set isLogin(value: boolean) {
    if (this.loginComp) this.loginComp.isLogin = value;
  }

  /** He was logged in, and no link will come back by itself. */
  get isCutOff(): boolean {
    const { loginComp } = this;
    return !!loginComp && !loginComp.isLinked && !loginComp.isReconnecting;
  }

  get isDisplaced(): boolean {
    return this.loginComp?.isDisplaced ?? false;
  }

  /** Asks for the player's gold, which the player record takes over. */
  reqCurrencyInfo(gameId: number, callback?: (answer: { purse: number }) => void): void {
    this.loginComp?.reqCurrencyInfo(gameId, callback);
  }

  setWxBtnInfo(info: WxBtnInfo): void {
    this.wxBtnInfo = info;
  }

  getWxBtnInfo(): WxBtnInfo | undefined {
    return this.wxBtnInfo;
  }

  connectClose(): void {
    this.loginComp?.connectClose();
    this.clear();
  }

  /** The channel is that of all managers, so their listeners go too. */
  override clear(): void {
    this.loginComp?.clear();
    this._loginCB = undefined;
    this.isNeedReConnect = false;
    super.clear();
  }
}
