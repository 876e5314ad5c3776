import { Component, calls, component, fields, Node, Skeleton, stopTweens, tween } from '#engine';
import { Button, Layer } from '#kit';
import type { RoomItem } from '#session/rooms/roomTable';
import type { DownUpLayer } from './DownUpLayer';
import { advicePuppet } from './plates';
import { StartLimit, StartLimitText } from './StartLimit';

/** Invites the player to a higher room. */
@component('AdviceWindow')
export class AdviceWindow extends fields(Component, {
  upTipsAniNode: Skeleton,
  choices: Node,
  startLimit: StartLimit,
}) {
  open(room: RoomItem): void {
    const { upTipsAniNode: picture, choices } = this;
    this.node.active = true;
    picture.puppet = advicePuppet(room);
    picture.setAnimation(0, 'animation', true);
    stopTweens(choices);
    // Without a size they can't be hit by the second of two taps on "continue".
    choices.scale = 0;
    tween(choices).delay(0.4).to(0.25, { scale: 1 }, 'backOut').start();
  }

  /** Whether it was open. */
  close(): boolean {
    const wasOpen = this.node.active;
    this.node.active = false;
    return wasOpen;
  }
}

export const Advice = () => (
  <Layer name="upTipsNode" dim={0.85} active={false} component={AdviceWindow}>
    <Skeleton name="upTipsAniNode" />
    <node name="choices" at={[0, -235]}>
      <Button name="btnStay" text="留在本场" on={calls<DownUpLayer>('onBtnCloseTipsCB')} at={[-165, 0]} />
      <Button name="btnGo" kind="gold" text="立即前往" on={calls<DownUpLayer>('onBtnGoCB')} at={[165, 0]} />
    </node>
    <StartLimitText />
  </Layer>
);
