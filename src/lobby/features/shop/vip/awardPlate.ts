import { Button, Component, component, fields, Label, Node } from '#engine';
import { awardFace } from '#lobby/base/boxes/awardFaces';
import { showFace } from '#lobby/base/boxes/showFace';
import { slotsOf } from './levels';
import { DIMMED } from './privilegeRows';
import type { Award } from './vipRecord';

interface State {
  isReached: boolean;
  isDue: boolean;
  isTaken: boolean;
}

/** An award of a level, with the button that takes it or the stamp that tells it is taken. */
@component('AwardPlate')
export class AwardPlate extends fields(Component, {
  slots: Node,
  getBtn: Button,
  taken: Node,
  mask: Node,
}) {
  show(award: Award | undefined, { isReached, isDue, isTaken }: State): void {
    fillSlots(this.slots, slotsOf(award));
    this.slots.opacity = isReached ? 255 : DIMMED;
    this.mask.active = !isReached;
    this.getBtn.node.active = !isTaken;
    this.getBtn.interactable = isDue;
    this.taken.active = isTaken;
  }
}

/** Slots that are left over are hidden, like those of props that this client doesn't know. */
export function fillSlots(slots: Node, amounts: ([key: string, amount: unknown] | undefined)[]): void {
  slots.children.forEach((slot, i) => {
    const face = amounts[i] && awardFace(...amounts[i]);
    slot.active = !!face;
    if (!face) return;
    showFace(slot.find('picture')!, face);
    slot.find('num')!.getComponent(Label)!.text = face.amount ?? '';
    const name = slot.find('name')?.getComponent(Label);
    if (name) name.text = face.name;
  });
}
