/*
 * Gives `BoxRoomPage` the plain hall view; the common skin passes another.
 */
import { BoxRoomLayer, BoxRoomPage } from '#lobby/rooms/private/index';

export default <BoxRoomPage view={BoxRoomLayer} />;
