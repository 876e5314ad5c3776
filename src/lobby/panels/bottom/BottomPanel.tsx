/*
 * Builds the bottom bar for two editions from one tree: a row of feature entries at the left and
 * the quick start button. The isCollection flag chooses the spacing, some node names, the customer
 * service entry and the animated button. Node names here must equal the field names of the view
 * classes, and each "on" string names a handler there.
 */
import { type ComponentClass, Edges, part, Skeleton } from '#engine';
import type { Puppet } from '#engine/animation/puppets';
import { Badge, Row } from '#kit';
import { bobbing, Entry, picture } from '../Entry';
import { fill, margin } from '../margins';
import { QuickStartButton } from './QuickStartButton';

interface Props {
  view: ComponentClass;
  /** The collection edition has the customer service here, and the quick start moves. */
  isCollection?: boolean;
}

/**
 * HallBottom starts this animation by the name 'animation2', so the key has to stay the same in
 * both places.
 */
const shine: Puppet = { look: 'sweep', size: [300, 92], animations: { animation2: { seconds: 3 } } };

/**
 * The spacing keeps the row within 930 at 88 per entry: nine entries take 9 × 88 + 8 × 16 = 920,
 * and the collection's ten take 10 × 88 + 9 × 4 = 916. The shop's dot is named differently per
 * edition because each view class declares its own field for it.
 */
const Entries = ({ isCollection }: Pick<Props, 'isCollection'>) => (
  <Row
    name="entries"
    spacing={isCollection ? 4 : 16}
    size={[930, 98]}
    with={[part(Edges, { left: margin.edge, bottom: 4, keepSafe: true })]}
  >
    <Entry
      name="storeBtnAni"
      icon="shop"
      text="商城"
      on="onShopBtn"
      dot={isCollection ? 'storeRedPointNode' : 'storRedPointNode'}
    />
    <Entry name="bagBtn" icon="bag" text="背包" on="onBtnBag" dot="bagRedPointNode" />
    <Entry name="taskBtn" icon="task" text="任务" on="onTaskBtn" dot="taskRedPointNode" counts />
    <Entry name="actNode" icon={picture('lantern')} text="活动" on="onBtnActivity" dot="actRedPointNode" />
    <Entry name="fuliBtn" icon="gift" text="福利" on="onBtnFuLiLayer" />
    <Entry name="haoYouNode" icon="friends" text="好友" on="onBoxRoomBtn" />
    <Entry name="roleBtn" icon={picture('fan')} text="角色" on="onBtnRoleLayer" dot="roleRedNode">
      <Badge name="roleNewNode" text="新" at={[24, 44]} active={false} />
    </Entry>
    <Entry
      name="kouShenActNode"
      icon={picture('token')}
      text="战令"
      on="onBtnRivEvivEdav"
      dot="kouShenActRedNode"
      calls={isCollection}
      active={false}
    >
      <Badge
        name="kouShenActNewNode"
        text="新"
        at={[24, 44]}
        active={false}
        with={isCollection ? [bobbing] : []}
      />
    </Entry>
    <Entry name="exchangeNode" icon="ticket" text="兑换" on="onBtnExchangeLayer" />
    {isCollection ? (
      <Entry name="feedbackBtn" icon="service" text="客服" on="onServiceBtn" dot="feedbackRedNode" />
    ) : null}
  </Row>
);

export const BottomPanel = ({ view, isCollection }: Props) => (
  <node name="hallBottom" component={view} with={[part(Edges, fill)]}>
    <Entries isCollection={isCollection} />
    {isCollection ? (
      <QuickStartButton name="quickStartBtnAni">
        <Skeleton name="quickStartGameAni" puppet={shine} />
      </QuickStartButton>
    ) : (
      <QuickStartButton />
    )}
  </node>
);
