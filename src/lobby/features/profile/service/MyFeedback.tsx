import { calls, type NodeProps } from '#engine';
import { Badge, Button, ChatBubble, Icon, Piece, RoundButton, ScrollList, Text } from '#kit';
import { FeedbackListItem } from './feedbackListItem';
import { Rating } from './feedbackRules';
import { MyFeedbackPanel } from './myFeedbackPanel';

const WIDTH = 750;
const LEFT = -WIDTH / 2 + 24;

const Mark = (props: NodeProps & { text: string; color: string }) => (
  <Text style="strong" fontSize={22} anchor={[0, 0.5]} {...props} />
);

const ListRow = () => (
  <Piece art="cell" name="listItem" component={FeedbackListItem} size={[WIDTH, 112]}>
    <Mark name="received" text="已回复" color="#14695D" at={[LEFT, 26]} />
    <Mark name="noReply" text="未回复" color="#9B7A58" at={[LEFT, 26]} />
    <Text name="time" style="quiet" anchor={[0, 0.5]} at={[LEFT + 90, 26]} />
    <Mark name="resolved" text="✓ 已解决" color="#1F9A84" at={[LEFT + 330, 26]} />
    <Badge name="unResolved" text="未解决" at={[LEFT + 374, 25]} />
    <Text name="message" align="left" overflow="clamp" size={[530, 36]} at={[LEFT + 265, -18]} />
    <Text name="tip" style="quiet" text="信息审核中..." at={[282, 1]} />
    <Button
      name="btnCheck"
      text="查 看"
      on={calls<FeedbackListItem>('onBtnCheck')}
      size={[144, 64]}
      at={[282, 1]}
    />
  </Piece>
);

const FOOT = -224;
const SMALL: [number, number] = [164, 68];

const Conversation = () => (
  <node name="feedbackInfo" active={false}>
    <ScrollList
      name="conversation"
      render={calls<MyFeedbackPanel>('fillLine')}
      spacingY={14}
      size={[WIDTH, 426]}
      at={[0, 42]}
    >
      <ChatBubble width={WIDTH} />
    </ScrollList>
    <RoundButton
      name="btnBack"
      icon="back"
      width={68}
      on={calls<MyFeedbackPanel>('onBtnBack')}
      at={[-338, FOOT]}
    />
    <node name="rating" at={[-50, FOOT]}>
      <Button
        text="已解决"
        on={calls<MyFeedbackPanel>('onBtnRate')}
        data={Rating.resolved}
        size={SMALL}
        at={[-90, 0]}
      />
      <Button
        kind="red"
        text="未解决"
        on={calls<MyFeedbackPanel>('onBtnRate')}
        data={Rating.unresolved}
        size={SMALL}
        at={[90, 0]}
      />
    </node>
    <Button
      kind="gold"
      text="继续反馈"
      on={calls<MyFeedbackPanel>('onBtnContinue')}
      size={[200, 68]}
      at={[274, FOOT]}
    />
  </node>
);

export const MyFeedback = () => (
  <node name="myFeedbackPanel" component={MyFeedbackPanel} active={false}>
    <ScrollList
      name="feedbackList"
      render={calls<MyFeedbackPanel>('fillEntry')}
      spacingY={10}
      size={[WIDTH, 510]}
    >
      <ListRow />
    </ScrollList>
    <node name="nothing">
      <Icon icon="chat" width={104} opacity={150} at={[0, 50]} />
      <Text style="quiet" fontSize={26} text="您还没有反馈记录" at={[0, -40]} />
    </node>
    <Conversation />
  </node>
);
