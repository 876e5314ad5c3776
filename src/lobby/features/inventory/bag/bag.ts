import { component } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showMessage, showNote, USED } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPropController, type Prop, PropConfig } from '#lobby/base/props/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { OneAtATime } from '../oneAtATime';
import { BagView } from './bagView';
import { countOf, isFree, isOwned, withCardLimit } from './holdings';
import { jumps, leaveForShop } from './jumps';

/** Seconds from the opening to the question for a fresh prop record. */
const REFRESH_AFTER = 0.2;
const USE_JUMP = 'UseProp_';

const propOf = (id: number): Prop => PropConfig.getPropInfo(id)!;

/** What the player does with his things. */
abstract class BagActions extends BagView {
  private readonly using = new OneAtATime();
  /** A bubble is seen nowhere in the lobby, so he is told that it is on. */
  private owesNote = false;

  override start(): void {
    lobbyPropController.follow(this, {
      NormalPropInfo: () => this.updatePropInfo(),
      DressPropInfo: () => this.settleNote(),
      UserUseProp: ({ askid = 0 }) => this.onUsed(askid),
      UserPropInfoMsg: () => this.onRefused(),
    });
    this.scheduleOnce(() => lobbyPropController.reqNewProp(), REFRESH_AFTER);
  }

  onBtnUse(_touch: unknown, id: number): void {
    playClick();
    dress(id, 1, '正在使用~');
  }

  onBtnOff(_touch: unknown, id: number): void {
    playClick();
    dress(id, 0, '正在卸下~');
  }

  /** From a tile itself, which takes no further tap until the next prop record. */
  onBtnWear(touch: unknown, id: number): void {
    this.asked[this.showLayer] = id;
    this.select(id);
    this.onBtnUse(touch, id);
  }

  onBtnCardBack(touch: unknown, id: number): void {
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_CARD_FACEL, '点击牌面', { cardFace: id });
    if (isOwned(propOf(id)) || isFree(propOf(id))) return this.onBtnWear(touch, id);
    this.onBtnSelect(touch, id);
    openFeature('messageBoxBag').callFun('updateData', id);
  }

  onBtnTips(touch: unknown, id: number): void {
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_CARD_FACEL, '点击气泡', { cardFace: id });
    // A free one is on before the call returns.
    this.owesNote = true;
    this.onBtnUse(touch, id);
  }

  onBtnAdd(_touch: unknown, page: 'bizhi' | 'zhuobu'): void {
    playClick();
    leaveForShop('zhuangban', page);
  }

  onBtnGo(_touch: unknown, id: number): void {
    playClick();
    const { jump = '', type } = propOf(id);
    if (jump === 'StoreLayer') leaveForShop(type ? 'tehui' : '');
    else if (jump.startsWith(USE_JUMP)) this.useProp(Number(jump.slice(USE_JUMP.length)));
    else jumps[jump]?.();
  }

  private useProp(id: number): void {
    if (id === PropConfig.propCardWin && countOf(PropConfig.propBufWin) > 0)
      showMessage('一次最多使用一张翻倍卡，您有在使用中的翻倍卡，请翻倍后再使用。');
    else if (this.using.begin()) lobbyPropController.reqNewUseProps(id, id);
  }

  private updatePropInfo(): void {
    hideWaiting();
    this.asked = {};
    this.openTab(this.showLayer);
  }

  private settleNote(): void {
    if (this.owesNote) showNote(USED);
    this.owesNote = false;
  }

  /** The reply to a dress has no row here. */
  private onUsed(id: number): void {
    const prop: Prop | undefined = PropConfig.lobbyNormalProp[id];
    if (!prop?.jump?.includes(USE_JUMP)) return;
    this.using.end();
    showMessage(withCardLimit(prop.useInfo));
  }

  /** The lobby tells him why. */
  private onRefused(): void {
    hideWaiting();
    this.using.end();
    this.owesNote = false;
  }
}

/** What is free is dressed on the device, with nothing to wait for. */
function dress(id: number, count: number, waitText: string): void {
  if (!isFree(propOf(id))) showWaiting(waitText);
  lobbyPropController.reqDress(id, id, count);
}

/** The collection edition's bag, beneath which the lobby rests. */
@activeUIEmit
@component('Bag')
export class Bag extends BagActions {
  protected readonly isSkin = false;
  override isFullScreen = true;

  override onEnable(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_BAG, '背包界面曝光');
    super.onEnable();
  }
}

@activeUIEmit
@component('Bag_commonSkin')
export class Bag_commonSkin extends BagActions {
  protected readonly isSkin = true;
}

declare module '#framework/uibus/views' {
  interface Views {
    bag: Bag;
    bag_commonSkin: Bag_commonSkin;
  }
}
