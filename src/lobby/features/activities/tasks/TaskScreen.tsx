import { Sprite } from '#engine';
import { ScrollBox, Text } from '#kit';
import { dailyArt, LotusDialog } from './frames';
import { Task } from './task';

export default (
  <LotusDialog name="Task" component={Task} title="每日任务">
    <Sprite src={dailyArt('banner-task')} at={[0, 190]}>
      <Text style="title" fontSize={44} text="做任务 领好礼" anchor={[0, 0.5]} at={[-424, 20]} />
      <Text
        style="scene"
        fontSize={22}
        text="每天都有新任务，金币道具拿不停"
        anchor={[0, 0.5]}
        at={[-424, -32]}
      />
    </Sprite>
    <ScrollBox name="scrollView" size={[920, 396]} spacing={8} at={[0, -90]} />
    <Text name="noTasks" style="quiet" fontSize={28} text="暂时没有任务" at={[0, -80]} />
  </LotusDialog>
);
