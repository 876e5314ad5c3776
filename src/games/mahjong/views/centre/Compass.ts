import { Component, component, fields, frameAt, Label, Skeleton, Sprite, tween } from '#engine';
import { prefixInteger } from '#framework/format/prefixInteger';
import { isSeat, OWN_LOCAL_SEAT, SEATS } from '../../model/config/seats';
import { playSound } from '../../model/sounds/play';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_MAH_STEP, isHandRunning } from '../../model/tiles/Constants';
import { OWN_VIEW, viewOfLocal } from '../tiles/seatViews';
import { centreArt } from './puppets';

const NOBODY = -1;

const LAST_SECONDS = 5;
export const CLOCK_COLOR = '#FFE49A';
const WARNING_COLOR = '#FF8672';

/** The player's clock runs on while the others think over his discard, but hurries him no more. */
const hasJustDiscarded = (): boolean =>
  isHandRunning(TableData2.getGameStep()) &&
  TableData2.getJustSeat() === TableData2.getSelfSeat() &&
  TableData2.getActState().at(-1) === ENUM_MAH_STEP.MAH_STATE_PLAY;

/** The four winds, whose turn it is, and how long it still lasts. */
@component('Compass_42092')
export class Compass extends fields(Component, { clockTime: Label, turn: Skeleton, wind: [Sprite] }) {
  private seconds = 0;
  /** In ms. */
  private end = 0;
  private viewOnTurn = NOBODY;
  /** The own server seat, which is also its wind, counted from east. */
  private ownWind = NOBODY;
  /** Not a schedule: the server's time runs on while the page is hidden. */
  private timer?: ReturnType<typeof setInterval>;

  override onDisable(): void {
    this.stopTimer();
  }

  showWinds(ownSeat: number): void {
    if (isSeat(ownSeat)) this.ownWind = ownSeat;
    this.updateDirect();
  }

  /** No seconds stop the clock. */
  setClock(local: number, seconds: number): void {
    this.seconds = Math.max(0, seconds);
    this.end = Date.now() + 1000 * seconds;
    this.viewOnTurn = seconds > 0 && isSeat(local) ? viewOfLocal(local) : NOBODY;
    if (seconds > 0) this.timer ??= setInterval(() => this.tick(), 1000);
    else this.stopTimer();
    this.showTime(false);
    this.updateDirect();
  }

  private tick(): void {
    if (!this.seconds) return this.stopTimer();
    // On a phone that sleeps, no timer runs at all.
    const left = Math.round((this.end - Date.now()) / 1000);
    this.seconds = Math.max(0, Math.min(this.seconds - 1, left));
    const isAwaited =
      this.viewOnTurn === OWN_VIEW && !TableData2.getTrustState(OWN_LOCAL_SEAT) && !hasJustDiscarded();
    const isUrgent = isAwaited && this.seconds <= LAST_SECONDS;
    this.showTime(isUrgent);
    if (!isUrgent) return;
    playSound(SoundConfig.AUDIO_EFFECT_TPMJ_CLOCK);
    tween(this.clockTime.node).set({ scale: 1.3 }).to(0.3, { scale: 1 }, 'quadOut').start();
  }

  private stopTimer(): void {
    clearInterval(this.timer);
    this.timer = undefined;
  }

  private showTime(isUrgent: boolean): void {
    this.clockTime.text = prefixInteger(this.seconds, 2);
    this.clockTime.color = isUrgent ? WARNING_COLOR : CLOCK_COLOR;
  }

  private updateDirect(): void {
    this.turn.node.active = this.viewOnTurn !== NOBODY;
    this.turn.node.angle = this.viewOnTurn * 90;
    if (this.ownWind === NOBODY) return;
    this.wind.forEach((marker, view) => {
      const wind = ((this.ownWind + view) % SEATS) + 1;
      marker.frame = frameAt(centreArt(`wind-${wind}${view === this.viewOnTurn ? '-lit' : ''}`));
    });
  }
}
