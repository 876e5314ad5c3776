import { ToastScreen } from './ToastScreen';
import { MessageSimpleBox } from './toasts';

export default <ToastScreen name="messageSimpleBox" component={MessageSimpleBox} />;
