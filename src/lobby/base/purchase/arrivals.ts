import { ControllerChannel, type Follower } from '#framework/events/controllerChannel';
import { type Asker, keepAsking } from '#session/links/keepAsking';

class ArrivalChannel extends ControllerChannel<{ arrived: [] }> {
  readonly className = 'ArrivalChannel';
}

const channel = new ArrivalChannel();

/**
 * Asks again when something that was bought has arrived. The screen that has sold it may be closed by then, and this one
 * still offer it.
 */
export const onArrival = (owner: Follower & Asker, ask: () => void): void =>
  channel.follow(owner, { arrived: () => keepAsking(owner, ask) });

export const tellArrival = (): boolean => channel.HandleMsg('arrived');
