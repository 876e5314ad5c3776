/*
 * Drives the lobby's top bar: who the player is, what he owns, and the entries to services and
 * offers. Start sets the default visibility, registers the listeners, lets the presenter correct
 * the defaults, and then sends most of its requests. Replies arrive through the followed
 * controllers or direct callbacks and update labels, dots and buttons, while a set of flags keeps
 * popups from being queued twice. Changes of gold and diamonds are passed on to the other views
 * that subclasses name.
 */
import { fields, Label, Node, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import type { Anim } from '#framework/anim/anim';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { GameConfig } from '#framework/config/gameConfig';
import { StringUtils } from '#framework/format/stringUtils';
import { UrlUtil } from '#framework/format/urlUtil';
import { ImManager } from '#session/im/imModuleIndex';
import { UserData } from '#session/userData';
import { showMessage } from '../../boxes/openBoxes';
import { HallData } from '../../data/hallData';
import { lobbyPropController } from '../../inventory/index';
import {
  daySaleChargeController,
  isBuilt,
  mailController,
  normalMailType,
  shakeActController,
} from '../../later';
import { lobbyPopUpController } from '../../popups/lobbyPopUpController';
import { lobbyHeadController, playerGameDataController, userInfoController } from '../../profile/index';
import { lobbyAwardController } from '../../requests/lobbyAwardController';
import { hideWaiting, showWaiting } from '../../scene/notices';
import { lobbyToolUtil } from '../../tools/lobbyToolUtil';
import { purseText } from '../../tools/purseText';
import { reportEvent } from '../../tools/reportEvent';
import { showCount } from '../countDot';
import { Countdown } from '../countdown';
import { enter, entries, open, tap } from '../entries';
import { LobbyPanel } from '../lobbyPanel';
import { enterShop, type ShopPage } from '../shop';
import { hasGivenPassword } from './givenPassword';
import { hallTopPresenter } from './hallTopPresenter';
import { frameOf } from './wornFrame';

const LONGEST_NAME = 12;
/**
 * In seconds, as scheduleOnce takes it.
 */
const FIRST_CHARGE_AFTER = 0.8;
const Review = { accepted: 2, refused: 3 } as const;

/** Who the player is and what he has; the services for him, and the offers of the day. */
export abstract class TopPanelView extends fields(LobbyPanel, {
  headSprite: Sprite,
  nameLabel: Label,
  numberLabel: Label,
  srLabel: Label,
  ybLabel: Label,
  UI_Mail_RedPoint: Node,
  UI_VIP_REDPOINT: Node,
  vipLabel: Label,
  vipIcon: Sprite,
  headFrame: Node,
  shakeCountDown: Node,
  shakeRedPoint: Node,
  changePwd: Node,
  shakeNode: Node,
  updateNoticeNode: Node,
  daySaleChargeNode: Node,
  daySaleChargeRedNode: Node,
  firstChargeNode: Node,
  aiHeadTipNode: Node,
}) {
  /** Who else shows the player's gold, and his diamonds. */
  protected abstract readonly goldViews: string[];
  protected abstract readonly diamondViews: string[];
  /**
   * Undefined unless a subclass sets it; it is handed to frameOf with each new frame.
   */
  protected readonly frameLayer?: number;

  /**
   * onListens calls these by name when the message comes, so renaming one of the methods breaks
   * its message without a type error. "respUIInfo" ends up in updateShen.
   */
  protected override get calls(): readonly string[] {
    return [
      ...['showShakeCountDown', 'showShakeRedPoint', 'updateChangePwd', 'respUIInfo'],
      ...['onShakeBtn', 'onDayChargeBtn', 'onFirstChargeBtn', 'setUpdateAiHeadTipVisible'],
    ];
  }

  // Each of these popups is asked for once in a lobby.
  private isShowMail = false;
  private isShowChange = false;
  /**
   * This flag and the next work the other way round from the two above: true means that the popup
   * may still be asked for.
   */
  private addPopFirstChargeLayer = true;
  private addPopRoleFaceLayer = true;

  /**
   * Held so that the next frame can remove this one, even while it is still loading.
   */
  private wornFrame: Anim | null = null;
  private shakeTime?: Countdown;

  start(): void {
    this.numberLabel.text = `编号 ${UserData.numId}`;
    // This also sends a request, before the listeners exist. That works because its reply comes to
    // a callback and not to a followed controller.
    this.setDaySaleChargeBtnVisible(true);
    this.setShakeBtnVisible(false);
    this.setUpdateNoticeBtnVisible(false);
    this.setUpdateAiHeadTipVisible(false);
    // Must come before the requests further down, whose replies are heard through these listeners.
    this.listen();
    this.updateLobbyHeadUI();
    // The presenter acts on the view stored here, so this has to precede its check. Both come
    // after the defaults above, which would otherwise hide the shake button again.
    hallTopPresenter.initTopLayer(this);
    hallTopPresenter.checkNormalShowUI();
    lobbyAwardController.onReqLobbyAward({ reqType: 'getInfo' }, 7760);
    mailController.getXiTongMail();
    mailController.getRedPoint();
    lobbyHeadController.reqGetPlayerHeadInfo(GameConfig.areaid, UserData.numId ?? '');
    this.updateChangePwd();
  }

  protected listen(): void {
    this.follow(mailController, {
      // The message name is put together from the mail type: a type of 3 would listen for
      // "redPoint3". Counts for other types do not reach this panel.
      [`redPoint${normalMailType}`]: (count: number) => this.updateMailRedPoint(count),
    });
    // The map comes from a method so that a subclass can add replies to it. Everything then goes
    // through one registration under the class name.
    this.follow(lobbyAwardController, this.awardHandlers());
    this.follow(lobbyPropController, {
      UserYbInfo: diamonds => this.updateUserYbInfoUI(diamonds),
      HeadFramePropId: id => this.updateHeadFrame(id),
      NormalPropInfo: () => this.updatePropInfoUI(),
    });
    this.follow(playerGameDataController, { UserGameInfo: data => this.updateUserGoldInfoUI(data) });
    this.follow(lobbyHeadController, { updateLobbyHeadInfo: () => this.updateLobbyHeadUI() });
    this.follow(userInfoController, { changeName: name => this.updateNickname(name) });
    this.follow(ImManager.getInstance('im'), { Ai_Head_Review: review => this.imHeadReview(review) });
  }

  protected awardHandlers(): Record<string, (reply: any) => void> {
    // An override has to spread this map into its own, or the VIP display no longer hears its
    // reply.
    return { respVipInfo: info => this.updateVipInfo(info) };
  }

  /** The server has said what it offers. */
  updateShen(): void {
    hallTopPresenter.checkNormalShowUI();
  }

  // ---- who he is

  updatePlayerName(): void {
    // An empty nickname falls back to the user id, and without that to an empty text.
    this.updateNickname(StringUtils.dealNickName(UserData.nickname || UserData.userId || '', LONGEST_NAME));
  }

  updateNickname(name: string): void {
    this.nameLabel.text = name;
  }

  updateLobbyHeadUI(): void {
    this.updatePlayerName();
    const { headUrl, headid, sex } = UserData;
    const path = lobbyHeadController.getSelfHeadPath(sex, headid, headUrl);
    // A falsy result is reported as a failed portrait; the name has been updated by then and
    // stays.
    if (!loadRemoteImage(this.headSprite, path, 'hall')) {
      reportEvent(TK_ID.ZW_TK_EVENT_HEAD_WX_ERR, '头像加载错误');
    }
  }

  updateHeadFrame(propId: number): void {
    // One that is still loading must not appear over the new one.
    this.wornFrame?.removeSelf();
    this.wornFrame = frameOf(propId, this.headFrame, this.frameLayer);
  }

  updateVipInfo({ awardState, lv = 0 }: { awardState?: number; lv?: number }): void {
    // Only 0 lights the dot; a missing state leaves it dark. A missing level is shown as 0.
    this.UI_VIP_REDPOINT.active = awardState === 0;
    this.vipLabel.text = `会员${lv}`;
    loadRemoteImage(this.vipIcon, UrlUtil.getVipMinIconUrl(lv), 'hall', true);
    const frame = HallData.getHeadFrameId();
    // An id of 0 or none keeps the frame that is already worn.
    if (frame) this.updateHeadFrame(frame);
  }

  /** The machine that draws portraits has looked at his. */
  imHeadReview({ message, type }: { message?: string; type?: number }): void {
    const { areaid, numid } = UserData;
    // An accepted portrait is not taken from the message. The head info is requested again, and
    // the picture changes when that leads to updateLobbyHeadInfo. The ids are converted because
    // the request is given numbers here.
    if (type === Review.accepted) lobbyHeadController.reqGetPlayerHeadInfo(Number(areaid), Number(numid));
    if (type === Review.refused) showMessage(message || '图片生成失败');
  }

  // ---- what he has

  updateUserGoldInfoUI({ sr }: { sr?: unknown }): void {
    this.srLabel.text = purseText(sr);
    // Called after the text is set, since the label is to be sized with its new amount.
    lobbyToolUtil.updateGoldLabelSize(this.srLabel);
    this.emit(this.goldViews, 'onUpdateSR');
  }

  updateUserYbInfoUI(diamonds: number): void {
    this.ybLabel.text = purseText(diamonds);
    this.emit(this.diamondViews, 'onUpdateYB');
  }

  /** The plates of gold and diamonds name the page on which the shop opens. */
  onShopBtn(_touch: unknown, page?: ShopPage): void {
    enterShop(page);
  }

  /**
   * Runs on each message about the player's items, so the button follows the current state while
   * each popup is queued no more than once.
   */
  updatePropInfoUI(): void {
    const isOffered = HallData.getUserIsFisrtCharge();
    this.firstChargeNode.active = isOffered;
    if (isOffered && this.addPopFirstChargeLayer) {
      // Cleared before the delay begins. A second message within the 0.8 seconds would otherwise
      // schedule the popup again.
      this.addPopFirstChargeLayer = false;
      this.scheduleOnce(() => lobbyPopUpController.addPopLayer('firstChargeLayer'), FIRST_CHARGE_AFTER);
    }
    if (HallData.getUserIsRoleFace() && this.addPopRoleFaceLayer) {
      this.addPopRoleFaceLayer = false;
      lobbyPopUpController.addPopLayer('roleFaceLayer');
    }
  }

  // ---- services

  onGameUserInfoBtn(): void {
    enter(entries.player);
  }

  onVipBtn(): void {
    enter(entries.vip);
    this.UI_VIP_REDPOINT.active = false;
  }

  onMailBtn(): void {
    enter(entries.mail);
  }

  updateMailRedPoint(count: number): void {
    // The dot is updated on each call, the popup is not. A count of 3 shows 3 and queues the mail;
    // a later 5 changes just the dot. A count of 0 leaves the popup still to come.
    showCount(this.UI_Mail_RedPoint, count);
    if (count <= 0 || this.isShowMail) return;
    this.isShowMail = true;
    lobbyPopUpController.addPopLayerOnce('autoPopMail', true);
  }

  onSettingBtn(): void {
    if (isBuilt(entries.settings.screen)) enter(entries.settings)?.callFun('onCheckPanel', 'Toggle1');
    // The settings will have the way back to the login.
    else this.emit('hall', 'onGameExitTips', () => this.emit('hall', 'enterLoadingScene'));
  }

  onUpdateNoticeBtn(): void {
    enter(entries.notice);
  }

  setUpdateNoticeBtnVisible(isShown: boolean): void {
    this.updateNoticeNode.active = isShown;
  }

  setUpdateAiHeadTipVisible(isShown: boolean): void {
    this.aiHeadTipNode.active = isShown;
  }

  onBtnChangePwd(): void {
    enter(entries.password);
  }

  updateChangePwd(): void {
    // Looked up anew on each call, so the button disappears on the next "updateChangePwd" after
    // the given password has been replaced.
    this.changePwd.active = hasGivenPassword();
    // Start and the UI bus both lead here; the flag keeps the second call from queueing the popup
    // again.
    if (!this.changePwd.active || this.isShowChange) return;
    this.isShowChange = true;
    lobbyPopUpController.addPopLayerOnce('changePwd', true);
  }

  // ---- offers

  onFirstChargeBtn(): void {
    enter(entries.firstCharge);
  }

  onDayChargeBtn(): void {
    enter(entries.daySale);
  }

  setDaySaleChargeBtnVisible(isShown: boolean): void {
    this.daySaleChargeNode.active = isShown;
    if (!isShown) return;
    daySaleChargeController.getRedInfo(({ code }) => {
      // A failed request queues no popup and leaves the dot alone. The panel may also have been
      // destroyed while the reply was on its way.
      if (code !== 0 || !this.isValid) return;
      lobbyPopUpController.addPopLayer('daySaleCharge');
      this.daySaleChargeRedNode.active = false;
    });
  }

  onShakeBtn(): void {
    // A tap that is turned down shows no waiting notice and sends nothing.
    if (!tap(entries.shake)) return;
    showWaiting(entries.shake.wait);
    shakeActController.getActInfo(reply => {
      if (!this.isValid) return;
      hideWaiting();
      // A missing reply is treated like a code other than 0 and ends in the message below.
      if (reply?.code === 0) open(entries.shake);
      else showMessage('活动数据异常，请稍后再试~');
    });
  }

  setShakeBtnVisible(isShown: boolean): void {
    this.shakeNode.active = isShown;
  }

  showShakeRedPoint(isShown: boolean): void {
    this.shakeRedPoint.active = isShown;
  }

  showShakeCountDown(isShown: boolean, seconds = 0): void {
    this.shakeCountDown.active = isShown;
    // Made on the first call, even if that call hides the display, so the stop below has something
    // to work on.
    this.shakeTime ??= new Countdown(this, left => this.tellShakeTime(left));
    if (!isShown) this.shakeTime.stop();
    else if (seconds > 0) this.shakeTime.start(seconds);
  }

  private tellShakeTime(left: number): void {
    // At 0 the plate is still there and shows the zero time; it disappears with the first negative
    // value, for which the label is not rewritten.
    this.shakeCountDown.active = left >= 0;
    const label = this.shakeCountDown.getComponentInChildren(Label);
    if (left >= 0 && label) label.text = StringUtils.secToTime(left);
  }
}
