/*
 * Uses `ToastScreen` for the second simple box, placed at an offset of [0, 170].
 */
import { MessageSimpleBox2, ToastScreen } from '#lobby/boxes/index';

export default <ToastScreen name="messageSimpleBox2" component={MessageSimpleBox2} at={[0, 170]} />;
