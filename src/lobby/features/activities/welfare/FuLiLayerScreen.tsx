import { Grid, ScrollBox } from '#kit';
import { LotusDialog } from '../tasks/frames';
import { FuLiLayer } from './fuLiLayer';

export default (
  <LotusDialog name="fuLiLayer" component={FuLiLayer} title="福利中心">
    <ScrollBox size={[960, 554]} at={[0, -14]}>
      <Grid name="shelf" columns={4} size={[960, 554]} alignX="center" />
    </ScrollBox>
  </LotusDialog>
);
