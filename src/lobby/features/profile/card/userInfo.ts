import { component, fields, Label, Node, Progress, Sprite, type Toggle, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import type { Anim } from '#framework/anim/anim';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { purseText } from '#framework/format/amounts';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { copyToClipboard } from '#framework/util/hostInfo';
import { baseUI } from '#framework/views/baseUI';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import {
  isMan,
  lobbyHeadController,
  locationController,
  playerGameDataController,
  Sex,
  userInfoController,
} from '#lobby/base/identity/index';
import { lobbyPropController } from '#lobby/base/props/index';
import { frameOf } from '#lobby/base/props/wornFrame';
import { refreshPurse } from '#lobby/base/purchase/index';
import { openShop } from '#lobby/base/screens/openScreen';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { roleData } from '#lobby/features/inventory/index';
import { keepAsking } from '#session/links/keepAsking';
import { UserData } from '#session/userData';
import { aiHeadController } from '../aiHead/aiHeadController';
import { showOwnHead } from '../head/showOwnHead';
import { type Results, standingOf } from './standing';

/** The player's card: who he is, what he has, and how he plays. */
@component('userInfo')
export class userInfo extends fields(baseUI, {
  nameLabel: Label,
  numidLabel: Label,
  lvLabel: Label,
  jyLabel: Label,
  jyBarLabel: Progress,
  srLabel: Label,
  ybLabel: Label,
  charmLabel: Label,
  shenlvLabel: Label,
  zhanjiLabel: Label,
  locationLabel: Label,
  headSprite: Sprite,
  roleSprite: Sprite,
  framePlace: Node,
  aiHeadTip: Node,
}) {
  private wornFrame: Anim | null = null;

  override onEnable(): void {
    super.onEnable();
    showOwnHead(this.headSprite);
    loadRemoteImage(this.roleSprite, roleData.getCenterRolePic(), 'hall');
    this.showName(UserData.nickname || UserData.userId);
    this.numidLabel.text = `账号：${UserData.numId}`;
    this.locationLabel.text = locationController.getIPLocationString(' ');
    this.aiHeadTip.active = aiHeadController.canUseAiHead();
    this.listen();
    keepAsking(this, () => userInfoController.reqIsFirstChangeName());
    refreshPurse();
  }

  private listen(): void {
    lobbyPropController.follow(this, {
      UserYbInfo: diamonds => showAmount(this.ybLabel, diamonds),
      UserCharmInfo: charm => showAmount(this.charmLabel, charm),
      HeadFramePropId: id => {
        this.wornFrame?.removeSelf();
        this.wornFrame = frameOf(id, this.framePlace);
      },
    });
    playerGameDataController.follow(this, { UserGameInfo: data => this.showGameData(data) });
    lobbyHeadController.follow(this, { updateLobbyHeadInfo: () => showOwnHead(this.headSprite) });
    userInfoController.follow(this, {
      isfirstChangeName: ({ first }) => {
        UserData.isFirstChangeNickname = first === 1;
      },
      changeName: nickname => {
        UserData.isFirstChangeNickname = false;
        this.showName(nickname);
      },
    });
  }

  private showName(name = ''): void {
    this.nameLabel.text = `昵称：${name}`;
  }

  showGameData(data: Results & { sr: unknown }): void {
    const { experience, level, progress, record, winRate } = standingOf(data);
    showAmount(this.srLabel, data.sr);
    this.lvLabel.text = level;
    this.jyLabel.text = experience;
    this.jyBarLabel.progress = progress;
    this.shenlvLabel.text = winRate;
    this.zhanjiLabel.text = record;
  }

  onBtnChangeName(): void {
    playClick();
    pfbm.async().ui('changeName').show().autoTop();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_CHANGE_NICKNAME, '点击更换昵称');
  }

  onBtnChangeHead(): void {
    playClick();
    pfbm.async().ui('changeHead').show().autoTop();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_CHANGE_HEAD, '点击更换头像');
  }

  onBtnChangeSex(): void {
    playClick();
    const sex = isMan() ? Sex.woman : Sex.man;
    this.showSex(sex === Sex.man);
    lobbyHeadController.reqChangePlayerSex(Number(UserData.areaid), Number(UserData.numId), sex);
  }

  protected showSex(_isMan: boolean): void {}

  onBtnCopy(): void {
    playClick();
    showToast(copyToClipboard(String(UserData.numId)) ? '复制成功！' : '复制失败', 2.5);
  }

  onBtnRecord(): void {
    pfbm.async().ui('recordLayerUC').show().playAnimation().autoTop();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_HALL_PLAY_RECODE_INFO, '点击战绩详情按钮');
  }
}

function showAmount(label: Label, amount: unknown): void {
  label.text = purseText(amount);
}

/** In the editions with a skin the games are a page of the card, and the wealth leads to the shop. */
@component('userInfo_commonSkin')
export class userInfo_commonSkin extends fields(userInfo, {
  bg: Node,
  sexLabel: Label,
  infoPage: Node,
  recordPage: Node,
}) {
  override onEnable(): void {
    super.onEnable();
    this.showSex(isMan());
    Util.adpaterWechatNodeScale(this.bg);
  }

  protected override showSex(isMale: boolean): void {
    this.sexLabel.text = `性别：${isMale ? '男' : '女'}`;
  }

  onToggle({ node }: Toggle): void {
    const showsRecords = node.name === 'recordToggle';
    this.infoPage.active = !showsRecords;
    this.recordPage.active = showsRecords;
    if (showsRecords && !this.recordPage.children.length) {
      pfbm.async().ui('recordLayer', '', '', this.recordPage).show();
    }
  }

  onBtnWealth(_touch: Touch | null, page: string): void {
    playClick();
    openShop(page);
  }
}
