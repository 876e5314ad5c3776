import { calls } from '#engine';
import { Badge, Button, ProgressBar, RoundButton, Text } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { WIDTH } from '../Totals';
import { DailyRow } from './DailyItem';
import { TRACK } from './Milestones';
import { MonthCardAward } from './monthCardAward';

export const HeldSide = () => (
  <node name="Node_Buy" component={MonthCardAward} active={false}>
    <DailyRow name="login" text="登录奖励" on={calls<MonthCardAward>('onBtnGetAwardLogin')} at={[0, 150]} />
    <DailyRow name="task" text="任务奖励" on={calls<MonthCardAward>('onBtnGetAwardTask')} at={[0, 42]} />
    <Text name="Label_overday" style="heading" fontSize={26} anchor={[0, 0.5]} at={[-WIDTH / 2, -44]} />
    <Text name="Label_time" style="quiet" anchor={[1, 0.5]} at={[WIDTH / 2, -44]} />
    <node at={[-20, -220]}>
      <ProgressBar name="ProgressBar_task" width={TRACK + 8} height={28} />
      <node name="Node_Accumulated" />
    </node>
    <node at={[-574, -274]}>
      <Button
        name="lingjiangjilu"
        text="领奖记录"
        on={calls<MonthCardAward>('onBtnOpenAwardHistory')}
        size={[200, 64]}
      />
      <RoundButton
        name="Button_info"
        icon="help"
        width={64}
        on={calls<MonthCardAward>('onBtnAwardInfo')}
        at={[150, 0]}
      />
      <node name="LingJiang_Tip" at={[0, 44]} active={false}>
        <Badge text="领过的奖励在这里" with={moving('float')} />
      </node>
    </node>
  </node>
);
