import { Button, Component, component, fields, Label, Node } from '#engine';
import type { TaskState } from './guideInfo';

/** A row that tells of a task and leads to its game, or to the gold for it. */
@component('GuideTask')
export class GuideTask extends fields(Component, {
  LabelTaskInfo: Label,
  LabelAward: Label,
  ButtonGetAward: Button,
  ButtonGoto: Node,
}) {
  show(goal: string, { cnt, max, award, lvl, awardlvl }: TaskState): void {
    const done = Math.min(cnt, max);
    this.LabelTaskInfo.text = `${goal}${max}局(${done}/${max})`;
    this.LabelAward.text = `x${award}`;
    this.ButtonGetAward.node.active = done === max;
    this.ButtonGetAward.interactable = lvl > awardlvl;
    this.ButtonGoto.active = done < max;
  }
}
