import { calls, Edges, part, Sprite } from '#engine';
import { Backdrop, Button, Icon, Layer, Piece, RedDot, RoundButton, ScrollList, Tabs, Text } from '#kit';
import { Purses } from '#lobby/base/offer/index';
import { passArt } from '../art';
import { Snow } from '../Snow';
import { LevelPanel } from './LevelPanel';
import { RivEvivEdavBtnTouch } from './rivEvivEdavBtnTouch';
import { rivEvivEdavLayer, Tab } from './rivEvivEdavLayer';
import { Showcase } from './Showcase';
import { TaskCard } from './TaskCards';
import { Track } from './Track';

const TABS = Object.values(Tab);
const TAB_STEP = 84;

const TopBar = () => [
  <node size={[400, 112]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
    <RoundButton
      name="btnClose"
      icon="back"
      width={76}
      on={calls<rivEvivEdavLayer>('onBtnClose')}
      at={[-138, 0]}
    />
    <Piece art="panel-title" size={[380, 72]} at={[110, 0]}>
      <Text name="Label_season" style="title" text="diz" />
    </Piece>
  </node>,
  <node size={[720, 112]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
    <Purses on={calls<RivEvivEdavBtnTouch>('onBtnTopUI')} at={[-80, 0]} />
    <Button
      name="Button_info"
      text="玩法规则"
      size={[164, 64]}
      on={calls<RivEvivEdavBtnTouch>('onBtnInfo')}
      at={[256, 0]}
    />
  </node>,
];

const BottomBar = () => (
  <node name="view_down" at={[0, -317]}>
    <Sprite src={passArt('panel-night')} size={[360, 60]} at={[-463, 0]}>
      <Icon icon="clock" width={36} at={[-150, 0]} />
      <Text style="light" text="本期剩余时间:" at={[-48, 0]} />
      <Text name="Label_endtime" style="light" size={[136, 36]} at={[100, 0]} />
    </Sprite>
    <RoundButton
      name="feedback"
      icon="service"
      width={64}
      on={calls<RivEvivEdavBtnTouch>('onServiceBtn')}
      at={[-236, 0]}
    />
    <Button
      name="Button_getAward"
      text="一键领取"
      size={[220, 76]}
      on={calls<RivEvivEdavBtnTouch>('onBtnGetAward')}
      at={[213, 0]}
    />
    <Button
      name="Button_sign"
      text="每日签到"
      size={[220, 76]}
      on={calls<RivEvivEdavBtnTouch>('onBtnSign')}
      at={[213, 0]}
    >
      <RedDot name="Sprite_red" at={[96, 30]} />
    </Button>
    <Button
      name="Button_shop"
      kind="gold"
      text="解锁diz"
      size={[300, 88]}
      on={calls<RivEvivEdavBtnTouch>('onBtnShop')}
      at={[495, 0]}
    />
  </node>
);

export default (
  <Layer name="rivEvivEdavLayer" component={[rivEvivEdavLayer, RivEvivEdavBtnTouch]}>
    <Backdrop picture={passArt('bg-snow-bridge')} />
    <Snow />
    <node name="body" active={false}>
      <LevelPanel name="view_top" at={[-423, 189]} />
      {TABS.map(tab => (
        <Piece art="cell" size={[144, 72]} at={[-571, 16 - tab * TAB_STEP]} />
      ))}
      <Tabs
        items={{ leftBtn0: '奖励', leftBtn1: '每周任务', leftBtn2: '挑战任务' }}
        on={calls<rivEvivEdavLayer>('onBtnLeftUI')}
        vertical
        tab={[144, 72]}
        gap={TAB_STEP - 72}
        at={[-571, -68]}
      />
      {TABS.map(tab => (
        <RedDot name={`redPoint${tab}`} at={[-507, 46 - tab * TAB_STEP]} />
      ))}
      <node name="leftNode0">
        <Track name="track" />
      </node>
      <node name="leftNode1" active={false}>
        <ScrollList
          name="listTask"
          horizontal
          vertical={false}
          spacingX={10}
          render={calls<rivEvivEdavLayer>('onTaskListRender')}
          size={[884, 360]}
          at={[-45, -81]}
        >
          <TaskCard kind="weekly" />
        </ScrollList>
      </node>
      <node name="leftNode2" active={false}>
        {['calendar', 'trophy', 'task', 'crown'].map((icon, i) => (
          <TaskCard kind="challenge" name={`throw_item${i + 1}`} icon={icon} at={[-353 + i * 288, -81]} />
        ))}
      </node>
      <Showcase name="view_right" at={[527, -13]} />
      <BottomBar />
    </node>
    {TopBar()}
  </Layer>
);
