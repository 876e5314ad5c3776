import { component, fields, Label, Node, ScrollView, Sprite, type Touch, toLocal, toScene } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { baseUI } from '#framework/views/baseUI';
import { refill } from '#kit';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { showSpecialBox } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { getGameListConfig } from '#lobby/base/data/gameList';
import { playClick } from '#lobby/base/data/soundConfig';
import { Fitted } from '#lobby/base/offer/index';
import { onArrival, refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openShop } from '#lobby/base/screens/openScreen';
import { awardPicture, showTasks } from '#lobby/base/tasks/index';
import { awardMap, CLAIMING } from '#lobby/base/tasks/taskAwards';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { RoomData } from '#session/rooms/roomData';
import { AwardBubble } from './AwardBubble';
import { type GiftTask, isGrandPrize, listed, type Period, periodText, readClaim, readList } from './period';
import { faceOf, teaserOf } from './taskFaces';
import { GIFT_SCRIPT, GoType } from './wire';

const ask = (parameters: Record<string, number>): void =>
  lobbyAwardController.onReqLobbyAward(parameters, GIFT_SCRIPT);

/** The tasks of a period, which together win its grand prize. */
@component('AttractTask')
export class AttractTask extends fields(baseUI, {
  scrollView: ScrollView,
  content: Node,
  lable_time: Label,
  imageBgNode: Sprite,
  /** On the screen's own banner: what the period is about, and what it wins. */
  headline: Node,
  grandPrize: Node,
  taskLayout: Node,
  awardLayout: Node,
}) {
  override onEnable(): void {
    super.onEnable();
    this.taskLayout.active = this.awardLayout.active = false;
    lobbyAwardController.follow(this, {
      respSkFetchTaskList: reply => this.showPeriod(reply),
      respSkReceiveTaskAwardeFromTaskId: showClaim,
    });
    ask({ reqFetchTaskList: 1 });
    onArrival(this, () => ask({ reqFetchTaskList: 1 }));
    reportEvent(TK_ID.ZW_TK_EVENT_ATTRACTTASK_SHOW, '显示顶级礼包');
  }

  override onDisable(): void {
    super.onDisable();
    reportEvent(TK_ID.ZW_TK_EVENT_ATTRACTTASK_CLOSE, '关闭顶级礼包');
  }

  onBtnGetAward(_: Touch | null, { id }: GiftTask): void {
    playClick();
    showWaiting(CLAIMING);
    lobbyAwardController.claim({ reqReceiveTaskAwardeFromTaskId: 1, taskid: id }, GIFT_SCRIPT);
  }

  onBtnGo(_: Touch | null, { type, type2: room, sort }: GiftTask): void {
    const goType = type - (type % 1000);
    if (goType === GoType.shop) openShop('zuanshi');
    if (goType === GoType.game && room.gameid) {
      if (room.vslvl !== -1) RoomData.setEnterGameRoom(room);
      lobbyToolUtil.jumpOtherLayer({ gameid: room.gameid });
    }
    reportEvent(TK_ID.ZW_TK_EVENT_ATTRACTTASK_TASK_START + sort, `点击每日任务sort${sort}`);
    this.onBtnClose();
  }

  onBtnItemInfo(touch: Touch | null, task: GiftTask): void {
    const teaser = teaserOf(task);
    if (!teaser) return;
    playClick();
    this.scrollView.stopAutoScroll();
    const award = touch?.holder ?? this.node;
    const { x, y } = toLocal(this.awardLayout, toScene(award, { x: 0, y: 35 }));
    refill(this.awardLayout, [<AwardBubble {...teaser} at={[x, y]} />]);
    this.awardLayout.active = true;
  }

  onBtnTaskAwardHide(): void {
    this.awardLayout.active = false;
  }

  private showPeriod(reply: unknown): void {
    const { flag, info } = readList(reply);
    if (flag !== 0) {
      showSpecialBox('活动出错！', {});
      this.close();
      return;
    }
    this.lable_time.text = periodText(info);
    this.showBanner(info);
    showTasks(this.content, listed(info.tasklist, getGameListConfig()).map(faceOf));
    this.taskLayout.active = true;
    this.scrollView.scrollToTop();
  }

  private showBanner({ url, tasklist }: Period): void {
    const awards = tasklist.find(isGrandPrize)?.awards ?? [];
    refill(
      this.grandPrize,
      awards.map(award => <Fitted picture={awardPicture(award)} size={[112, 112]} />),
    );
    loadRemoteImage(this.imageBgNode, url, 'hall', false, null, false, () => {
      this.headline.active = false;
    });
  }
}

function showClaim(reply: unknown): void {
  const { flag, info } = readClaim(reply);
  hideWaiting();
  if (flag !== 0) return;
  if (info.code !== 0) return showSpecialBox(info.msg, {});
  showAwards(awardMap(info.awards));
  ask({ reqFetchTaskList: 1 });
  ask({ reqFetchTaskRedcnt: 1 });
  refreshPurse();
}
