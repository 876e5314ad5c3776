import { WebSocket } from 'ws';
import type { webSockets } from '#net/connection/linkSocket';

/** For `webSockets.open` of a client that runs in Node.js: a test, or a player without a screen. */
export const openNodeWebSocket: typeof webSockets.open = (url, protocols) => {
  const socket = new WebSocket(url, protocols);
  socket.binaryType = 'arraybuffer';
  // The transport stops listening when it leaves a socket; an error that nobody hears would end the process.
  socket.on('error', () => {});
  return socket;
};
