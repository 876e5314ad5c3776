import { DetailCard } from '#games/common/views/detail/index';
import { PlayerInfoNewLayer } from './PlayerInfoNewLayer';

export default <DetailCard name="playerInfoNewLayer" component={PlayerInfoNewLayer} />;
