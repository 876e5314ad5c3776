/*
 * Sets up a `ToastScreen` around `MessageSimpleBox`, without an explicit position.
 */
import { MessageSimpleBox, ToastScreen } from '#lobby/boxes/index';

export default <ToastScreen name="messageSimpleBox" component={MessageSimpleBox} />;
