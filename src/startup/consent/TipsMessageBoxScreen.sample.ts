import { sample } from '#gallery/sample';
import { tipsMessageBox } from './tipsMessageBox';

export default sample('tipsMessageBox', {
  show: ({ view }) =>
    view(tipsMessageBox).setContent(
      '尊敬的用户，您需要详细阅读并同意<color=#F48815>《隐私权政策》</color>和<color=#F48815>《用户协议》</color>，才可进入游戏哦，拒绝后将无法进入游戏。',
    ),
});
