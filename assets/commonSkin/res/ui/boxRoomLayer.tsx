/*
 * Hands the common-skin view to `BoxRoomPage`, which the hall variant uses too.
 */
import { BoxRoomLayer_commonSkin, BoxRoomPage } from '#lobby/rooms/private/index';

export default <BoxRoomPage view={BoxRoomLayer_commonSkin} />;
