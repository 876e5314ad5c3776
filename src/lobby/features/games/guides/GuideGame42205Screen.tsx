import { calls } from '#engine';
import { Button, Dialog, Icon, Piece, Text } from '#kit';
import { guideGame42205 } from './guideGame42205';
import { GuideTask } from './guideTask';

const WIDTH = 860;

interface RowProps {
  name: string;
  title: string;
  task: string;
  y: number;
  note?: string;
}

const TaskRow = ({ name, title, task, y, note }: RowProps) => (
  <Piece art="cell" name={name} component={GuideTask} size={[WIDTH, 108]} at={[0, y]}>
    <Text style="heading" fontSize={28} text={title} anchor={[0, 0.5]} at={[-400, 22]} />
    <Text name="LabelTaskInfo" style="quiet" text="" anchor={[0, 0.5]} at={[-400, -18]} />
    {note ? <Text style="quiet" fontSize={20} text={note} anchor={[0, 0.5]} at={[-270, 22]} /> : null}
    <Icon icon="coin" width={52} at={[86, 0]} />
    <Text name="LabelAward" style="amount" text="" anchor={[0, 0.5]} at={[120, 0]} />
    <Button
      name="ButtonGetAward"
      kind="gold"
      text="领取"
      size={[170, 68]}
      on={calls<guideGame42205>('onBtnGetAward')}
      data={task}
      active={false}
      at={[320, 0]}
    />
    <Button
      name="ButtonGoto"
      text="去对局"
      size={[170, 68]}
      on={calls<guideGame42205>('onBtnGotoGame')}
      at={[320, 0]}
    />
  </Piece>
);

export default (
  <Dialog name="guideGame42205" component={guideGame42205} title="Wetbo牌任务" size={[940, 540]}>
    <Text style="quiet" text="活动时间：以活动公告为准" at={[0, 206]} />
    <TaskRow name="taskPlayCntItem" title="对局任务" task="play" y={128} />
    <TaskRow name="taskWinCntItem" title="胜局任务" task="win" y={10} />
    <TaskRow name="taskCartTypeItem" title="牌型任务" task="ctcnt" note="（1局和多次算1局）" y={-108} />
    <Text
      style="quiet"
      text="任务为连续任务，完成后进入下一阶段，每日0点重置 仅Wetbo牌可计入任务进度"
      overflow="wrap"
      size={[820, 0]}
      at={[0, -214]}
    />
  </Dialog>
);
