import { bottomEntries } from '../entries';
import { QuickStart } from './quickStart';

/** The entries to the large features, beside the quick start. */
export abstract class BottomPanelView extends QuickStart {
  protected entries() {
    return bottomEntries(this.isCollection);
  }

  override hears() {
    return {
      ...this.eventsOf(this.entries()),
      quickStartGame: this.quickStartGame.bind(this),
      updateQuickStartTxt: this.updateQuickStartTxt.bind(this),
      onUpdateSR: this.onUpdateSR.bind(this),
    };
  }
}
