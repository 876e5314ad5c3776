import { Component, component, fields, Label } from '#engine';
import { prefixInteger } from '#framework/format/prefixInteger';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell } from '../../../model/bus';
import type { GLProtocol } from '../../../model/messages/GLProtocol';
import { playEffect, SoundConfig } from '../../../model/SoundConfig';

/** The end screen's own way on, with the table's clock beside it. The layout keeps it hidden: the button layer's serves. */
@activeUIEmit
@component('ReusultContinueBtn_42038')
export class ReusultContinueBtn extends fields(Component, { countingTime: Label }) {
  private countingNum = 0;

  override hears() {
    return {
      activeCounting: (clock?: GLProtocol.msgClock): void =>
        this.runTimer(this.enabledInHierarchy ? clock : undefined),
    };
  }

  override onDisable(): void {
    this.runTimer();
  }

  onBtnContinue(): void {
    tell('buttonLayer', 'onReadyCB');
  }

  onToggle(): void {
    playEffect(SoundConfig.click);
  }

  private runTimer(clock?: GLProtocol.msgClock): void {
    this.unschedule(this.count);
    this.countingTime.node.active = !!clock;
    if (!clock) return;
    this.countingNum = clock.nTimeTotal - clock.nTime;
    this.count();
    this.schedule(this.count, 1);
  }

  private count(): void {
    this.countingNum = Math.max(0, this.countingNum - 1);
    this.countingTime.text = prefixInteger(this.countingNum, 2);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    reusultContinueBtn_42038: ReusultContinueBtn;
  }
}
