import { Button, component, fields, instantiate, Label, Node, ScrollView, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { pfbm } from '#framework/ui/pfbm';
import { baseUI } from '#framework/views/baseUI';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { HEAD_EM, HeadConfig, headFailure, lobbyHeadController } from '#lobby/base/identity/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { UserData } from '#session/userData';
import { aiHeadController } from '../aiHead/aiHeadController';
import { headInUse, headsOnOffer } from './heads';
import { showOwnHead } from './showOwnHead';

const NONE = -1;
const TOAST_SECONDS = 2.5;

function showHead(sprite: Sprite, id: number): void {
  const portrait = id === HEAD_EM.AI_HEAD && UserData.aiHeadUrl;
  loadRemoteImage(sprite, portrait || HeadConfig.headList[id].res, 'hall');
}

/** The heads that the player can wear, and a large picture of the one that he touches. */
@component('changeHead')
export class changeHead extends fields(baseUI, {
  headSprite: Sprite,
  headName: Label,
  headText: Label,
  btnChange: Button,
  headItem: Node,
  headlistContent: Node,
  getAiHead: Node,
  changeAiHead: Node,
  headScrollView: ScrollView,
}) {
  private curHeadid = NONE;
  /** The head of each item. */
  private heads: number[] = [];
  /** Others ask for the head, too; only the end of the player's own change is told. */
  private isChanging = false;

  override onEnable(): void {
    super.onEnable();
    this.curHeadid = NONE;
    this.updateHeadList();
    this.headScrollView.scrollToTop();
    lobbyHeadController.follow(this, {
      updateLobbyHeadInfo: (isDone, why) => this.updateHeadInfo(isDone, why),
    });
  }

  private updateHeadInfo(isDone: boolean, why = ''): void {
    this.updateHeadList();
    if (this.isChanging) showToast(isDone ? '更换头像成功！' : why, TOAST_SECONDS);
    this.isChanging = false;
  }

  private updateHeadList(): void {
    const inUse = headInUse(UserData.headid);
    const list = this.headlistContent;
    this.heads = headsOnOffer(inUse, aiHeadController.canUseAiHead());
    for (let i = list.children.length; i < this.heads.length; i++) this.addItem(i);
    for (const [i, item] of list.children.entries()) {
      const id = this.heads[i];
      item.active = i < this.heads.length;
      if (!item.active) continue;
      item.name = `head_${id}`;
      item.find('use')!.active = id === inUse;
      item.find('aiHeadTip')!.active = id === HEAD_EM.AI_HEAD;
      showHead(item.find('head')!.getComponent(Sprite)!, id);
    }
    this.select(this.curHeadid === NONE && this.heads.includes(inUse) ? inUse : this.curHeadid);
  }

  private addItem(place: number): void {
    const item = instantiate(this.headItem);
    item.on('touch-start', () => this.select(this.heads[place]));
    this.headlistContent.addChild(item);
  }

  private select(id: number): void {
    const isAi = id === HEAD_EM.AI_HEAD;
    const lacksPicture = isAi && !UserData.aiHeadUrl;
    this.curHeadid = id;
    for (const [i, item] of this.headlistContent.children.entries())
      item.find('select')!.active = this.heads[i] === id;
    this.getAiHead.active = lacksPicture;
    this.changeAiHead.active = isAi && !lacksPicture;
    this.btnChange.node.active = !lacksPicture;
    this.btnChange.interactable = id !== NONE && id !== headInUse(UserData.headid);
    this.headName.text = HeadConfig.headList[id]?.name ?? '';
    this.headText.text = HeadConfig.headList[id]?.text ?? '';
    if (id === NONE) showOwnHead(this.headSprite);
    else showHead(this.headSprite, id);
  }

  onBtnChangeHead(): void {
    const [areaid, numid] = [Number(UserData.areaid), Number(UserData.numid)];
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_CHANGE_HEAD_OK, '点击确认更换头像');
    lobbyHeadController.reqChangePlayerHead(areaid, numid, this.curHeadid, '', ({ flag }) => {
      if (flag !== 0) return showToast(headFailure(flag), TOAST_SECONDS);
      this.isChanging = true;
      lobbyHeadController.reqGetPlayerHeadInfo(areaid, numid);
    });
  }

  onBtnAiHead(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_GO_GET, '点击智能头像前往获得按钮');
    pfbm.async().ui('aiHead').show().autoTop();
  }
}
