import { calls } from '#engine';
import { Button, fill } from '#kit';
import { OWN_SEAT } from '../../model/table/Seating';
import { ContinueButtons } from '../between/ContinueButtons';
import { SeatFrame } from '../cards/SeatFrame';
import { BetweenHands } from './BetweenHands';
import { ButtonLayer } from './ButtonLayer';
import { HostButtons } from './HostButtons';
import { PlayBar } from './PlayBar';
import { SideGroup } from './sidePieces';

const ROW = -102;
const SIZE: [number, number] = [176, 76];

// The own clock stands in the gap at x -99.

const Bar = () => (
  <node name="dealBtnLayer" component={PlayBar} at={[0, ROW]} active={false}>
    <Button name="btnPass" text="不出" on={calls<PlayBar>('onPassCB')} size={SIZE} at={[-254, 0]} />
    <Button name="btnTip" text="提示" on={calls<PlayBar>('onTipCB')} size={SIZE} at={[56, 0]} />
    <Button
      name="btnOutCard"
      kind="gold"
      text="出牌"
      on={calls<PlayBar>('onOutCB')}
      size={SIZE}
      at={[256, 0]}
    />
    <Button
      name="chaodiBtn"
      kind="red"
      text="抄底"
      on={calls<PlayBar>('onChaodiCB')}
      size={[150, 56]}
      at={[256, 70]}
      active={false}
    />
  </node>
);

const Between = () => (
  <node name="midLayer" component={BetweenHands} at={[0, ROW]}>
    <Button
      name="resultBtn"
      text="结 算"
      on={calls<BetweenHands>('onBtnResultCB')}
      size={SIZE}
      at={[-254, 0]}
      active={false}
    />
    <ContinueButtons at={[80, 0]} scale={0.88} />
    <Button
      name="startBtn"
      kind="gold"
      text="开始"
      on={calls<BetweenHands>('onStartBtn')}
      size={SIZE}
      at={[56, 0]}
      active={false}
    />
  </node>
);

const Host = () => (
  <node name="hostButtons" component={HostButtons} at={[282, ROW]}>
    <Button
      name="copyBtn"
      text="复制房间号"
      on={calls<HostButtons>('onCopyBtn')}
      size={[228, 76]}
      active={false}
    />
    <Button
      name="shareBtn"
      text="邀请好友"
      on={calls<HostButtons>('onShareBtn')}
      size={[228, 76]}
      active={false}
    />
  </node>
);

export default (
  <node name="buttonLayer" component={ButtonLayer} with={[fill]}>
    <SeatFrame seat={OWN_SEAT}>
      <Bar />
      <Between />
      <Host />
    </SeatFrame>
    <SideGroup />
  </node>
);
