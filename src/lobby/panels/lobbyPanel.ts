import { Component } from '#engine';
import type { ControllerChannel } from '#framework/events/controllerChannel';
import type { EventArgs } from '#framework/events/events';

type Handlers<M extends EventArgs> = { [K in keyof M]?: (...data: M[K]) => void };

/** Messages on the UI bus that are not named like the method that they call. */
const named: Record<string, string> = { respUIInfo: 'updateShen', updateStoreInfo: 'onUpdateStoreInfo' };

/** A part of the lobby with entries to its features. */
export abstract class LobbyPanel extends Component {
  /** The messages of the UI bus that it takes. */
  protected get calls(): readonly string[] {
    return [];
  }

  checkIsInLobby(): boolean {
    return this.isValid;
  }

  onListens(message: string, ...args: unknown[]): void {
    if (!this.checkIsInLobby() || !this.calls.includes(message)) return;
    const methods = this as unknown as Record<string, (...args: unknown[]) => void>;
    methods[named[message] ?? message](...args);
  }

  /** Hears a controller, in place of the same panel of an earlier lobby. */
  protected follow<M extends EventArgs>(controller: ControllerChannel<M>, handlers: Handlers<M>): void {
    const hear = (message: keyof M & string, ...data: any[]) => {
      if (this.checkIsInLobby()) (handlers[message] as ((...data: any[]) => void) | undefined)?.(...data);
    };
    controller.onHandleMsgNew(hear, null, this.className);
  }
}
