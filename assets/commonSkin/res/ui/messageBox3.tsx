/*
 * Look and behaviour come entirely from `MessageBox3`, which gets no props.
 */
import { MessageBox3 } from '#lobby/boxes/index';

export default <MessageBox3 />;
