import { fork } from 'node:child_process';
import { once } from 'node:events';

const { HOST, WORLD_FILE = '.practice/world.db' } = process.env;

/** Where the page and its servers listen: `HOST` opens both to other devices, and 0.0.0.0 is every address. */
export const host = HOST || '127.0.0.1';

/** Runs the local servers for as long as this process. */
export async function startServers() {
  // Forked, they notice when this process is killed, and end with it.
  const servers = fork('practice/main.ts', ['--file', WORLD_FILE, '--host', host], {
    execArgv: ['--import', 'tsx'],
  });
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
  process.on('exit', () => servers.kill());
  servers.on('exit', code => {
    console.error('The local servers have ended, and the client with them.');
    process.exit(code ?? 1);
  });
  await once(servers, 'message');
  return {
    /** Has them offer a built client as an update. */
    async offer(folder) {
      servers.send(folder);
      await once(servers, 'message');
    },
  };
}

export function tellAddresses({ resolvedUrls: { local, network } }) {
  const lines = [...local, ...network].map(url => `  ${url}`);
  console.log(['\nThe client is ready:', ...lines, 'Ctrl+C ends it.'].join('\n'));
}
