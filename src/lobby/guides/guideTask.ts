import { Button, Component, component, fields, Label, Node } from '#engine';

/** A task in stages: the next one begins when one is done. */
export interface TaskState {
  /** How far the player is in the present stage, and how far it goes. */
  cnt: number;
  max: number;
  /** Gold for the stage. */
  award: number;
  /** Stages that he has finished, and those that were paid. */
  lvl: number;
  awardlvl: number;
}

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
