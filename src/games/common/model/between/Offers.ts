import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { knowsBag } from '../bag';
import { hideLayer } from '../layers';
import { Timers } from '../Timers';
import { Chain, type Step, type Turn } from './Chain';
import { type Dialog, isAnyShowing, opened, present } from './dialogs';
import { ownGold, refreshGold } from './gold';
import { currentRoom } from './rooms';
import type { Side } from './side';
import { hasSubsidy } from './subsidy';

/** The highest room levels at which the subsidy comes first, and at which there is a relief. */
const EARLY_SUBSIDY_UP_TO = 2;
const RELIEF_UP_TO = 3;
/** Seconds in which the gold arrives. */
const RELIEF_TAKES = 0.5;
const FIRST_CHARGE_TAKES = 1.5;

export const readOffer = read.record({ flag: read.code, info: read.later });

/**
 * What a player is offered between two hands. A purchase ends a chain, and closing a dialog leads to the next. The
 * desktop shell's relay leads to none of it.
 */
export class Offers {
  private readonly chain: Chain;
  /** For the gift's own button, which moves no chain. */
  private readonly aside = new Chain();
  private readonly pendingRefresh = new Timers();
  /** The bankrupt gift of this stay at the table, until it is bought. */
  private gift?: Record<'gameid' | 'roomlv' | 'mincarry', number>;
  /** The dialog that was opened last, and the step that it belongs to. */
  private shown?: { name: Dialog; turn: Turn };
  private isClosed = false;

  constructor(private readonly side: Side) {
    this.chain = new Chain(side.onReset);
  }

  afterHand(): void {
    const { side } = this;
    if (side.isRuined() || !knowsBag()) return;
    const afterLoss = side.score() < 0 && side.sellsNoLoss() ? [this.noLoss] : [];
    this.chain.start(side.score() > 0 ? [this.doubleGift] : afterLoss);
  }

  rescue(): void {
    if (!knowsBag()) return;
    const { side } = this;
    const goldAtFirst = ownGold(side);
    const paid = side.paidHelp().map(help => (help === 'gift' ? this.bankruptGift : this.noLoss));
    const steps = [...paid, this.relief];
    if (hasSubsidy(side.gameId())) {
      if (this.level <= EARLY_SUBSIDY_UP_TO)
        steps.unshift(turn => this.subsidy(turn, () => this.finish(turn)));
      else steps.push(turn => (ownGold(side) > goldAtFirst ? turn.next() : this.subsidy(turn, turn.next)));
    }
    this.chain.start([...steps, ...this.endOfRescue]);
  }

  /** He wants another hand, and has too little gold for it. */
  afterContinue(): void {
    const { chain } = this;
    const steps = [this.keptGiftOrShop, this.refreshStep];
    if (chain.hasWaitingSteps && this.side.continueWhileWaiting === 'appends') chain.append(steps);
    else chain.start(steps);
  }

  /** An offer or a shop that is still open would hide the next hand, whose clock runs. */
  stop(): void {
    if (this.shown && !this.shown.turn.isOver) hideLayer(this.shown.name);
    if (pfbm.isShow('StoreSimpleLayer') && !Hall.isTillTaken()) hideLayer('StoreSimpleLayer');
    this.chain.stop();
  }

  close(): void {
    this.isClosed = true;
    this.chain.stop();
    this.aside.stop();
    this.pendingRefresh.cancel();
  }

  private get level(): number {
    return currentRoom(this.side)?.vrRoomLv ?? 0;
  }

  private get minimum(): number {
    return currentRoom(this.side)?.minscore ?? 0;
  }

  /** A room without a minimum is asked for as the lowest. */
  private get askedLevel(): number {
    return this.minimum ? this.level : 0;
  }

  private get endOfRescue(): Step[] {
    return this.side.refreshesAfterRescue ? [this.refreshStep] : [];
  }

  private readonly doubleGift: Step = turn => {
    if (!this.minimum) return turn.next();
    const take = this.pack(turn, 'doubleGiftLayer');
    Hall.lobbyAwardController.onReqDoubleGiftGift(
      GameConfig.lobbyid,
      this.level,
      this.side.playerGameId(),
      take,
    );
  };

  private readonly noLoss: Step = turn => {
    if (!currentRoom(this.side)) return turn.next();
    const take = this.pack(turn, 'revengePropLayer');
    Hall.lobbyAwardController.onReRevengeGift(
      GameConfig.lobbyid,
      this.askedLevel,
      this.side.playerGameId(),
      take,
    );
  };

