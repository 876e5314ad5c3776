import { Button, calls, part, Sprite } from '#engine';
import { fill, ScrollBox, Text } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { dailyArt, LotusDialog } from '../tasks/frames';
import { AttractTask } from './attractTask';

const closesBubble = part(Button, { on: calls<AttractTask>('onBtnTaskAwardHide') });

export default (
  <LotusDialog name="attractTask" component={AttractTask} title="顶级礼包">
    <Sprite name="imageBgNode" src={dailyArt('banner-task')} size={[920, 140]} at={[0, 190]} />
    <Text name="lable_time" style="scene" outline="#3A1458" anchor={[0, 0.5]} at={[-424, 156]} />
    <node name="taskLayout" active={false} with={moving('fade')}>
      <ScrollBox name="scrollView" size={[920, 394]} spacing={8} at={[0, -89]} />
    </node>
    <node name="awardLayout" active={false} with={[fill, closesBubble]} />
  </LotusDialog>
);
