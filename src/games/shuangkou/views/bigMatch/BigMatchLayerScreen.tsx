import { calls } from '#engine';
import { Dialog, fill, Text } from '#kit';
import { Corner } from '../Corner';
import { BigMatchLayer } from './BigMatchLayer';
import { FinishedPanel } from './FinishedPanel';
import { Plate } from './Plate';
import { SlideTip } from './SlideTip';

const COLUMNS = ['局数', '结果', '加成', '结算积分'];

/** The match tells of no single hands, so the list stays empty. */
const RecordPanel = () => (
  <Dialog
    name="recordPanel"
    title="对局详情"
    size={[720, 440]}
    close={calls<BigMatchLayer>('onBtnCloseRecord')}
    active={false}
  >
    {COLUMNS.map((text, i) => (
      <Text style="heading" fontSize={26} text={text} at={[160 * i - 240, 140]} />
    ))}
    <Text style="quiet" fontSize={26} text="暂无记录" at={[0, -30]} />
  </Dialog>
);

export default (
  <node name="bigMatchLayer" component={BigMatchLayer} with={[fill]}>
    <Corner x="left" y="top">
      <Plate at={[-559, 186]} />
    </Corner>
    <Corner x="right" y="top">
      <SlideTip y={212} />
    </Corner>
    <FinishedPanel />
    <RecordPanel />
  </node>
);
