import { ViewBase } from '#framework/views/viewBase';
import { Dialog } from '#kit';
import { GoldRecordsPanel } from '#lobby/rooms/records/index';

/** Holds the player's games until his card has a page for them. */
export default (
  <Dialog name="recordLayerUC" component={ViewBase} title="战绩" size={[860, 580]}>
    <GoldRecordsPanel at={[0, -16]} />
  </Dialog>
);
