import { fillRooms } from '#gallery/rooms';
import { type Stage, sample } from '#gallery/sample';
import { Feedback } from './feedback';

const time = '2024-05-01 18:30:00';
const message = '昨天晚上在高级场打到一半掉线了，重新进来以后金币少了两万，麻烦帮我查一下这一局的记录。';
const entries = [
  { id: 4, status: 2, time, message, evaluation: 0, evaluation2: -1 },
  { id: 3, status: 1, time, message, evaluation: 1, evaluation2: -1 },
  { id: 2, status: 1, time, message: '希望增加宁波话配音', evaluation: 0, evaluation2: 1 },
  { id: 1, status: 1, time, message: '签到奖励没有到账', evaluation: 0, evaluation2: 0 },
];
const lines = [
  { numid: 100268, adddate: time, message },
  { numid: 0, adddate: time, message: '非常抱歉影响了您的牌局！故障已转交技术人员，核实后会通过邮件补偿。' },
  { numid: 100268, adddate: time, message: '好的，谢谢' },
];

const feedback = (show: (screen: Feedback, stage: Stage) => unknown, intended?: RegExp[]) =>
  sample('feedback', { before: fillRooms, show: stage => show(stage.view(Feedback), stage), intended });

export default feedback(screen => screen.showRead(true));

export const choosing = feedback(
  (screen, { tap }) => {
    screen.setContactServicePanelData(5, 1);
    return tap('充值问题');
  },
  [/overlaps/],
);

export const list = feedback((screen, { tap }) => {
  screen.myFeedbackPanel.initData(entries);
  return tap('我的反馈');
});

export const conversation = feedback(async (screen, { tap }) => {
  await tap('我的反馈');
  screen.myFeedbackPanel.takeConversation(entries[1], lines);
});

export const phone = feedback((_, { tap }) => tap('客服电话'));

export const coupons = feedback(screen => {
  screen.tabs[3].node.active = screen.tabs[3].isChecked = true;
});
