import { component, fields, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import type { Read } from '#framework/format/read';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { refill } from '#kit';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting, showClearWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { playerGameDataController } from '#lobby/base/identity/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { onNewDay } from '#session/newDay';
import { HourSlot } from './HourSlot';
import { HOUR_SCRIPT, readHourClaim, readSlots, type Slot, SlotState } from './hourSlots';

type Claim = Read<typeof readHourClaim>;

const askForSlots = (): void => lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, HOUR_SCRIPT);

function refusalOf({ state, award }: Claim): string | undefined {
  if (!award) return '福利活动已结束';
  if (state === SlotState.next) return '福利还未开启，请校队手机时间后重试~';
  if (state === SlotState.running) return '服务正忙，请稍后重试~';
  return state === SlotState.claimed && award > 0 ? undefined : '福利已过期，请在规定时间内领取~';
}

/** Gold that can be fetched at two times of the day. */
@activeUIEmit
@component('HourLoginAward')
export class HourLoginAward extends fields(baseUI, { chests: Node }) {
  private slots: Slot[] = [];

  override onEnable(): void {
    super.onEnable();
    this.show(readSlots(lobbyAwardController.getData('respSkHourLoginInfo')));
    lobbyAwardController.follow(this, {
      respSkHourLoginInfo: reply => this.onSlots(readSlots(reply)),
      respSkHourLoginAward: reply => this.onClaim(readHourClaim(reply)),
    });
    onNewDay(this, askForSlots);
  }

  override onEnableAniFinish(): void {
    askForSlots();
  }

  override start(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_CNT_LOGIN_HOURAWARD_SHOW, '整点奖励曝光');
  }

  onBtnGetAward(_touch: unknown, tag: number): void {
    showClearWaiting('加载中');
    lobbyAwardController.claim({ cmdid: 2, tag }, HOUR_SCRIPT);
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_LOGIN_HOURAWARD, '领取整点奖励', { tag });
  }

  private onSlots(slots: Slot[]): void {
    if (slots.length) this.show(slots);
    else showToast('活动已结束', 2.5);
  }

  private onClaim(claim: Claim): void {
    hideWaiting();
    const refusal = refusalOf(claim);
    if (refusal) return showToast(refusal, 2.5);
    const slot = this.slots[claim.tag - 1];
    if (slot) {
      this.show(this.slots.map(one => (one === slot ? { ...slot, state: SlotState.claimed } : one)));
      askForSlots();
    }
    showAwards({ gold: claim.award });
    playerGameDataController.reqNewGameInfo();
  }

  private show(slots: Slot[]): void {
    if (JSON.stringify(slots) === JSON.stringify(this.slots)) return;
    this.slots = slots;
    refill(
      this.chests,
      slots.map((slot, i) => <HourSlot {...slot} tag={i + 1} />),
    );
  }
}
