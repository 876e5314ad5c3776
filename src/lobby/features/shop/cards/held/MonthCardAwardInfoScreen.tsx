import { Dialog, ScrollBox, Text } from '#kit';
import { COLUMNS, MonthCardAwardInfo, ROW_WIDTH } from './monthCardAwardInfo';

const Heading = ({ text, x }: { text: string; x: number }) => (
  <Text style="heading" fontSize={26} text={text} at={[x, 232]} />
);

export default (
  <Dialog name="monthCardAwardInfo" component={MonthCardAwardInfo} title="领奖记录" size={[920, 600]}>
    <Heading text="奖励时间" x={COLUMNS.day} />
    <Heading text="登录奖励" x={COLUMNS.login} />
    <Heading text="任务奖励" x={COLUMNS.task} />
    <ScrollBox name="days" size={[ROW_WIDTH, 476]} spacing={8} at={[0, -36]} />
  </Dialog>
);
