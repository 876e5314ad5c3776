import { component, fields, Node, Sprite, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { releaseRemoteSpriteFrame, releaseRemoteSpriteFrameByUUID } from '#framework/bundles/remoteFrames';
import { isWeChatMode } from '#framework/util/builds';
import { baseUI } from '#framework/views/baseUI';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { RePluginSdk } from '#platform/plugins/rePluginSdk';
import { ActivityTab, ActivityTabView } from './ActivityTab';
import { activityController } from './activityController';
import type { ServerAd } from './ads';

/** The activity centre: what is on, and the poster of the chosen one. */
@component('ActivityLayer')
export class ActivityLayer extends fields(baseUI, {
  content: Node,
  pic: Sprite,
  nothing: Node,
  loading: Node,
  btnClose: Node,
  btnCloseWx: Node,
}) {
  private ads: readonly ServerAd[] = [];
  private tabs: ActivityTabView[] = [];
  private current?: ServerAd;

  override start(): void {
    // WeChat's own buttons cover the upper right corner.
    this.btnCloseWx.active = isWeChatMode();
    this.btnClose.active = !isWeChatMode();
    reportEvent(TK_ID.ZW_TK_EVENT_SHOW_ACTIVITY_LAYER, '显示活动中心');
  }

  override onEnable(): void {
    super.onEnable();
    this.ads = activityController.getActivityHttpInfo('actInfo');
    this.content.destroyAllChildren();
    this.tabs = this.ads.map((ad, index) => this.addTab(ad, index));
    this.nothing.active = !this.ads.length;
    this.pic.node.active = !!this.ads.length;
    if (this.ads.length) this.choose(0);
  }

  onBtnItem(_: Touch | null, index: number): void {
    playClick();
    this.choose(index);
  }

  onBtnPic(): void {
    const ad = this.current;
    if (!ad) return;
    playClick();
    if (lobbyToolUtil.jumpOtherLayer(ad.cmddata)) {
      lobbyPopUpController.interruptPop();
      this.close();
    }
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_CONTENT_ACTIVITY_LAYER, `点击广告内容:${ad.name}`);
  }

  private addTab(ad: ServerAd, index: number): ActivityTabView {
    const isNew = activityController.isNew(ad);
    const node = (<ActivityTab ad={ad} index={index} isNew={isNew} items={this.ads.length} />).build();
    const tab = node.getComponent(ActivityTabView)!;
    this.content.addChild(node);
    if (!isNew) markSeen(ad, tab);
    if (ad.cmddata.gameid === GameIDList.Zelofish) {
      RePluginSdk.setPostSceneType(RePluginSdk.ScenePostType.activity);
      RePluginSdk.postToTollerquinaExposure();
    }
    return tab;
  }

  private choose(index: number): void {
    const ad = this.ads[index];
    this.current = ad;
    for (const [i, tab] of this.tabs.entries()) tab.choose(i === index);
    // The last poster must not stand for an ad whose own one doesn't come.
    releaseRemoteSpriteFrame(this.pic);
    const rest = () => void (this.loading.active = false);
    this.loading.active = loadRemoteImage(this.pic, ad.imgurl, 'hall', false, null, false, rest, rest);
    markSeen(ad, this.tabs[index]);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_LEFT_ACTIVITY_LAYER, `点击左侧icon:${ad.name}`);
  }

  override close(): void {
    releaseRemoteSpriteFrame(this.pic);
    releaseRemoteSpriteFrameByUUID(this.ads.flatMap(({ imgurl }) => imgurl || []));
    super.close();
  }
}

function markSeen({ id, version, cmddata }: ServerAd, tab: ActivityTabView): void {
  activityController.setLocalActInfoMsgVersion(id, version);
  tab.showSeen(cmddata.islimit === 1);
}
