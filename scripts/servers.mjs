import { fork } from 'node:child_process';
import { once } from 'node:events';
import { networkInterfaces } from 'node:os';

/** The machine's address in its network. */
const ownAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

const { HOST, WORLD_FILE = '.practice/world.db' } = process.env;

/** Where the page and its servers are: `HOST` opens both to other devices, and 0.0.0.0 stands for the usual address. */
export const host = (HOST === '0.0.0.0' ? ownAddress() : HOST) || '127.0.0.1';

/** Runs the local servers for as long as this process. */
export async function startServers(...options) {
  // Forked, they notice when this process is killed, and end with it.
  const servers = fork('practice/main.ts', ['--file', WORLD_FILE, '--host', host, ...options], {
    execArgv: ['--import', 'tsx'],
  });
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
  process.on('exit', () => servers.kill());
  servers.on('exit', code => {
    console.error('The local servers have ended, and the client with them.');
    process.exit(code ?? 1);
  });
  await once(servers, 'message');
}

export function tellAddress({ resolvedUrls: { local, network } }) {
  console.log(`\nThe client is ready: ${[...local, ...network][0]}\nCtrl+C ends it.`);
}
