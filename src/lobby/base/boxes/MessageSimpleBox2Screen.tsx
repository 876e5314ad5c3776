import { ToastScreen } from './ToastScreen';
import { MessageSimpleBox2 } from './toasts';

export default <ToastScreen name="messageSimpleBox2" component={MessageSimpleBox2} at={[0, 170]} />;
