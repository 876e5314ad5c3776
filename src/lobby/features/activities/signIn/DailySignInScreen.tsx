import { calls, Mask, PageView, part, Sprite } from '#engine';
import { Button, Piece, RoundButton, Row, Text } from '#kit';
import { Bar } from '#lobby/base/tasks/index';
import { LotusDialog } from '../tasks/frames';
import { DailySignIn } from './dailySignIn';

const left = { anchor: [0, 0.5] as [number, number] };
const action = { size: [220, 88] as [number, number], at: [335, -182] as [number, number] };

const Progress = () => (
  <Piece art="cell" size={[648, 146]} at={[-115, -212]}>
    <Text {...left} style="quiet" text="已累计签到：" at={[-308, 48]} />
    <Text {...left} name="totalNum" style="amount" fontSize={40} at={[-308, 6]} />
    <Text {...left} style="quiet" text="可补签：" at={[-308, -44]} />
    <Text {...left} name="canReSignInNum" style="amount" fontSize={24} at={[-222, -44]} />
    <Bar size={[484, 24]} at={[74, 0]} />
    <node name="milestones" at={[74, 0]} />
  </Piece>
);

export default (
  <LotusDialog name="dailySignIn" component={DailySignIn} title="每日签到">
    <PageView name="sigInPageView" size={[940, 416]} at={[0, 76]} dots="dots" with={[part(Mask)]}>
      <node name="content" size={[940, 416]} />
      <Row name="dots" spacing={8} at={[0, -199]}>
        <Sprite src="hall:res/texture/specials/dot" color="#14695D" />
      </Row>
    </PageView>
    <RoundButton name="btnLeft" icon="back" width={64} on={calls<DailySignIn>('onLeftBtn')} at={[-500, 76]} />
    <node at={[500, 76]} scale={[-1, 1]}>
      <RoundButton name="btnRight" icon="back" width={64} on={calls<DailySignIn>('onRightBtn')} />
    </node>
    <RoundButton name="btnHelp" icon="help" on={calls<DailySignIn>('onHelpBtn')} at={[-486, 296]} />
    <Progress />
    <Button {...action} name="signInBtn" kind="gold" text="签到" on={calls<DailySignIn>('onSignInBtn')} />
    <Button {...action} name="reSignInBtn" kind="gold" text="补签" on={calls<DailySignIn>('onReSignInBtn')} />
    <Button {...action} name="tomorrowBtn" text="明日再来" interactable={false} />
    <Text
      style="quiet"
      fontSize={20}
      overflow="wrap"
      text="签到7天有大奖可领，每月1日重置签到进度"
      size={[210, 0]}
      at={[335, -260]}
    />
  </LotusDialog>
);
