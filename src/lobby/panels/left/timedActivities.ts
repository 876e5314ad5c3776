/*
 * Runs the activities that show a time limit: new player awards, the play pass, gold at certain
 * hours and endless gold. Replies bring the seconds left, which switch the entries and, except for
 * new players, feed a countdown that keeps the label up to date. Each countdown is made when first
 * needed and then kept. Clicks hand over to the shared entries.
 */
import { fields, Label, Node } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { GameIDList } from '../../data/gameIDList';
import { HallData } from '../../data/hallData';
import type { NewPlayerAward } from '../../later';
import type { Reply } from '../../later/answers';
import { lobbyPopUpController } from '../../popups/lobbyPopUpController';
import { lobbyAwardController } from '../../requests/lobbyAwardController';
import { members, readPayload } from '../../requests/payload';
import { Countdown } from '../countdown';
import { enter, entries } from '../entries';
import { LobbyPanel } from '../lobbyPanel';
import { HourAward, type HourSlot } from './hourAward';
import { clockText, getTimeStr, hoursAndMinutes, secToTime } from './leftTimes';
import { isFirstOnDevice, noteReturn } from './newPlayerPopup';

const OVER = '已结束';

/** The activities that tell how long they go on. */
export abstract class TimedActivities extends fields(LobbyPanel, {
  newPlayerAwardNode: Node,
  newPlayerAwardLabel: Label,
  newPlayerAwardBG: Node,
  redPlayerAwardNode: Node,
  playAwardLayout: Node,
  playAwardLabel: Label,
  playAwardBG: Node,
  hourLoginAwardNode: Node,
  infiniteCoinsBtn: Node,
  infiniteCoinsTime: Label,
}) {
  /**
   * Kept between replies, so that a new time goes to the same countdown and no second one writes
   * to the same label.
   */
  private playPassTime?: Countdown;
  private infiniteTime?: Countdown;
  private hourAward?: HourAward;

  // ---- new players

  onBtnNewPlayerAward(): void {
    enter(entries.newPlayer);
    this.redPlayerAwardNode.active = false;
  }

  getFirstAwardInfo(reply: Reply<NewPlayerAward>): void {
    // A failed reply leaves the entry, its dot and the stored data untouched.
    if (reply.code !== 0) return;
    this.newPlayerAwardNode.active = true;
    this.setFirstAwardTime(reply);
    if (reply.data) this.redPlayerAwardNode.active = reply.data.isGet === 0 || reply.data.redDot === 1;
    HallData.setData('XinRenFuli', reply);
    // For a player who is back "again", the popup is queued only if the edition sets asksAgain.
    // The last argument below is true on the first use of the device or when noteReturn answers
    // "first".
    const back = noteReturn();
    if (back !== 'again' || this.asksAgain)
      lobbyPopUpController.addPopLayer('NewPlayerAward', isFirstOnDevice() || back === 'first');
  }

  /** The popup for new players may also open after the day's later games. */
  protected abstract readonly asksAgain: boolean;

  setFirstAwardTime({ countdown = 0, data }: { countdown?: number; data?: NewPlayerAward }): void {
    // The time inside data wins over the outer one, even if it is 0. An outer 50 with an inner 0
    // hides the plate and shows the end text.
    const left = data?.countdown ?? countdown;
    this.newPlayerAwardBG.active = left > 0;
    this.newPlayerAwardLabel.text = left > 0 ? getTimeStr(left) : OVER;
  }

  // ---- the play pass, which refills the player's gold at the tables

  onBtnPlayAward(): void {
    enter(entries.playPass);
  }

  onReqPlayAwardGiftPower(): void {
    lobbyAwardController.onReqPlayAwardGiftPower(GameConfig.lobbyid, ({ flag, info = {} }) => {
      if (!this.isValid) return;
      this.showPlayAwardBtn(flag === 0);
      // Any flag but 0 passes 0 seconds, which also stops a countdown from an earlier reply.
      this.setPlayAwardTime(flag === 0 ? info.countdown : 0);
      if (flag === 0) HallData.setPlayAwardData({ cnt: info.cnt, sr: info.sr });
    });
  }

  showPlayAwardBtn(isShown: boolean): void {
    this.playAwardLayout.active = isShown;
  }

  setPlayAwardTime(seconds = 0): void {
    this.playPassTime ??= new Countdown(this, left => {
      // The entry disappears below 0, so the last value shown is 0.
      if (left < 0) this.showPlayAwardBtn(false);
      else this.playAwardLabel.text = ` ${secToTime(left)}`;
    });
    this.playAwardBG.active = seconds > 0;
    // A reply of 90 starts the count at 89. Without time left, the code below stops the countdown
    // first and then writes the end text, so that no later tick can replace it.
    if (seconds > 0) return this.playPassTime.start(seconds - 1, true);
    this.playPassTime.stop();
    this.playAwardLabel.text = OVER;
  }

  // ---- gold at certain hours

  onBtnHourLoginAward(): void {
    enter(entries.hourAward);
  }

  updateHourLoginTimeIcon(slots: HourSlot[] | { open: number }): void {
    // The reply may also be an object without slots. That, like an empty list, leaves the entry as
    // it was.
    if (!Array.isArray(slots) || !slots.length) return;
    this.hourAward ??= new HourAward(this, left => this.updateHourLoginTime(left));
    // Shown before follow runs: should the countdown report no time left during that call, the
    // entry it hides must not be shown again afterwards.
    this.hourLoginAwardNode.active = true;
    if (!this.hourAward.follow(slots)) this.hourLoginAwardNode.active = false;
  }

  updateHourLoginTime(left: number): void {
    if (left <= 0) this.hourLoginAwardNode.active = false;
    const label = this.hourLoginAwardNode.find('timeBg')?.getComponentInChildren(Label);
    // The entry is hidden at 0 already; the clamp keeps a late tick such as -1 from being written
    // as a negative time.
    if (label) label.text = clockText(Math.max(0, left));
  }

  // ---- gold without end, for those who play a certain game

  onBtnInfiniteCoins(): void {
    enter(entries.infiniteGold)?.callFun('showByType', 2);
  }

  onShowInfiniteCoins(): void {
    const parameters = { reqFreePlayAwardInfo: 1, usegameid: GameIDList.DVDDZ_SK };
    lobbyAwardController.onReqLobbyAward(parameters, 7812, GameConfig.gameid, reply => {
      if (!this.isValid) return;
      const isOffered = HallData.getHasLoaclGame(GameIDList.DVDDZ) && !!reply[1];
      // If the game is absent or the reply has no second part, the empty object leaves flag
      // undefined, and the entry is hidden by the check below.
      const { flag, info } = (isOffered && readPayload(reply, members)) || {};
      this.infiniteCoinsBtn.active = flag === 0 && !!info;
      if (this.infiniteCoinsBtn.active) this.setInfiniteCoinTimer(info.countdown);
    });
  }

  setInfiniteCoinTimer(seconds = 0): void {
    const row = this.infiniteCoinsTime.node.parent as Node;
    this.infiniteTime ??= new Countdown(this, left => {
      row.active = left > 0;
      this.infiniteCoinsTime.text = hoursAndMinutes(Math.max(0, left));
    });
    // The row stays hidden until the countdown reports a time above 0, so a missing or zero time
    // shows no empty plate.
    row.active = false;
    this.infiniteTime.start(seconds);
  }
}
