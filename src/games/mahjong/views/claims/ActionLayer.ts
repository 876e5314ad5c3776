import { Component, component, fields, Node, Skeleton, stopTweens, type Touch, tween } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { hideLayer } from '#games/common/model/layers';
import { tell, ui } from '../../model/bus';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { gameController2 } from '../../model/controllers/gameController2';
import { ActionController } from '../../model/rules/ActionController';
import { playPress, playSound } from '../../model/sounds/play';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_CMF, isKong, type MahComb } from '../../model/tiles/MahComb';
import { LAYOUT } from '../tiles/layout';
import { playOnce } from '../tiles/playOnce';
import { viewOfLocal } from '../tiles/seatViews';
import { type Claim, claimOptions, SEALS, type Seal, sealsFor, tilesToRaise } from './claimOptions';

function ownOptions(): Record<Claim, MahComb[]> {
  const seat = TableData2.getSelfSeat();
  return claimOptions(ActionController, {
    seat,
    hand: TableData2.getHandMahs(seat),
    melds: TableData2.getComMahs(seat),
    joker: TableData2.getJokerMah(),
    discard: TableData2.getJustPlayMah(),
    discarder: TableData2.getJustSeat(),
  });
}

function claimOf(flag: number): Claim | undefined {
  if (isKong(flag)) return 'kong';
  return flag === ENUM_CMF.CMF_CHOW ? 'chow' : flag === ENUM_CMF.CMF_PUNG ? 'pung' : undefined;
}

/** The seals with which the player claims a tile or wins, and every seat's call when it has done so. */
@activeUIEmit
@component('ActionLayer_42092')
export class ActionLayer extends fields(Component, { actSelfNode: [Node], playerAct: [Skeleton] }) {
  private seals: readonly Seal[] = [];
  /** The melds among which the player is choosing. */
  private tComs: readonly MahComb[] = [];
  /** The tile that the offer is about is still on its way to the hand. */
  private isHeldBack = false;
  /** A claim has gone out; its seals stay until the server answers. */
  private hasAnswered = false;

  override hears() {
    return {
      setPower: (local: number, powers: number[]): void => {
        if (local === OWN_LOCAL_SEAT) this.offer(sealsFor(powers));
      },
      notSelfPower: (_local: number): void => this.offer([]),
      withdraw: (): void => this.withdraw(),
      holdBack: (isHeldBack: boolean): void => {
        if (isHeldBack === this.isHeldBack) return;
        this.isHeldBack = isHeldBack;
        this.updateShowBtn();
      },
      selectIdx: (index: number): void => this.choose(index),
      action: (local: number, flag: number, isThird = false): void =>
        this.callMeld(local, claimOf(flag), isThird),
      piao: (local: number): void => this.call(local, 'piao'),
      hu: (_local: number): void => this.withdraw(),
      playerStart: (local: number, isReady: boolean): void => {
        if (local === OWN_LOCAL_SEAT && isReady) this.clear();
      },
      clear: (): void => this.clear(),
    };
  }

  onSeal(_touch: Touch | null, seal: Seal): void {
    if (!this.seals.includes(seal)) return;
    if (seal === 'win') {
      gameController2.sendHu();
      this.withdraw();
    } else if (seal === 'pass') {
      gameController2.sendCancel();
      this.offer([]);
    } else if (!this.claim(seal)) return;
    playPress();
  }

  /** False when the hand makes no such meld. */
  private claim(claim: Claim): boolean {
    const options = ownOptions()[claim];
    if (this.hasAnswered || !options.length) return false;
    if (claim === 'chow' || options.length > 1) this.showSeals([]);
    if (options.length === 1) {
      this.hasAnswered = true;
      gameController2.sendAction(options[0]);
      return true;
    }
    this.tComs = options;
    const choices = options.map(({ mahs }) => mahs);
    ui.async()
      .ui('cardMjFan')
      .show()
      .callFun(claim === 'chow' ? 'showChiInfo' : 'showGangInfo', choices);
    return true;
  }

  private choose(index: number): void {
    const option = this.tComs[index];
    if (!option) return;
    this.tComs = [];
    gameController2.sendAction(option);
    playPress();
  }

  private offer(seals: readonly Seal[]): void {
    if (this.tComs.length) this.withdraw();
    tell('dealCard', 'showCardActTip', seals.length ? tilesToRaise(seals, ownOptions()) : []);
    this.showSeals(seals);
  }

  private withdraw(): void {
    this.tComs = [];
    this.showSeals([]);
    hideLayer('cardMjFan');
  }

  private showSeals(seals: readonly Seal[]): void {
    this.seals = seals;
    this.hasAnswered = false;
    this.updateShowBtn();
  }

  private updateShowBtn(): void {
    const shown = this.isHeldBack || TableData2.isFupanMode() ? [] : this.seals;
    const { right, y, step } = LAYOUT.seals;
    for (const [i, node] of this.actSelfNode.entries()) {
      const fromRight = shown.length - 1 - shown.indexOf(SEALS[i]);
      stopTweens(node);
      node.active = shown.includes(SEALS[i]);
      if (!node.active) continue;
      node.setPosition(right - fromRight * step, y);
      node.scale = 0.8;
      node.opacity = 0;
      tween(node)
        .delay(0.03 * fromRight)
        .to(0.16, { scale: 1, opacity: 255 }, 'backOut')
        .start();
    }
    if (shown.length) playSound(SoundConfig.AUDIO_EFFECT_TPMJ_ACTION_TIPS);
  }

  private callMeld(local: number, claim: Claim | undefined, isThird: boolean): void {
    if (claim) this.call(local, claim, () => isThird && tell('aniLayer', 'showStAni', local, true));
  }

  private call(local: number, word: Claim | 'piao', ended?: () => void): void {
    this.withdraw();
    playOnce(this.playerAct[viewOfLocal(local)], word, ended);
  }

  private clear(): void {
    this.withdraw();
    for (const { node } of this.playerAct) node.active = false;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    actionLayer_42092: ActionLayer;
  }
}
