/*
 * Places `MessageBox2` as it stands, with no props.
 */
import { MessageBox2 } from '#lobby/boxes/index';

export default <MessageBox2 />;
