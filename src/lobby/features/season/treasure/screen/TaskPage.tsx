import {
  Component,
  calls,
  component,
  fields,
  Label,
  Node,
  Progress,
  ScrollView,
  Sprite,
  type Touch,
} from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { art, ProgressBar, refill, ScrollBox, Text, withTap } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { moving } from '#lobby/base/offer/index';
import { showTasks } from '#lobby/base/tasks/index';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { TASK_STATUS } from '../define';
import { treasureArt, Wine } from '../items/parts';
import { BUBBLE, ThresholdBubble } from '../items/ThresholdBubble';
import { thresholdTip } from '../items/touchTips';
import type { Task, Threshold } from '../records';
import { treasureController } from '../treasureController';
import { treasureData } from '../treasureData';
import { taskFace } from './taskFace';
import { afterDraws, inOrder, jumpFor, nextTarget } from './taskRules';

const { NO, AVAILABLE, RECEIVED } = TASK_STATUS;
const TRACK = 760;
/** The panel ends so far behind the track. */
const BEYOND = 76;

function Chest({ threshold, x }: { threshold: Threshold; x: number }) {
  const isReady = threshold.status === AVAILABLE;
  const look = isReady ? 'ready' : threshold.status === RECEIVED ? 'open' : 'shut';
  const place = {
    name: `chest${threshold.num}`,
    size: [96, 96] as [number, number],
    with: [thresholdTip(threshold)],
  };
  return (
    <node at={[x, 0]} {...withTap({ on: calls<TreasureTaskPage>('onBtnChest'), data: threshold }, place)}>
      {isReady ? <Sprite src={art('rays')} size={[170, 170]} with={moving('turn')} /> : null}
      <Sprite src={treasureArt(`chest-jade-${look}`)} size={[96, 96]} with={isReady ? moving('rock') : []} />
      <Text style="number" fontSize={22} text={String(threshold.num)} at={[0, -56]} />
    </node>
  );
}

/** The two ways to tokens: the track of draws, and the tasks. */
@component('TreasureTaskPage')
export class TreasureTaskPage extends fields(Component, {
  tasks: ScrollView,
  drawCount: Label,
  trackBar: Progress,
  chests: Node,
  target: Node,
}) {
  show(withTip = false): void {
    showTasks(this.tasks.content, inOrder(treasureData.getShowTaskList()).map(taskFace));
    this.tasks.scrollToTop();
    this.showTrack(withTip);
  }

  showTrack(withTip = false): void {
    const { baseInfo, drawNum } = treasureData;
    const thresholds = afterDraws(baseInfo?.page2?.acc_list ?? [], drawNum);
    const xOf = (one: Threshold) => Math.floor((TRACK * (thresholds.indexOf(one) + 1)) / thresholds.length);
    const chests = thresholds.map(one => <Chest threshold={one} x={xOf(one)} />);
    refill(this.chests, chests);
    this.drawCount.text = String(drawNum);
    this.trackBar.progress = thresholds.filter(one => one.status !== NO).length / (thresholds.length || 1);
    if (!withTip) return;
    const next = nextTarget(thresholds, drawNum);
    const tap = withTap({ on: calls<TreasureTaskPage>('onBtnTaskTips') }, { with: moving('appear', 0.5) });
    refill(this.target, next ? [<ThresholdBubble threshold={next} {...tap} />] : []);
    if (next) this.target.x = Math.min(xOf(next), TRACK + BEYOND - BUBBLE[0] / 2);
  }

  onBtnTaskTips(): void {
    this.target.destroyAllChildren();
  }

  onBtnChest(_: Touch, { num, status }: Threshold): void {
    if (status === AVAILABLE) treasureController.reqAccAward(num);
  }

  onBtnClaim(_: Touch, { id }: Task): void {
    playClick();
    treasureController.reqTaskAward(id);
  }

  onBtnGo(_: Touch, { task_type }: Task): void {
    playClick();
    UIEmit.emit('treasureView', 'onCloseView');
    lobbyToolUtil.jumpOtherLayer(jumpFor(task_type));
  }
}

export const TaskPage = () => (
  <Wine name="taskPage" component={TreasureTaskPage} size={[1060, 580]} at={[113, -68]} active={false}>
    <Text style="number" fontSize={28} text="累计抽奖奖励" at={[-420, 248]} />
    <Text name="drawCount" style="title" outline="#6A1410" fontSize={48} size={[160, 60]} at={[-420, 176]} />
    <Text style="light" fontSize={22} text="抽奖数" at={[-420, 128]} />
    <node at={[-320, 162]}>
      <ProgressBar name="trackBar" width={TRACK} height={26} at={[TRACK / 2, -6]} />
      <node name="chests" />
      <node name="target" at={[0, 82]} />
    </node>
    <ScrollBox name="tasks" size={[1016, 358]} spacing={8} at={[0, -97]} />
  </Wine>
);
