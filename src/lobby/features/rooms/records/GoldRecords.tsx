import {
  calls,
  Mask,
  type NodeProps,
  part,
  ScrollView,
  Sprite,
  Button as Tap,
  Toggle,
  ToggleGroup,
} from '#engine';
import { Button, Dialog, fading, Icon, Piece, Row, ScrollBox, Text } from '#kit';
import { recordLayer } from './recordLayer';
import { RecordLayerUC } from './recordLayerUC';
import { RecordNodeUC } from './recordNodeUC';

type Pair = [number, number];

/** The tabs of the usual games fit in side by side. */
const size: Pair = [880, 476];
const row: Pair = [size[0], 80];
const tab: Pair = [140, 60];
const GAP = 8;
/** Four rows, between the tabs and a line as high as them. */
const list: Pair = [size[0], 4 * (row[1] + GAP) - GAP];

const frames = { FrameWinLost: ['lost', 'won'].map(mark => `hall:res/texture/records/${mark}`) };

const GoldRecordRow = () => (
  <Piece art="cell" name="RecordItem" component={RecordNodeUC} frames={frames} size={row}>
    <Sprite name="LabelGame" size={[84, 67]} at={[-382, 1]} />
    <Text style="quiet" text="底分" anchor={[0, 0.5]} at={[-328, 0]} />
    <Text
      name="LabelBasescore"
      style="strong"
      size={[88, 36]}
      align="left"
      anchor={[0, 0.5]}
      at={[-278, 0]}
    />
    <Text name="LabelDate" style="quiet" fontSize={20} at={[-88, 0]} />
    <Sprite name="SpriteWinLost" size={[40, 40]} at={[44, 0]} />
    <Text name="LabelTotal" style="strong" size={[112, 36]} align="left" anchor={[0, 0.5]} at={[76, 0]} />
    <Button name="BtnUpRecord" size={[76, 60]} on={calls<RecordNodeUC>('onBtnUploadRecord')} at={[270, 0]}>
      <Icon icon="back" width={38} angle={-90} at={[0, 3]} />
    </Button>
    <Button
      name="BtnPlay"
      text="回放"
      size={[100, 60]}
      on={calls<RecordNodeUC>('onBtnPlayFupan')}
      at={[374, 0]}
    />
  </Piece>
);

interface Props {
  /** The row to which the view adds tabs. */
  tabs: NodeProps['children'];
  tabsName: string;
  /** What the tabs are copied from. */
  template: NodeProps['children'];
}

/** A row of tabs, and below it the games of the chosen one. */
const GoldRecords = ({ tabs, tabsName, template }: Props) => (
  <node size={size}>
    <ScrollView
      name="tabs"
      horizontal
      vertical={false}
      contentName={tabsName}
      size={[size[0], tab[1]]}
      at={[0, (size[1] - tab[1]) / 2]}
      with={[part(Mask)]}
    >
      {tabs}
    </ScrollView>
    <ScrollBox name="records" size={list} spacing={GAP} with={[fading]} />
    <Text
      name="NoRecordSign"
      style="quiet"
      fontSize={24}
      text="在高分场对局，会保留对局过程的录像哦~"
      at={[0, -56]}
    >
      <Icon icon="trophy" width={112} at={[0, 96]} />
    </Text>
    <Text style="quiet" text="最多保留50条" at={[0, -208]} />
    <Button
      name="BtnDownRecord"
      text="下载"
      size={[130, 60]}
      on={calls<RecordLayerUC>('onBtnDonwloadRecord')}
      at={[(size[0] - 130) / 2, -208]}
    />
    <node name="templates" active={false}>
      <GoldRecordRow />
      {template}
    </node>
  </node>
);

const binds = { RecordContent: 'content' };

/** A screen of its own. */
export const GoldRecordsDialog = () => (
  <Dialog name="recordLayerUC" title="对局录像" size={[960, 580]} component={RecordLayerUC} binds={binds}>
    <node at={[0, -16]}>
      <GoldRecords
        tabsName="BtnContent"
        tabs={<Row name="BtnContent" spacing={8} />}
        template={
          <Piece
            art="cell-on"
            name="BtnItem"
            size={tab}
            with={[part(Tap, { on: calls<RecordLayerUC>('selectLabel'), greys: false })]}
          >
            <Text style="strong" fontSize={24} size={[tab[0] - 16, 36]} />
          </Piece>
        }
      />
    </node>
  </Dialog>
);

/** A panel for another screen. */
export const GoldRecordsPanel = () => (
  <node name="recordLayer" component={recordLayer} binds={binds} size={size}>
    <GoldRecords
      tabsName="topToggleGroup"
      tabs={<Row name="topToggleGroup" spacing={8} with={[part(ToggleGroup)]} />}
      template={
        <Piece
          art="tab-off"
          name="gameToggle"
          size={tab}
          with={[part(Toggle, { on: calls<recordLayer>('selectLabel'), mark: 'Checkmark', greys: false })]}
        >
          <Text name="LabelUnSelect" style="strong" fontSize={24} size={[tab[0] - 16, 36]} />
          <Piece art="tab-on" name="Checkmark" size={tab}>
            <Text name="LabelSelect" style="title" outline="" fontSize={24} size={[tab[0] - 16, 36]} />
          </Piece>
        </Piece>
      }
    />
  </node>
);
