import { sample } from '#gallery/sample';
import { ageNotice } from '#startup/login/notices';
import { MessageBoxSpecial } from './messageBoxSpecial';

export default sample('messageBoxSpecial', {
  show: ({ view }) =>
    view(MessageBoxSpecial).setContent('您可以重置比赛积分，重置后将回到10000积分！', {
      leftType: 2,
      leftTxt: '继续游戏',
      rightType: 1,
      rightTxt: '马上重置',
      checkBox: 'SAMPLE',
      checkBoxTxt: '我不需要重置比赛积分，不再提示',
    }),
});

export const scrolling = sample('messageBoxSpecial', {
  show: ({ view }) => view(MessageBoxSpecial).setContent(ageNotice.text, { ...ageNotice, scrollText: true }),
});
