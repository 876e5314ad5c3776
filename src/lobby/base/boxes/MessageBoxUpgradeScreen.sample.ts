import { sample } from '#gallery/sample';
import { MessageBoxUpgrade } from './messageBoxUpgrade';

export default sample('messageBoxUpgrade', {
  show: ({ view }) =>
    view(MessageBoxUpgrade).setContent('账号升级成功，请牢记您的新账号和密码。', 'hu100268', 'Lotus8842'),
});
