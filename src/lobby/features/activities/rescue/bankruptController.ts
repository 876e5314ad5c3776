import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import type { UIEmit } from '#framework/uibus/uiEmit';
import { isVeltrano } from '#framework/util/builds';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { isYoung } from '#lobby/base/data/accountTimes';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { UserData } from '#session/userData';
import { visitState, visitTimer } from '#session/visit';
import type { GiftOffer } from './bankruptControllerEx';
import { MIDDLE_ROOMS, rescueOffer } from './rescueOffer';

interface Table {
  getSelf(): { sr?: number | string } | null | undefined;
  getGameId(): number;
}
type Room = { minscore?: number; vrRoomLv?: number } | null;
type Emitter = Pick<typeof UIEmit, 'emit'>;
type KeptOffer = GiftOffer & { /** When it lapses, in ms. */ countDown: number };

const NOT_SHORT = -1;
const OFFER_LASTS = 900_000;
const REFRESH_AFTER_CHARGE = 1500;

export const readOffered = read.record({ flag: read.code });

/**
 * Leads a player who is short of gold at a table from one offer to the next. `ends` says whether the table is told
 * when he has declined them all.
 */
class BankruptController {
  private table?: Table;
  private room?: Room;
  private emitter?: Emitter;
  private readonly kept = visitState((): { offer?: KeptOffer } => ({}));
  private endGame?: () => void;
  private updateGold?: (done?: () => void) => void;
  private relieve?: () => void;
  private afterOffer?: (isFresh: boolean, offer: GiftOffer) => void;
  private intercept?: (goOn: () => void) => void;
  private readonly chargeUpdateTimer = visitTimer();

  popRechargeLayers(
    goOn?: () => void,
    end?: () => void,
    table?: Table,
    room?: Room,
    emitter?: Emitter,
  ): void {
    this.endGame = end;
    this.emitter = emitter;
    const isShort = this.isBankrupt(table, room);
    if (!goOn || !end || !table || !emitter) showToast('传入数据错误', 2.5);
    else if (isShort) this.begin(this.getPopRechargeLayers());
  }

  isBankrupt(table?: Table, room?: Room): boolean {
    this.table = table;
    this.room = room;
    return this.getPopRechargeLayers() !== NOT_SHORT;
  }

  /** The room's level when the player is short of gold there, else -1. */
  getPopRechargeLayers(): number {
    const gold = Number(this.table?.getSelf()?.sr) || Number(UserData.sr);
    return this.table && gold < this.getPopRechargeMincarry() ? this.level : NOT_SHORT;
  }

  getPopRechargeMincarry(): number {
    return this.table ? Math.max(0, this.room?.minscore ?? 0) : 0;
  }

  setFuncDiBao(relieve: () => void): void {
    this.relieve = relieve;
  }

  setCloseBankruptFunc(afterOffer: (isFresh: boolean, offer: GiftOffer) => void): void {
    this.afterOffer = afterOffer;
  }

  /** It decides when the chain goes on after a declined offer. */
  setCloseBankruptLayer(intercept: (goOn: () => void) => void): void {
    this.intercept = intercept;
  }

  setFuncUpdateSR(updateGold: (done?: () => void) => void): void {
    this.updateGold = updateGold;
  }

  /** The first charge is paid. */
  readonly callBackSuccess = (): void => {
    this.chargeUpdateTimer.after(REFRESH_AFTER_CHARGE, () => this.updateGold?.());
  };

  clearData(): void {
    this.kept.offer = undefined;
  }

  /** Forgets the table. The relief and the two hooks stay. */
  clearDataAll(): void {
    this.table = this.room = this.emitter = this.endGame = this.updateGold = undefined;
    this.clearData();
  }

  private get level(): number {
    return this.room?.minscore ? (this.room.vrRoomLv ?? 0) : 0;
  }

  private begin(level: number): void {
    const isGentle = level === 0 && isYoung();
    const first = rescueOffer(level, HallData.getUserIsFisrtCharge());
    if (first === 'relief') this.relieve?.();
    else if (first === 'gift') this.showBankruptShop(!isGentle);
    else this.popFirstCharge(isGentle ? undefined : () => this.popBankruptNext(level > 0));
  }

  private popFirstCharge(closed?: () => void): void {
    openFeature('firstChargeLayer').cb(() =>
      this.emitter?.emit('firstChargeLayer', 'callbackClose', closed, !!closed, this.callBackSuccess),
    );
  }

  private showBankruptShop(ends: boolean): void {
    const { offer } = this.kept;
    if (offer && Date.now() < offer.countDown) return this.popBankrupt(offer, ends, false);
    const gameid = this.table?.getGameId() ?? 0;
    const gift = { gameid, roomlv: this.level, mincarry: this.getPopRechargeMincarry() };
    lobbyAwardController.onReqBankruptGiftEx(GameConfig.lobbyid, gift.roomlv, gameid, answer => {
      if (!this.table) return;
      if (readOffered(answer).flag !== 0) return this.popShop(gameid, ends);
      const fresh = { ...gift, countDown: Date.now() + OFFER_LASTS };
      this.kept.offer = fresh;
      this.popBankrupt(fresh, ends, true);
    });
  }

  private popShop(gameid: number, ends: boolean): void {
    const goOnIfStillShort = () => {
      const level = this.getPopRechargeLayers();
      if (level !== NOT_SHORT && level <= MIDDLE_ROOMS) this.popBankruptNext(ends);
    };
    openFeature('StoreLayer')
      .callFun('setCloseCallBack', () => this.updateGold?.(goOnIfStillShort))
      .callFun('onInitData', { gameid });
  }

  private popBankrupt(offer: GiftOffer, ends: boolean, isFresh: boolean): void {
    const closed = () => {
      if (!this.table) return;
      this.popBankruptNext(ends);
      this.afterOffer?.(isFresh, offer);
    };
    const view = isVeltrano() ? 'bankruptLayerEx' : 'bankruptLayer';
    openFeature(isVeltrano() ? 'bankruptLayerEx' : 'bankruptcyLayout', undefined, 'hall').cb(() => {
      this.emitter?.emit(view, 'callbackClose', closed, true);
      this.emitter?.emit(view, 'onUpdateData', offer, () => this.updateGold?.());
    });
  }

  private popBankruptNext(ends: boolean): void {
    const goOn = () => this.popEndDiBao(ends);
    if (this.intercept) this.intercept(goOn);
    else goOn();
  }

  private popEndDiBao(ends: boolean): void {
    if (!this.table) return;
    if (HallData.getBrokenApplyCount() > 0 && (this.room?.vrRoomLv ?? 0) <= MIDDLE_ROOMS) this.relieve?.();
    else if (ends) this.endGame?.();
  }
}

export const bankruptController = new BankruptController();

Hall.add('bankruptController', bankruptController);

declare module '#framework/hall' {
  interface HallServices {
    bankruptController: BankruptController;
  }
}
