import {
  type ButtonStyle,
  type Ends,
  type RewardedVideoAd,
  type StartOptions,
  type UserInfoButton,
  type UserInfoResult,
  type WeChatRuntime,
  type WeChatSetting,
  weChatPage,
} from '#platform/weChat/runtime';
import { playRewardedVideo } from './rewardedVideo';

type NetworkStatus = { isConnected: boolean; networkType: string };

const SCREEN_WIDTH = 667;
const START: StartOptions = { scene: 1001, query: {} };

function readProfile(): UserInfoResult {
  // The page's icon. It needs a whole address: the client takes any other for a picture of its own.
  const icon = globalThis.document?.querySelector<HTMLLinkElement>('link[rel=icon]');
  const userInfo = { nickName: '微信玩家', avatarUrl: icon?.href ?? 'http://localhost/icon.svg' };
  return { userInfo, rawData: JSON.stringify(userInfo), signature: 'practice-signature' };
}

/** WeChat around a mini-game, together with the player who uses it. */
export class MiniGame implements WeChatRuntime {
  /** Calls that have no answer to judge them by, and payments. */
  readonly calls: [name: string, what: Record<string, unknown>][] = [];
  readonly buttons: ProfileButton[] = [];
  readonly videos: PracticeVideo[] = [];

  // What happens next. Change it for another outcome.
  /** Empty when WeChat gives no code, null when the login fails. */
  code: string | null;
  /** Whether the player has let the game read his profile, and whether he does when asked. */
  hasGranted = false;
  willGrant = true;
  /** 0 when the player pays, -2 when he leaves the payment, else the number of a failure. */
  payError = 0;
  /** In percent, -1 when unknown, null when asking fails. */
  battery: number | null = 80;

  private readonly onNetwork: ((status: NetworkStatus) => void)[] = [];
  private readonly onReturn: ((options: StartOptions) => void)[] = [];

  constructor(phone = 'practice') {
    this.code = `${phone}-code`;
    weChatPage.wx = this;
  }

  /** The phone's network comes, goes or is another one. */
  changeNetwork(status: NetworkStatus): void {
    for (const fn of this.onNetwork) fn(status);
  }

  /** The player returns to the game, perhaps through a friend's invitation. */
  comeBack(options = START): void {
    for (const fn of this.onReturn) fn(options);
  }

  login(by: Ends<{ code?: string }>): void {
    end(by, this.code !== null && { code: this.code });
  }

  getSetting(by: Ends<WeChatSetting>): void {
    end(by, { authSetting: { 'scope.userInfo': this.hasGranted } });
  }

  openSetting(by: Ends<WeChatSetting>): void {
    this.hasGranted = this.willGrant;
    this.getSetting(by);
  }

  getUserInfo(by: Ends<UserInfoResult>): void {
    end(by, this.hasGranted && readProfile());
  }

  createUserInfoButton({ style }: { style: ButtonStyle }): UserInfoButton {
    const button = new ProfileButton(style, () => {
      this.hasGranted = this.willGrant;
      return this.hasGranted ? readProfile() : {};
    });
    this.buttons.push(button);
    return button;
  }

  requestMidasPayment(order: Ends<unknown, { errCode: number; errMsg: string }>): void {
    this.calls.push(['requestMidasPayment', { ...order }]);
    end(order, !this.payError && {}, { errCode: this.payError, errMsg: 'requestMidasPayment:fail' });
  }

  openCustomerServiceConversation(conversation: Ends<unknown>): void {
    this.calls.push(['openCustomerServiceConversation', { ...conversation }]);
    end(conversation, {});
  }

  shareAppMessage(card: object): void {
    this.calls.push(['shareAppMessage', { ...card }]);
  }

  showToast(toast: object): void {
    this.calls.push(['showToast', { ...toast }]);
  }

  createRewardedVideoAd({ adUnitId }: { adUnitId: string }): RewardedVideoAd {
    const video = new PracticeVideo(adUnitId);
    this.videos.push(video);
    return video;
  }

  getBatteryInfo(by: Ends<{ level: number }>): void {
    end(by, this.battery !== null && { level: this.battery });
  }

  onNetworkStatusChange(fn: (status: NetworkStatus) => void): void {
    this.onNetwork.push(fn);
  }

  onShow(fn: (options: StartOptions) => void): void {
    this.onReturn.push(fn);
  }

  getLaunchOptionsSync = (): StartOptions => START;
  getEnterOptionsSync = (): StartOptions => START;
  getMenuButtonBoundingClientRect = () => ({ left: SCREEN_WIDTH - 97 });
  getSystemInfoSync = () => ({ screenWidth: SCREEN_WIDTH });
}

/** WeChat answers on a later turn. */
function end<R, Failure>(
  by: Ends<R, Failure>,
  result: R | false,
  failure = { errMsg: 'fail' } as Failure,
): void {
  setTimeout(() => {
    if (result) by.success?.(result);
    else by.fail?.(failure);
    by.complete?.();
  });
}

/** Without a page there is nothing to see or to touch; `tap` does what a finger would. */
class ProfileButton implements UserInfoButton {
  isThere = true;
  private readonly onTaps: ((result: UserInfoResult) => void)[] = [];
  private readonly element?: HTMLElement;

  constructor(
    readonly style: ButtonStyle,
    private readonly ask: () => UserInfoResult,
  ) {
    if (typeof document === 'undefined') return;
    const { left, top, width, height } = style;
    this.element = document.createElement('div');
    this.element.style.cssText = `position:fixed;left:${left}px;top:${top}px;width:${width}px;height:${height}px`;
    this.element.onclick = () => this.tap();
    document.body.append(this.element);
  }

  tap(): void {
    const result = this.ask();
    for (const fn of this.onTaps) fn(result);
  }

  onTap(fn: (result: UserInfoResult) => void): void {
    this.onTaps.push(fn);
  }

  show(): void {
    this.setThere(true);
  }

  hide(): void {
    this.setThere(false);
  }

  destroy(): void {
    this.isThere = false;
    this.element?.remove();
  }

  private setThere(isThere: boolean): void {
    this.isThere = isThere;
    if (this.element) this.element.hidden = !isThere;
  }
}

class PracticeVideo implements RewardedVideoAd {
  /** Whether there is one to show. */
  isAvailable = true;
  private closed: ((result: { isEnded: boolean }) => void)[] = [];
  private failed: ((failure: { errMsg: string; errCode: number }) => void)[] = [];

  constructor(readonly adUnitId: string) {}

  async load(): Promise<void> {
    if (this.isAvailable) return;
    const failure = { errMsg: 'no advertisement', errCode: 1004 };
    for (const fn of this.failed) fn(failure);
    throw failure;
  }

  async show(): Promise<void> {
    playRewardedVideo().then(isEnded => {
      for (const fn of this.closed) fn({ isEnded });
    });
  }

  onClose(fn: (result: { isEnded: boolean }) => void): void {
    this.closed.push(fn);
  }

  onError(fn: (failure: { errMsg: string; errCode: number }) => void): void {
    this.failed.push(fn);
  }

  offClose(): void {
    this.closed = [];
  }

  offError(): void {
    this.failed = [];
  }
}
