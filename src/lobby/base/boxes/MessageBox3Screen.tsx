import { NoticeBox } from './MessageBox';

/** The player lacks the coins for a room. */
export default <NoticeBox name="messageBox3" />;
