import { sample } from '#gallery/sample';
import { MessageBoxLayer } from './messageBoxLayer';

export default sample('messageBox3', {
  show: ({ view }) => view(MessageBoxLayer).setContent('您的金币不足，进入该房间需要6万金币。'),
});