  private pack(turn: Turn, name: 'doubleGiftLayer' | 'revengePropLayer'): (answer: unknown) => void {
    return turn.answer(answer => {
      const { flag, info } = readOffer(answer);
      if (flag !== 0) return turn.next();
      this.offer(turn, name, () => {
        UIEmit.emit(name, 'onUpdateData', info, () => this.finish(turn));
        UIEmit.emit(name, 'callbackClose', turn.next);
      });
    });
  }

  private readonly bankruptGift: Step = turn => {
    const first = Hall.rescueOffer(this.level, Hall.HallData.getUserIsFisrtCharge());
    if (first === 'relief') this.chain.start([this.relief, ...this.endOfRescue]);
    else if (first === 'firstCharge') this.firstCharge(turn);
    else if (this.gift) this.keptGiftOrShop(turn);
    else this.askForGift(turn);
  };

  private askForGift(turn: Turn): void {
    const gift = { gameid: this.side.gameId(), roomlv: this.askedLevel, mincarry: this.minimum };
    const take = turn.answer<unknown>(answer => {
      if (readOffer(answer).flag === 0) this.gift = gift;
      this.keptGiftOrShop(turn);
    });
    Hall.lobbyAwardController.onReqBankruptGiftEx(GameConfig.lobbyid, gift.roomlv, gift.gameid, take);
    this.side.onOffer?.();
  }

  private readonly keptGiftOrShop: Step = turn => {
    const { gift } = this;
    if (!gift) return this.shop(turn);
    const closed = () => {
      UIEmit.emit('bankruptBtn', 'showBankruptBtn', true);
      UIEmit.emit(
        'bankruptBtn',
        'setBtnCallBack',
        () => isAnyShowing() || this.aside.start([this.keptGiftOrShop]),
      );
      turn.next();
    };
    const bought = () => {
      this.gift = undefined;
      UIEmit.emit('bankruptBtn', 'hideBankruptBtn');
      this.finish(turn);
    };
    this.offer(turn, 'bankruptLayerEx', () => {
      UIEmit.emit('bankruptLayerEx', 'callbackClose', closed, true);
      UIEmit.emit('bankruptLayerEx', 'onUpdateData', gift, bought);
    });
  };

  private shop(turn: Turn): void {
    const wish = { gameid: this.side.playerGameId() };
    this.offer(turn, 'StoreLayer', () =>
      opened('StoreLayer').callFun('setCloseCallBack', turn.next).callFun('onInitData', wish),
    );
  }

  private firstCharge(turn: Turn): void {
    const bought = () => {
      this.refreshAfter(FIRST_CHARGE_TAKES);
      this.finish(turn);
    };
    this.offer(turn, 'firstChargeLayer', () =>
      UIEmit.emit('firstChargeLayer', 'callbackClose', turn.next, true, bought),
    );
  }

  private subsidy(turn: Turn, closed: () => void): void {
    this.offer(turn, 'xinRenBuZhu', () =>
      opened('xinRenBuZhu')
        .callFun('setGameId', this.side.gameId())
        .callFun('setRoomLevel', this.level)
        .callFun('setCloseCallBack', closed),
    );
  }

  private readonly relief: Step = turn => {
    if (Hall.HallData.getBrokenApplyCount() <= 0 || this.level > RELIEF_UP_TO) return turn.next();
    const started = () => {
      hideLayer('dibaoLayer');
      turn.next();
      // Whether he can is decided by the gold that the relief has brought.
      refreshGold(this.side, () => this.isClosed || this.side.continue());
    };
    const show = turn.answer<() => void>(fill => this.show(turn, 'dibaoLayer', fill));
    Hall.lobbyAwardController.onReqBankruptcy(GameConfig.lobbyid, ({ info }) => {
      this.refreshAfter(RELIEF_TAKES);
      // The lobby shows what has come late, as any gift, but nothing covers a hand.
      if (turn.isOver) return this.side.isHandRunning();
      show(() => UIEmit.emit('dibaoLayer', 'updateDiBaoInfo', info, started, turn.next));
    });
  };

  private readonly refreshStep: Step = turn => refreshGold(this.side, turn.answer(turn.next));

  private offer(turn: Turn, name: Dialog, fill: () => void): void {
    this.show(turn, name, fill);
    this.side.onOffer?.();
  }

  private show(turn: Turn, name: Dialog, fill: () => void): void {
    present(turn, name, () => {
      this.shown = { name, turn };
      fill();
    });
  }

  /** A purchase that comes late ends no other chain, but its gold counts. */
  private finish(turn: Turn): void {
    if (!turn.isOver) {
      turn.end();
      this.chain.stop();
    }
    if (!this.isClosed) refreshGold(this.side);
  }

  private refreshAfter(seconds: number): void {
    this.pendingRefresh.cancel();
    if (!this.isClosed) this.pendingRefresh.after(seconds, () => refreshGold(this.side));
  }
}
