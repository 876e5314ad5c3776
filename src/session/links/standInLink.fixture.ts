import { connect } from '#net/connection/Connect';
import { Socket } from '#net/connection/Socket';

/** Has the player logged in on a link that leads nowhere, and never ends. */
export function standInLink(): void {
  connect.socket = Object.assign(Socket.new('def'), { isLoggedIn: true, close: () => {} });
}
