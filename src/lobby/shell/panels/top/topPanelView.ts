import { fields, Label, Node, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import type { Anim } from '#framework/anim/anim';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { GameConfig } from '#framework/config/gameConfig';
import { purseText } from '#framework/format/amounts';
import * as read from '#framework/format/read';
import { StringUtils } from '#framework/format/stringUtils';
import { UrlUtil } from '#framework/format/urlUtil';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { enter } from '#lobby/base/entries/way';
import {
  lobbyHeadController,
  playerGameDataController,
  userInfoController,
} from '#lobby/base/identity/index';
import { lobbyPropController } from '#lobby/base/props/index';
import { frameOf } from '#lobby/base/props/wornFrame';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readVipInfo, type VipInfo } from '#lobby/base/requests/replies';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { aiHeadController, mailController, playerWay } from '#lobby/features/profile/index';
import { askVip, enterShop, type ShopPage, vipWay } from '#lobby/features/shop/index';
import { ImManager } from '#session/im/imModuleIndex';
import { eachDay } from '#session/newDay';
import { UserData } from '#session/userData';
import { topEntries } from '../entries';
import { LobbyPanel } from '../lobbyPanel';

/** Who else is told that the player's gold or diamonds have changed. */
const PURSE_VIEWS = ['roomList', 'moreGameList', 'roleTopPanel'] as const;

const LONGEST_NAME = 12;
export const NAME_WIDTH = 206;
const NAME_BESIDE_TIP = 120;
const Review = { accepted: 2, refused: 3 } as const;

const readReview = read.record({ type: read.number, message: read.text });

/** Who the player is and what he has; beside that the services for him, and the offers of the day. */
export abstract class TopPanelView extends fields(LobbyPanel, {
  headSprite: Sprite,
  nameLabel: Label,
  numberLabel: Label,
  srLabel: Label,
  ybLabel: Label,
  UI_VIP_REDPOINT: Node,
  vipLabel: Label,
  vipIcon: Sprite,
  headFrame: Node,
  aiHeadTipNode: Node,
}) {
  protected readonly frameLayer?: number;
  private wornFrame: Anim | null = null;

  protected entries() {
    return topEntries(this.isCollection);
  }

  override hears() {
    return {
      ...this.eventsOf(this.entries()),
      respUIInfo: this.offerAiHead.bind(this),
      setUpdateAiHeadTipVisible: this.setUpdateAiHeadTipVisible.bind(this),
    };
  }

  override start(): void {
    super.start();
    this.numberLabel.text = `编号 ${UserData.numId}`;
    this.listen();
    this.updateLobbyHeadUI();
    this.offerAiHead();
    eachDay(this, () => askVip('getInfo'));
    lobbyHeadController.reqGetPlayerHeadInfo(GameConfig.areaid, UserData.numId ?? '');
  }

  protected listen(): void {
    lobbyAwardController.follow(this, {
      respVipInfo: reply => {
        this.updateVipInfo(readVipInfo(reply));
        return false;
      },
    });
    lobbyPropController.follow(this, {
      UserYbInfo: diamonds => this.updateUserYbInfoUI(diamonds),
      HeadFramePropId: id => this.updateHeadFrame(id),
    });
    playerGameDataController.follow(this, { UserGameInfo: data => this.updateUserGoldInfoUI(data) });
    lobbyHeadController.follow(this, { updateLobbyHeadInfo: () => this.updateLobbyHeadUI() });
    userInfoController.follow(this, { changeName: name => this.updateNickname(name) });
    ImManager.getInstance('im').follow(this, {
      Ai_Head_Review: review => this.imHeadReview(readReview(review)),
    });
  }

  updatePlayerName(): void {
    this.updateNickname(StringUtils.dealNickName(UserData.nickname || UserData.userId || '', LONGEST_NAME));
  }

  updateNickname(name: string): void {
    this.nameLabel.text = name;
  }

  updateLobbyHeadUI(): void {
    this.updatePlayerName();
    const { headUrl, headid, sex } = UserData;
    const path = lobbyHeadController.getSelfHeadPath(sex, headid, headUrl);
    if (!loadRemoteImage(this.headSprite, path, 'hall')) {
      reportEvent(TK_ID.ZW_TK_EVENT_HEAD_WX_ERR, '头像加载错误');
    }
  }

  updateHeadFrame(propId: number): void {
    // One that is still loading must not appear over the new one.
    this.wornFrame?.removeSelf();
    this.wornFrame = frameOf(propId, this.headFrame, this.frameLayer);
  }

  updateVipInfo({ awardState, lv }: VipInfo): void {
    this.UI_VIP_REDPOINT.active = awardState === 0;
    this.vipLabel.text = `会员${lv}`;
    loadRemoteImage(this.vipIcon, UrlUtil.getVipMinIconUrl(lv), 'hall', true);
    const frame = HallData.getHeadFrameId();
    if (frame) this.updateHeadFrame(frame);
  }

  /** The machine that draws portraits has looked at his. */
  imHeadReview({ message, type }: read.Read<typeof readReview>): void {
    if (type === Review.refused) showMessage(message || '图片生成失败');
    if (type !== Review.accepted) return;
    lobbyHeadController.reqGetPlayerHeadInfo(Number(UserData.areaid), Number(UserData.numid));
    // A mail tells of it.
    mailController.getRedPoint();
  }

  private offerAiHead(): void {
    if (aiHeadController.canUseAiHead()) this.setUpdateAiHeadTipVisible(true);
  }

  setUpdateAiHeadTipVisible(isShown: boolean): void {
    this.aiHeadTipNode.active = isShown;
    this.nameLabel.node.width = isShown ? NAME_BESIDE_TIP : NAME_WIDTH;
  }

  updateUserGoldInfoUI({ sr }: { sr?: unknown }): void {
    this.srLabel.text = purseText(sr);
    lobbyToolUtil.updateGoldLabelSize(this.srLabel);
    this.emit([...PURSE_VIEWS, 'HallBottom'], 'onUpdateSR');
  }

  updateUserYbInfoUI(diamonds: number): void {
    this.ybLabel.text = purseText(diamonds);
    this.emit(PURSE_VIEWS, 'onUpdateYB');
  }

  /** The plates of gold and diamonds name the page on which the shop opens. */
  onShopBtn(_touch: unknown, page?: ShopPage): void {
    enterShop(page);
  }

  onGameUserInfoBtn(): void {
    enter(playerWay);
  }

  onVipBtn(): void {
    enter(vipWay);
    this.UI_VIP_REDPOINT.active = false;
  }
}
