import { Button, calls, part, Sprite } from '#engine';
import { fill, Row, ScrollBox, Text } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { dailyArt, LotusDialog } from '../tasks/frames';
import { AttractTask } from './attractTask';

const closesBubble = part(Button, { on: calls<AttractTask>('onBtnTaskAwardHide') });

export default (
  <LotusDialog name="attractTask" component={AttractTask} title="顶级礼包">
    <Sprite name="imageBgNode" src={dailyArt('banner-gift')} size={[920, 140]} at={[0, 190]}>
      <node name="headline">
        <Text
          style="title"
          outline="#3A1458"
          fontSize={44}
          text="做任务 赢大奖"
          anchor={[0, 0.5]}
          at={[-424, 20]}
        />
        <Row name="grandPrize" spacing={16} at={[280, 0]} />
      </node>
    </Sprite>
    <Text name="lable_time" style="scene" outline="#3A1458" anchor={[0, 0.5]} at={[-424, 158]} />
    <node name="taskLayout" active={false} with={moving('fade')}>
      <ScrollBox name="scrollView" size={[920, 394]} spacing={8} at={[0, -89]} />
    </node>
    <node name="awardLayout" active={false} with={[fill, closesBubble]} />
  </LotusDialog>
);
