import { sample } from '#gallery/sample';
import { MessageSimpleBox } from './toasts';

export default sample('messageSimpleBox', {
  wait: 500,
  show: ({ view }) => view(MessageSimpleBox).setContent('游戏开始下载，请稍后...'),
});
