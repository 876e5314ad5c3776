/** What a transport needs of the socket under it: a WebSocket has it, and so has the desktop shell's relay. */
export interface LinkSocket {
  onopen: ((event: any) => void) | null;
  onclose: ((event: any) => void) | null;
  onerror: ((event: any) => void) | null;
  onmessage: ((event: any) => void) | null;
  send(packet: Uint8Array): void;
  close(): void;
}

type OpenWebSocket = (url: string, protocols?: string | string[], caFile?: string) => LinkSocket;

/** How this program opens a WebSocket. One that runs outside a browser puts its own way in place. */
export const webSockets: { open: OpenWebSocket } = {
  open(url, protocols, caFile) {
    // A browser leaves the certificate file aside; the phone apps' own engine takes it.
    const socket = Reflect.construct(WebSocket, [url, protocols, caFile]);
    socket.binaryType = 'arraybuffer';
    return socket;
  },
};
