import { DetailCard } from '#games/common/views/detail/index';
import { Text } from '#kit';
import { PlayerInfoPanel } from './PlayerInfoPanel';

export default (
  <DetailCard name="playerInfoPanel" component={PlayerInfoPanel}>
    <node name="auditionNode" at={[204, 142]}>
      <Text style="quiet" fontSize={20} text="海选积分" at={[0, 14]} />
      <Text name="auditionScore" style="amount" fontSize={22} size={[76, 28]} at={[0, -13]} />
    </node>
  </DetailCard>
);
