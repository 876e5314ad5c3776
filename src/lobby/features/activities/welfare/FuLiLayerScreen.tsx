import { Grid, ScrollBox } from '#kit';
import { LotusDialog } from '../tasks/frames';
import { FuLiLayer } from './fuLiLayer';

export default (
  <LotusDialog name="fuLiLayer" component={FuLiLayer} title="福利中心">
    <ScrollBox size={[912, 554]} at={[0, -14]}>
      <Grid name="shelf" columns={4} size={[912, 554]} />
    </ScrollBox>
  </LotusDialog>
);
