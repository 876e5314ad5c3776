import { sample } from '#gallery/sample';
import { answerWith } from './board.fixture';

const page = (tab: string) =>
  sample('shuangKouHelpLayer', {
    before: () =>
      answerWith({
        getpersonalinfo: { name: '林小湖', mobile: '13800000000', addr: '浙江省,杭州市,湖滨路1号' },
      }),
    show: ({ tap }) => tap(tab),
  });

export default sample('shuangKouHelpLayer', {});
export const rules = page('比赛规则');
export const prizes = page('参赛奖励');
export const registration = page('信息登记');
