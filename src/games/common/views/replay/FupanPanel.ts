import { Component, component, fields, Node, stopTweens, type Touch, toLocal, tween } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import { isReplay } from '#games/common/model/replay/isReplay';

/** Stops a second. */
export const SPEEDS = [1, 2, 4, 8];

const BADGE_SECONDS = 1.5;

/** The controls of a replay, and its clock. */
@component('FupanPanel')
export class FupanPanel extends fields(Component, {
  multNode: [Node],
  playBtn: Node,
  puaseBtn: Node,
  track: Node,
  played: Node,
}) {
  private speedIndex = 0;

  override onLoad(): void {
    fuPanController.follow(this, { fpAuto: isPlaying => this.setPlaying(isPlaying) });
  }

  onBtnPlay(): void {
    this.setPlaying(true);
    // The first move follows the tap at once.
    this.step();
  }

  onBtnPuase(): void {
    this.setPlaying(false);
  }

  onBtnBack(): void {
    this.changeSpeed(-1);
  }

  onBtnForward(): void {
    this.changeSpeed(1);
  }

  onBtnReplay(): void {
    this.goTo(0);
    this.setPlaying(true);
  }

  onTrack(touch: Touch): void {
    const share = toLocal(this.track, touch).x / this.track.width;
    this.goTo(Math.round(share * fuPanController.fpTotalStep));
  }

  onBtnClose(): void {
    this.setPlaying(false);
    if (isReplay()) UIEmit.emit('exitGame', 'btnExit');
  }

  private goTo(step: number): void {
    fuPanController.fupanGotoStep(step);
    this.showProgress();
  }

  private setPlaying(isPlaying: boolean): void {
    this.playBtn.active = !isPlaying;
    this.puaseBtn.active = isPlaying;
    this.unschedule(this.step);
    if (isPlaying) this.schedule(this.step, 1 / SPEEDS[this.speedIndex]);
  }

  private step(): void {
    fuPanController.fupanForward();
    this.showProgress();
  }

  private showProgress(): void {
    this.played.scaleX = fuPanController.progress;
  }

  private changeSpeed(by: number): void {
    if (SPEEDS[this.speedIndex + by]) {
      this.speedIndex += by;
      this.showSpeed();
    }
    fuPanController.setSpeed(SPEEDS[this.speedIndex]);
    this.setPlaying(this.puaseBtn.active);
  }

  private showSpeed(): void {
    for (const badge of this.multNode) {
      stopTweens(badge);
      badge.active = false;
    }
    const badge = Object.assign(this.multNode[this.speedIndex], { active: true, scale: 0.6, opacity: 255 });
    tween(badge)
      .to(0.2, { scale: 1 }, 'backOut')
      .delay(BADGE_SECONDS - 0.4)
      .to(0.2, { opacity: 0 })
      .call(() => (badge.active = false))
      .start();
  }
}
