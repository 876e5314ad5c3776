import { RichText } from '#engine';
import { Button, Piece, Text } from '#kit';
import { Stamp } from '#lobby/base/offer/index';
import { changeNum, tokenFace } from '../awardFaces';
import { AWARD_PREFIX, TASK_CYCLE, TASK_STATUS } from '../define';
import { AwardItem } from '../items/AwardItem';
import { colored } from '../items/parts';
import type { Task } from '../records';

const { NO, AVAILABLE, RECEIVED } = TASK_STATUS;

function Action({ task }: { task: Task }) {
  const button = { size: [170, 68] as [number, number], data: task };
  if (task.status === AVAILABLE) return <Button kind="gold" text="领取" on="onBtnClaim" {...button} />;
  if (task.status === RECEIVED) return <Stamp scale={0.55} />;
  if (task.status === NO && task.task_type !== 'login')
    return <Button text="前往" on="onBtnGo" {...button} />;
  return <node />;
}

export function TaskRow({ task }: { task: Task }) {
  const { title, done, need, cycle, left_times, status, awards } = task;
  const isReady = status === AVAILABLE;
  const grade = isReady ? AWARD_PREFIX.PREFIX_2 : AWARD_PREFIX.PREFIX_3;
  const progress = colored(done < need ? '#f36464' : '#8053c4', changeNum(Math.min(done, need)));
  const period = cycle === TASK_CYCLE.CYCLE_1 ? '今日还可完成' : '活动期间 还可完成';
  return (
    <Piece art={isReady ? 'cell-on' : 'cell'} name="task" size={[1016, 106]}>
      <AwardItem face={{ ...tokenFace(awards[0]?.count ?? 0), grade }} scale={0.76} at={[-440, -2]} />
      <RichText
        bold
        fontSize={28}
        color="#3A2414"
        text={`${title}（${progress}/${changeNum(need)}）`}
        anchor={[0, 0.5]}
        at={[-374, 18]}
      />
      <Text style="quiet" text={`${period}${Math.max(0, left_times)}次`} anchor={[0, 0.5]} at={[-374, -21]} />
      <node at={[400, 0]}>
        <Action task={task} />
      </node>
    </Piece>
  );
}
