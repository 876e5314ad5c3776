import { deployment } from '#framework/config/deployment';
import { ControllerChannel } from '#framework/events/controllerChannel';
import type { EventArgs } from '#framework/events/events';
import type { Reader } from '#framework/format/read';
import { Net } from '#framework/http/net';
import { UserData } from '#session/userData';
import { type Reply, replyWith } from './answers';

/**
 * Asks the activity host what the lobby shows of a feature, such as a red dot or the time that is left. Everything else
 * about the feature is still to be built.
 */
export abstract class ActivityClient<M extends EventArgs = EventArgs> extends ControllerChannel<M> {
  init(): void {
    this.clear();
  }

  /** The player's session goes along, so the address must reach no log. */
  protected ask<T>(path: string, fields: object, data: Reader<T>, answer: (reply: Reply<T>) => void): void {
    const query = { ssid: `{${UserData.ssid}}`, ...fields };
    Net.ajax.getByAllUrl(`${deployment.operations}/${path}`, query, (_error, reply) =>
      answer(replyWith(data)(reply)),
    );
  }
}
