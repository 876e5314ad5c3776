import { Component, component, fields, Label, Node, type Point, Sprite, tween } from '#engine';
import { popIn } from '#games/common/views/popIn';
import { playEffect, SoundConfig } from '../../../model/SoundConfig';
import { seatArt } from '../../tableArt';

const TICK_MS = 10;
/** The last seconds are red, and are heard. */
const HOT_SECONDS = 5;

export interface Countdown {
  /** In seconds. */
  total: number;
  elapsed: number;
  onEnd?(): void;
}

/** Of the ring round the head. */
const HALF_SIDE = 39;

/** Where the spark stands when this share of the time has gone: it runs clockwise round a square, from the top. */
export function sparkPlace(gone: number): Point {
  const angle = gone * 2 * Math.PI;
  const [x, y] = [Math.sin(angle), Math.cos(angle)];
  const reach = HALF_SIDE / Math.max(Math.abs(x), Math.abs(y));
  return { x: x * reach, y: y * reach };
}

/** Shows that a seat is being waited for: the dial, and the ring and the spark round the head. It goes by the wall clock. */
@component('SeatClock_42038')
export class SeatClock extends fields(Component, {
  dial: Node,
  beat: Node,
  face: Sprite,
  timer: Label,
  timerCircle: Sprite,
  turnRing: Node,
  spineLine: Node,
}) {
  private interval?: ReturnType<typeof setInterval>;
  private leftTime = 0;

  run(countdown: Countdown): void {
    clearInterval(this.interval);
    const { total, elapsed } = countdown;
    const begun = Date.now() - elapsed * 1000;
    popIn(this.dial);
    this.turnRing.active = this.spineLine.active = true;
    this.leftTime = total;
    this.showSeconds(Math.max(0, total - elapsed));
    const tick = () => this.tick(countdown, (Date.now() - begun) / 1000);
    this.interval = setInterval(tick, TICK_MS);
    tick();
  }

  stop(): void {
    clearInterval(this.interval);
    this.hide();
  }

  /** A countdown goes on unseen. */
  hide(): void {
    this.dial.active = this.turnRing.active = this.spineLine.active = false;
  }

  override onDestroy(): void {
    clearInterval(this.interval);
  }

  private tick({ total, onEnd }: Countdown, elapsed: number): void {
    const left = Math.max(0, total - Math.floor(elapsed));
    if (left !== this.leftTime) {
      this.leftTime = left;
      this.showSeconds(left);
      if (left <= HOT_SECONDS) this.warn();
    }
    if (elapsed >= total) {
      this.stop();
      onEnd?.();
      return;
    }
    this.timerCircle.amount = 1 - elapsed / total;
    Object.assign(this.spineLine, sparkPlace(elapsed / total));
  }

  private showSeconds(left: number): void {
    const isHot = left <= HOT_SECONDS;
    this.timer.text = left;
    this.timer.color = isHot ? '#D32F27' : '#3A2414';
    this.face.src = seatArt(isHot ? 'clock-hot' : 'clock');
  }

  private warn(): void {
    playEffect(SoundConfig.clock);
    tween(this.beat).to(0.08, { scale: 1.08 }, 'quadOut').to(0.3, { scale: 1 }, 'quadOut').start();
  }
}
