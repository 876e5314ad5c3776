import { BoxRoomPage } from './BoxRoomPage';
import { BoxRoomLayer_commonSkin } from './boxRoomLayer';

export default <BoxRoomPage view={BoxRoomLayer_commonSkin} />;
