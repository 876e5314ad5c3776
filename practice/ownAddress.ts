import { createSocket } from 'node:dgram';

const ANYWHERE = '198.51.100.1';

/** The address under which other devices find this machine: the one from which it would write to them. */
export const ownAddress = (): Promise<string> =>
  new Promise(found => {
    const socket = createSocket('udp4');
    // Nothing is sent. Without a network it is an error.
    socket.connect(9, ANYWHERE, (error?: Error) => {
      found(error ? '127.0.0.1' : socket.address().address);
      socket.close();
    });
  });
