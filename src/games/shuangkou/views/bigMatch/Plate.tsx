import {
  Component,
  component,
  fields,
  Label,
  Mask,
  Node,
  type NodeProps,
  part,
  stopTweens,
  tween,
} from '#engine';
import { minutesClock } from '#framework/format/times';
import { DarkPlate, Icon, Piece, Text } from '#kit';
import type { DaJiangSaiSignUp, MatchStanding } from '#lobby/base/data/daJiangSai';
import { rankText } from './texts';

/** So many seconds before the match ends, they are counted down. */
const LAST_SECONDS = 600;
const LINE = 26;
const HEIGHT = 62;
const WIDTH = 180;
const COUNTDOWN_WIDTH = 96;

/** The player's points, with his hands or his rank; it grows by a countdown when time runs short. */
@component('BigMatchPlate_42038')
export class PlateView extends fields(Component, {
  LabelScore: Label,
  Label1: Label,
  LabelRank: Label,
  LabelOldRank: Label,
  roll: Node,
  countDown: Node,
  LabelCountDown: Label,
}) {
  showRank({ score, rank, oldrank }: MatchStanding): void {
    const rolls = this.node.active && !this.countDown.active && rank !== oldrank;
    this.show(score, '排名', rankText(rank));
    this.node.opacity = 255;
    if (!rolls) return;
    this.LabelOldRank.text = rankText(oldrank);
    this.LabelOldRank.node.active = true;
    this.roll.y = -LINE;
    tween(this.roll)
      .to(1, { y: 0 }, 'sineInOut')
      .call(() => this.endRoll())
      .start();
  }

  /** Stays with an entry until the match ends. */
  showEntry({ end, score, index, total }: DaJiangSaiSignUp): void {
    const tick = () => {
      const left = end - Date.now() / 1000;
      if (left < 0) return this.hide();
      this.show(score, '对局', `${index}/${total}`);
      this.countDown.active = left <= LAST_SECONDS;
      this.LabelCountDown.text = minutesClock(Math.floor(left));
    };
    this.unschedule();
    this.schedule(tick, 1);
    this.node.opacity = 255;
    tick();
  }

  hide(): void {
    this.unschedule();
    this.node.active = false;
  }

  private show(score: number, caption: string, value: string): void {
    this.endRoll();
    this.node.active = true;
    this.countDown.active = false;
    this.LabelScore.text = String(Math.floor(score));
    this.Label1.text = caption;
    this.LabelRank.text = value;
  }

  private endRoll(): void {
    stopTweens(this.roll);
    this.roll.y = 0;
    this.LabelOldRank.node.active = false;
  }
}

const Value = (props: NodeProps) => (
  <Text style="number" fontSize={20} size={[72, LINE]} align="left" {...props} />
);
const Caption = (props: NodeProps & { text?: string }) => <Text style="light" fontSize={20} {...props} />;

export const Plate = (props: NodeProps) => (
  <DarkPlate name="miniTips" component={PlateView} size={[WIDTH, HEIGHT]} active={false} {...props}>
    <Icon icon="trophy" width={46} at={[-60, 1]} />
    <Caption text="积分" at={[-14, LINE / 2]} />
    <Value name="LabelScore" at={[48, LINE / 2]} />
    <Caption name="Label1" at={[-14, -LINE / 2]} />
    <node name="Mask" size={[72, LINE]} at={[48, -LINE / 2]} with={[part(Mask)]}>
      <node name="roll">
        <Value name="LabelOldRank" at={[0, LINE]} active={false} />
        <Value name="LabelRank" />
      </node>
    </node>
    <Piece
      art="btn-red"
      name="countDown"
      size={[COUNTDOWN_WIDTH, 48]}
      at={[(WIDTH + COUNTDOWN_WIDTH) / 2 + 4, 0]}
      active={false}
    >
      <Text name="LabelCountDown" style="red" fontSize={22} at={[0, 2]} />
    </Piece>
  </DarkPlate>
);
