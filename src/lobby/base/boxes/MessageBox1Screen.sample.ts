import { sample } from '#gallery/sample';
import { MessageBoxLayer } from './messageBoxLayer';

export default sample('messageBox1', {
  show: ({ view }) => view(MessageBoxLayer).setContent('您太富有了，去高级房间和更厉害的玩家一起游戏吧！'),
});
