import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { recordIn } from '#framework/util/jsonRecord';
import { showToast } from '../boxes';
import type { Timers } from '../Timers';
import { ownGold, refreshGold } from './gold';
import type { Side } from './side';

/** Seconds. */
const TOAST_AFTER = 1.5;
const TOAST_FOR = 3.5;

export const readTopUp = read.record({
  flag: read.code,
  info: read.maybe(read.record({ oldsr: read.number, newsr: read.number, cnt: read.number })),
});

/** Has the play pass refill the player's gold after a hand. */
export class TopUp {
  /** The first time he asks even without a pass: the lobby may not know of it. */
  private hasAsked = false;
  /** The reply comes through the chat, where anybody could write one. */
  private unanswered = 0;

  constructor(
    private readonly side: Side,
    private readonly timers: Timers,
  ) {}

  ask(): void {
    const gold = ownGold(this.side);
    const { cnt = 0, sr: level = 0 } = Hall.HallData.getPlayAwardData();
    this.trace('start');
    if ((this.hasAsked && cnt <= 0) || (level !== 0 && level < gold))
      return this.trace(`rtn cnt=${cnt} sr=${gold}`);
    this.hasAsked = true;
    this.unanswered++;
    this.trace('req');
    this.side.controller.sendGetPlayAward();
  }

  take(members: string): void {
    const reply = this.unanswered > 0 && recordIn(`{${members}}`);
    if (!reply) return;
    this.unanswered--;
    this.trace('resp');
    const { flag, info } = readTopUp(reply);
    if (flag !== 0) return;
    this.timers.after(TOAST_AFTER, () => {
      showToast(`系统自动补足至 ${info.newsr} 金币，还剩余畅玩次数 ${info.cnt} 次`, TOAST_FOR);
      this.trace('get award');
    });
    this.side.reportTopUp(info);
    Hall.HallData.setPlayAwardData({ cnt: info.cnt, sr: info.newsr });
    refreshGold(this.side);
  }

  private trace(what: string): void {
    this.side.trace?.(`popPlayAwardGift ${what} time=${Date.now()}`);
  }
}
