import { component } from '#engine';
import { Closable } from '#framework/views/closable';
import { Dialog, ScrollBox, Text } from '#kit';

const SECTIONS = {
  '【diz类别】':
    '每期免费版对所有玩家开放，解锁典藏版或豪华版可获得更丰厚的奖励。本期结束时仍未领取的奖励将会失效。',
  '【diz等级】': '完成每周任务和挑战任务可获得经验，等级提升后即可领取对应奖励。',
  '【diz经验上限】': '每周任务经验上限为30000，达到后本周任务不再获得经验。',
  '【任务类别】': '部分每周任务有完成次数限制。每周任务于每周一0:00刷新，上周的进度将被清空。',
};

const WIDTH = 820;

@component('rivEvivEdavRule')
class rivEvivEdavRule extends Closable {}

const Paragraph = ({ style, text }: { style: 'strong' | 'body' | 'quiet'; text: string }) => (
  <Text style={style} text={text} align="left" overflow="wrap" size={[WIDTH, 0]} />
);

export default (
  <Dialog name="rivEvivEdavRule" component={rivEvivEdavRule} title="玩法规则" size={[920, 600]}>
    <ScrollBox size={[WIDTH, 490]} at={[0, -14]}>
      {Object.entries(SECTIONS).map(([heading, text]) => [
        <Paragraph style="strong" text={heading} />,
        <Paragraph style="body" text={text} />,
      ])}
      <Paragraph style="quiet" text="在法律允许的范围内，本活动的解释权归平台所有。" />
    </ScrollBox>
  </Dialog>
);
