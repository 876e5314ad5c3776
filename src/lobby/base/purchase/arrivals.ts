import { ControllerChannel, type Follower } from '#framework/events/controllerChannel';
import { type Asker, keepAsking } from '#session/links/keepAsking';

class ArrivalChannel extends ControllerChannel<{ arrived: [] }> {
  readonly className = 'ArrivalChannel';
}

const channel = new ArrivalChannel();

/**
 * Asks again when goods or a gift have arrived. The screen that has sold them may be closed by then, and this one still
 * offer them.
 */
export const onArrival = (owner: Follower & Asker, ask: () => void): void =>
  channel.follow(owner, { arrived: () => keepAsking(owner, ask) });

export const tellArrival = (): boolean => channel.HandleMsg('arrived');
