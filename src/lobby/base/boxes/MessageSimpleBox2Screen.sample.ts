import { sample } from '#gallery/sample';
import { MessageSimpleBox2 } from './toasts';

export default sample('messageSimpleBox2', {
  wait: 500,
  show: ({ view }) => view(MessageSimpleBox2).setContent('房间号不存在'),
});
