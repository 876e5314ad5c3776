import { Component, type ComponentClass, fields, Node, Skeleton, Sprite, stopTweens, tween } from '#engine';
import { fill } from '#kit';
import type { RoomItem } from '#session/rooms/roomTable';
import { noticePuppet } from './plates';

const DIM = 170;

/** Greets a player who has been moved with the room that he comes from and the one that he is in. */
export abstract class RoomNotice extends fields(Component, { notice: Node, dim: Node, plates: Skeleton }) {
  protected abstract readonly isUp: boolean;

  override hears() {
    return {
      addScore: (to: RoomItem, from: RoomItem): void => this.play(to, from),
      clear: (): void => this.clear(),
    };
  }

  private play(to: RoomItem, from: RoomItem): void {
    const { plates, dim } = this;
    this.notice.active = true;
    plates.puppet = noticePuppet(to, from, this.isUp);
    plates.setAnimation(0, 'animation');
    plates.setCompleteListener(() => this.clear());
    stopTweens(dim);
    dim.opacity = 0;
    tween(dim).to(0.2, { opacity: DIM }).delay(1.8).to(0.2, { opacity: 0 }).start();
  }

  private clear(): void {
    this.notice.active = false;
  }
}

/** It lets touches through. */
export const Notice = ({ name, component }: { name: string; component: ComponentClass }) => (
  <node name={name} with={[fill]} component={component}>
    <node name="notice" with={[fill]} active={false}>
      <Sprite name="dim" color="#061E1C" with={[fill]} />
      <Skeleton name="plates" />
    </node>
  </node>
);
