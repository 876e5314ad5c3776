/*
 * Places `MessageBox1` without props, so nothing is customised here.
 */
import { MessageBox1 } from '#lobby/boxes/index';

export default <MessageBox1 />;
