import { NoticeBox } from './MessageBox';

export default <NoticeBox name="messageBox1" />;
