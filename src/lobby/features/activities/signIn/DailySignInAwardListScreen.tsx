import { calls } from '#engine';
import { Dialog, Icon, Piece, ScrollList, Text } from '#kit';
import { DailySignInAwardList } from './dailySignInAwardList';

export default (
  <Dialog name="dailySignInAwardList" component={DailySignInAwardList} title="奖励公示" size={[760, 560]}>
    <ScrollList
      name="scrollView"
      render={calls<DailySignInAwardList>('onListRender')}
      size={[680, 470]}
      at={[0, -14]}
    >
      <node name="listItem" size={[680, 74]}>
        <Piece art="cell" size={[680, 68]} />
        <Text name="name" style="strong" align="left" size={[380, 38]} at={[-124, 0]} />
        <Icon icon="diamond" width={44} at={[140, 0]} />
        <Text name="score" style="amount" align="left" size={[150, 38]} at={[246, 0]} />
      </node>
    </ScrollList>
    <Text name="des" text="暂无人获奖，当月签到28天最多奖励1000钻石" />
  </Dialog>
);
