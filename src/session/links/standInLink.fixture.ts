import { connect } from '#net/connection/Connect';
import type { LinkSocket } from '#net/connection/linkSocket';
import { Socket } from '#net/connection/Socket';

/** Has the player logged in on a link that leads nowhere, and never ends. */
export function standInLink(): void {
  connect.socket = Object.assign(Socket.new('def'), { isLoggedIn: true, close: () => {} });
}

/** Leads nowhere, and says nothing by itself. */
export const silentSocket = (): LinkSocket => ({
  onopen: null,
  onclose: null,
  onerror: null,
  onmessage: null,
  send() {},
  close() {},
});
