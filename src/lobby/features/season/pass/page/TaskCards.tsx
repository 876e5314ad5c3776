import {
  Component,
  calls,
  component,
  fields,
  Label,
  Node,
  type NodeProps,
  RichText,
  Sprite,
  Button as Tap,
} from '#engine';
import { colored } from '#framework/format/colored';
import { Button, Icon, Piece, Row, Text } from '#kit';
import { NIGHT, passArt } from '../art';
import type { ChallengeTask, WeeklyTask } from '../records';
import type { RivEvivEdavBtnTouch } from './rivEvivEdavBtnTouch';
import { challengeWays, isDoneThisWeek, roundsText } from './taskWays';

const progressText = ({ progress, target }: ChallengeTask): string =>
  `(${colored('#eb7d7d', progress)}/${target})`;

@component('PassTaskCard')
export class PassTaskCard extends fields(Component, {
  Label_jy: Label,
  Label_task: RichText,
  Label_cnt: RichText,
  Button_go: Tap,
  Button_over: Node,
}) {
  showWeekly(task: WeeklyTask): void {
    this.Label_task.text = `${task.content}<br/>${progressText(task)}`;
    this.Label_cnt.text = roundsText(task);
    this.show(task, isDoneThisWeek(task), true);
  }

  showChallenge(task: ChallengeTask): void {
    this.Label_task.text = task.content;
    this.Label_cnt.text = progressText(task);
    this.show(task, task.progress >= task.target, task.type in challengeWays);
  }

  private show({ exp, type }: ChallengeTask, isDone: boolean, leadsOn: boolean): void {
    this.Label_jy.text = String(exp);
    this.Button_over.active = isDone;
    this.Button_go.node.active = !isDone && leadsOn;
    this.Button_go.data = type;
  }
}

const LOOKS = {
  weekly: {
    lane: 'lane-plain',
    width: 232,
    task: '#206f9c',
    count: '#4b90c2',
    on: calls<RivEvivEdavBtnTouch>('onBtnTaskWeek'),
  },
  challenge: {
    lane: 'lane-gold',
    width: 268,
    task: '#6A3308',
    count: '#b95937',
    on: calls<RivEvivEdavBtnTouch>('onBtnTaskChallenge'),
  },
};

export function TaskCard({ kind, icon, ...props }: NodeProps & { kind: keyof typeof LOOKS; icon?: string }) {
  const { lane, width, task, count, on } = LOOKS[kind];
  return (
    <Sprite src={passArt(lane)} component={PassTaskCard} size={[width, 356]} {...props}>
      {icon ? (
        <Icon icon={icon} width={84} at={[0, 118]} />
      ) : (
        <Sprite src="hall:res/texture/public/Prop/img_prop_exp" size={[84, 84]} at={[0, 118]} />
      )}
      <Row spacing={6} at={[0, 54]}>
        <Text style="scene" fontSize={22} outline={NIGHT} text="经验" />
        <Text name="Label_jy" style="title" fontSize={30} outline={NIGHT} />
      </Row>
      <RichText
        name="Label_task"
        fontSize={22}
        bold
        color={task}
        overflow="wrap"
        size={[width - 16, 0]}
        at={[0, -6]}
      />
      <Piece art="cell" size={[width - 20, 42]} at={[0, -66]}>
        <RichText
          name="Label_cnt"
          fontSize={20}
          bold
          color={count}
          overflow="shrink"
          size={[width - 32, 30]}
        />
      </Piece>
      <Button name="Button_go" text="前往" size={[150, 64]} on={on} at={[0, -130]} />
      <Row name="Button_over" spacing={4} at={[0, -130]} active={false}>
        <Icon icon="check" width={38} />
        <Text style="strong" color="#14665A" text="已完成" />
      </Row>
    </Sprite>
  );
}
