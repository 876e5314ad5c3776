import { Row, Text } from '#kit';
import { LotusDialog } from '../tasks/frames';
import { HourLoginAward } from './hourLoginAward';

export default (
  <LotusDialog name="hourLoginAward" component={HourLoginAward} title="整点福利">
    <Row name="chests" spacing={60} at={[0, 20]} />
    <Text text="每天两个时段，按时登录即可领取金币" at={[0, -250]} />
  </LotusDialog>
);
