import { ViewBase } from '#framework/views/viewBase';
import { Dialog } from '#kit';
import { GoldRecordsPanel, recordsDialog } from './GoldRecords';

/** Holds the player's games until his card has a page for them. */
export default (
  <Dialog {...recordsDialog} component={ViewBase}>
    <GoldRecordsPanel at={[0, -16]} />
  </Dialog>
);
