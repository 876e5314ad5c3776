import { ControllerChannel, type Follower } from '#framework/events/controllerChannel';
import { type Asker, keepAsking } from '#session/links/keepAsking';
import { eachDay } from '#session/newDay';

class ArrivalChannel extends ControllerChannel<{ arrived: [] }> {
  readonly className = 'ArrivalChannel';
}

const channel = new ArrivalChannel();

/**
 * Asks again when goods or a gift have arrived. The screen that has sold them may be closed by then, and this one still
 * offer them, or count them among its tasks.
 */
export const onArrival = (owner: Follower & Asker, ask: () => void): void =>
  channel.follow(owner, { arrived: () => keepAsking(owner, ask) });

/** Asks now, and again with each arrival and each new day. */
export function keepFresh(owner: Follower & Asker, ask: () => void): void {
  eachDay(owner, ask);
  onArrival(owner, ask);
}

export const tellArrival = (): boolean => channel.HandleMsg('arrived');
