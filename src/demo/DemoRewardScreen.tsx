/*
 * Lays a reward over a dimmed screen, with three lit cells in a row. The button has no `at`: Edges
 * keeps it 64 from the bottom and centred. It only closes the layer and hands out nothing.
 */
import { calls, Edges, part } from '#engine';
import { Button, Icon, Layer, Piece, RewardCell, Row, TitlePlate } from '#kit';
import { DemoView } from './demoView';

export default (
  <Layer name="demoReward" component={DemoView} dim={0.84}>
    <Piece art="rays" size={[860, 860]} at={[0, 25]} />
    <Icon icon="gift" width={150} at={[0, 168]} />
    <TitlePlate text="恭喜获得" fontSize={42} size={[460, 84]} at={[0, 125]} />
    <Row spacing={24} at={[0, -63]}>
      <RewardCell lit picture="icon-coin" text="金币" amount="×8,000" />
      <RewardCell lit picture="icon-diamond" text="钻石" amount="×20" />
      <RewardCell lit picture="icon-ticket" text="参赛券" amount="×2" />
    </Row>
    <Button
      kind="gold"
      text="开心收下"
      size={[300, 92]}
      on={calls<DemoView>('onBtnClose')}
      with={[part(Edges, { bottom: 64, horizontalCenter: 0 })]}
    />
  </Layer>
);
