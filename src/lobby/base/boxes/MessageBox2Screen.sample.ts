import { sample } from '#gallery/sample';
import { MessageBoxLayer } from './messageBoxLayer';

export default sample('messageBox2', {
  show: ({ view }) => view(MessageBoxLayer).setContent('客官真的要走吗？'),
});
