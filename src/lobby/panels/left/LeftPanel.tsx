/*
 * Draws the left column of the lobby and puts the given view class on its root node. The column
 * holds a grid of activity entries, which start hidden unless they ask otherwise. Node names and
 * handler names are the link to the view: they match its fields and methods, so a rename here
 * needs the same rename there.
 */
import { type ComponentClass, Edges, part } from '#engine';
import { FitInside } from '#kit/fitInside';
import { Entry, picture, TimeLeft } from '../Entry';
import { fill, margin } from '../margins';
import { ActivityShelf } from './activityShelf';

interface Props {
  view: ComponentClass;
}

/**
 * Width and height are left out because Activity sets them after the spread props. The hidden
 * state is set before the spread, so an entry that passes "active" overrides it.
 */
interface ActivityProps extends Omit<Parameters<typeof Entry>[0], 'width' | 'height'> {
  /** Names of the plate and the label that tell how long it goes on. */
  time?: [plate: string, label: string];
  /**
   * It is handed to TimeLeft alone, so it has no effect on an entry without "time".
   */
  stays?: boolean;
}

/** Hidden until its rule shows it. */
const Activity = ({ time, stays, ...props }: ActivityProps) => (
  <Entry active={false} {...props} width={70} height={112}>
    {time ? <TimeLeft plate={time[0]} label={time[1]} stays={stays} at={[0, -11]} /> : null}
  </Entry>
);

/**
 * The month card is the one entry that starts visible; the others wait for the view's rules.
 * showLeftIcon looks for direct children of this grid by name, so an entry moved into another node
 * would no longer be found. The hour award's plate has to keep the name "timeBg", since the view
 * searches for it by that name when it writes the time left.
 */
const Activities = () => (
  <node
    name="leftIconLayout"
    size={[92, 500]}
    anchor={[0, 1]}
    with={[
      part(ActivityShelf, { type: 'grid', resize: 'container', spacing: 4 }),
      part(Edges, { left: 0, top: 0 }),
      part(FitInside),
    ]}
  >
    <Activity
      name="newPlayerAwardNode"
      icon={picture('sprout')}
      text="新人"
      on="onBtnNewPlayerAward"
      dot="redPlayerAwardNode"
      time={['newPlayerAwardBG', 'newPlayerAwardLabel']}
      stays
    />
    <Activity
      name="hourLoginAwardNode"
      icon="clock"
      text="整点"
      on="onBtnHourLoginAward"
      time={['timeBg', 'Label']}
    />
    <Activity
      name="monthCard"
      icon="calendar"
      text="月卡"
      on="onMonthCardBtn"
      dot={['redMonthCardBuydNode', 'redMonthCardAwardNode']}
      calls
      active
    />
    <Activity
      name="luckyBoxBtn"
      icon={picture('luckyBox')}
      text="宝盒"
      on="onBtnluckyBox"
      dot="luckyBoxRed"
      calls
    />
    <Activity
      name="playAwardLayout"
      icon={picture('refill')}
      text="畅玩"
      on="onBtnPlayAward"
      time={['playAwardBG', 'playAwardLabel']}
      stays
    />
    <Activity
      name="natureBackBtn"
      icon="hall:res/texture/parts/tea"
      text="回归"
      on="onBtnNatureBack"
      dot="natureBackRed"
      time={['natureBackBG', 'natureBackLeftTime']}
    />
    <Activity name="treasureBtn" icon={picture('chest')} text="寻宝" on="onBtnTreasure" dot="treasureRed" />
    <Activity
      name="attractTaskBtn"
      icon={picture('envelope')}
      text="礼包"
      on="onBtnattractTask"
      dot="attractTaskRed"
      calls
    />
    <Activity name="mysteriousGiftNode" icon={picture('mystery')} text="神秘" on="onBtnMysteriousGift" />
    <Activity
      name="huiKuiActNode"
      icon={picture('heart')}
      text="回馈"
      on="onHuiKuiAct"
      dot="huiKuiActRedNode"
    />
    <Activity
      name="infiniteCoinsBtn"
      icon="coin"
      text="无限"
      on="onBtnInfiniteCoins"
      time={['infiniteCoinsRow', 'infiniteCoinsTime']}
    />
    <Activity
      name="guideGame42205"
      icon="star"
      text="新玩法"
      on="onBtnGuideGame42205"
      dot="guideGame42205Red"
    />
    <Activity name="daJiangSai" icon="trophy" text="大奖赛" on="onBtnDaJiangSai" />
    <Activity name="fishGame" icon="hall:res/texture/parts/wave" text="捕鱼" on="onFishGameBtn" />
  </node>
);

/**
 * The class comes in as a prop, so editions can share this tree and differ in the component that
 * drives it. The inner box keeps clear of the lobby's margins, with 10 more at the top.
 */
export const LeftPanel = ({ view }: Props) => (
  <node name="hallLeftPanel" component={view} with={[part(Edges, fill)]}>
    <node
      name="activities"
      size={[180, 500]}
      with={[part(Edges, { left: 18, top: margin.top + 10, bottom: margin.bottom, keepSafe: true })]}
    >
      <Activities />
    </node>
  </node>
);
