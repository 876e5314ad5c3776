import { BoxRoomPage } from './BoxRoomPage';
import { BoxRoomLayer } from './boxRoomLayer';

export default <BoxRoomPage view={BoxRoomLayer} />;
