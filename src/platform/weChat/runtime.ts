/** What WeChat gives its mini-games, as far as the client uses it. */
export interface WeChatRuntime {
  login(by: Ends<{ code?: string }>): void;
  getSetting(by: Ends<WeChatSetting>): void;
  /** Opens WeChat's own settings page, on which the player may change his mind. */
  openSetting(by: Ends<WeChatSetting>): void;
  getUserInfo(by: Ends<UserInfoResult>): void;
  createUserInfoButton(look: ButtonLook): UserInfoButton;
  requestMidasPayment(order: MidasOrder & Ends<unknown, { errCode: number; errMsg: string }>): void;
  openCustomerServiceConversation(conversation: Conversation & Ends<unknown>): void;
  shareAppMessage(card: { title: string; imageUrlId: string; imageUrl: string; query: string }): void;
  createRewardedVideoAd(unit: { adUnitId: string }): RewardedVideoAd;
  /** `level` is in percent. */
  getBatteryInfo(by: Ends<{ level: number }>): void;
  onNetworkStatusChange(fn: (status: { isConnected: boolean; networkType: string }) => void): void;
  /** The game comes back to the foreground. */
  onShow(fn: (options: StartOptions) => void): void;
  getLaunchOptionsSync(): StartOptions;
  getEnterOptionsSync(): StartOptions;
  showToast(toast: { title: string }): void;
  /** The menu that WeChat lays over every mini-game, in screen points. */
  getMenuButtonBoundingClientRect(): { left: number };
  getSystemInfoSync(): { screenWidth: number };
}

/** Each call ends in one of these. */
export interface Ends<Result, Failure = { errMsg: string }> {
  success?(result: Result): void;
  fail?(failure: Failure): void;
  complete?(): void;
}

export interface WeChatSetting {
  authSetting: Record<string, boolean | undefined>;
}

export interface UserInfoResult {
  /** Absent when the player refuses. */
  userInfo?: { nickName: string; avatarUrl: string };
  /** The profile as JSON text, and WeChat's signature of it. */
  rawData?: string;
  signature?: string;
}

interface ButtonLook {
  type: 'text' | 'image';
  text?: string;
  image?: string;
  lang?: string;
  withCredentials?: boolean;
  style: ButtonStyle;
}

/** In page pixels. */
export interface ButtonStyle {
  left: number;
  top: number;
  width: number;
  height: number;
  [look: string]: string | number;
}

/** Lies over the game. Only a tap on it may ask the player for his profile. */
export interface UserInfoButton {
  show(): void;
  hide(): void;
  destroy(): void;
  onTap(fn: (result: UserInfoResult) => void): void;
}

interface MidasOrder {
  mode: string;
  env: number;
  offerId: string;
  currencyType: string;
  platform: string;
  zoneId: string;
  buyQuantity: number;
}

interface Conversation {
  sessionFrom: string;
  showMessageCard: boolean;
  sendMessageTitle: string;
  sendMessageImg: string;
  sendMessagePath: string;
}

/** A failure of `load` or `show` also arrives as an error event. */
export interface RewardedVideoAd {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  onClose(fn: (result?: { isEnded: boolean }) => void): void;
  onError(fn: (failure: { errMsg: string; errCode: number }) => void): void;
  /** Without a function all go. */
  offClose(): void;
  offError(): void;
}

export type StartOptions = { scene: number; query: Record<string, string> };

/** The runtime is a global of its host and exists nowhere else. */
export const weChatPage = globalThis as { wx?: WeChatRuntime };

/** Whether the player has let the game read his profile. */
export const mayReadProfile = ({ authSetting }: WeChatSetting): boolean => !!authSetting['scope.userInfo'];
