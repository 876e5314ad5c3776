import { leftEntries } from '../entries';
import { LobbyPanel } from '../lobbyPanel';

/** The activities, each with a rule of its own that shows it. */
export abstract class LeftPanelView extends LobbyPanel {
  protected entries() {
    return leftEntries;
  }

  override hears() {
    return {
      ...this.eventsOf(this.entries()),
      showLeftIcon: (name: string): void => this.tile(name)?.show(),
    };
  }
}
