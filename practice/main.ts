/*
 * Reads flags and environment variables, opens the store if a file was named, and builds the one
 * World that startServers then serves. The foreseen failures (a bad number, a store that won't
 * open, a taken port) end with exit code 1, and other errors from the start are thrown on. A
 * parent process hears "ready" once the servers run, and "offered" after each folder it sends.
 */
import { parseArgs } from 'node:util';
import { optionsIn } from './gateway/options';
import { openStore } from './gateway/store/openStore';
import { NotSaved, type Store } from './gateway/store/Store';
import { World } from './gateway/World';
import { ownAddress } from './ownAddress';
import { openTo } from './serveHttp';
import { startServers } from './startServers';
import { offerClient } from './update/offerClient';

const { values: given } = parseArgs({
  options: {
    /** Where the players are kept; without it they are forgotten at the end. */
    file: { type: 'string' },
    'free-ports': { type: 'boolean' },
    /** Where they listen; 0.0.0.0 is all of the machine's addresses. */
    host: { type: 'string' },
  },
});

function numberIn(name: string): number | undefined {
  const text = process.env[name];
  // An empty variable counts as unset, while "0" is a non-empty text and comes through as the
  // number 0.
  if (!text) return;
  // Text such as "abc" becomes NaN, and NaN >= 0 is false, so it ends in the same message as -1.
  if (Number(text) >= 0) return Number(text);
  console.error(`${name} has to be a number from 0 upwards, not "${text}".`);
  process.exit(1);
}

// "disconnect": whoever started the servers was killed. They must not stay behind and hold their ports.
for (const end of ['SIGINT', 'SIGTERM', 'SIGHUP', 'disconnect']) process.on(end, () => process.exit());

function storeIn(file: string): Store {
  try {
    return openStore(file);
  } catch (error) {
    const { message } = error as Error;
    console.error(
      /locked/.test(message)
        ? `Other local servers use the players in ${file}. Are they running already?`
        : `The players can't be kept in ${file}: ${message}. WORLD_FILE names another place.`,
    );
    process.exit(1);
  }
}

if (given.host) openTo(given.host, given.host === '0.0.0.0' ? await ownAddress() : given.host);
const store = given.file ? storeIn(given.file) : undefined;
// The signal handlers call process.exit(), which fires this event too, so the store is also closed
// on Ctrl+C. Node waits for nothing asynchronous here.
process.on('exit', () => store?.close());
const world = new World({
  store,
  seed: numberIn('SEED'),
  pace: numberIn('PACE'),
  options: optionsIn(process.env),
});

try {
  const { updates, urls } = await startServers(world, given['free-ports']);
  process.on('message', (folder: string) => {
    offerClient(updates, folder);
    // A message can only come over the channel to a parent, so send exists here. At "ready" it may
    // be missing, as when started from a terminal.
    process.send!('offered');
  });
  const lines = Object.entries(urls).map(([name, url]) => `  ${name.padEnd(10)}${url}`);
  console.info(['\nThe local servers:', ...lines].join('\n'));
  process.send?.('ready');
} catch (error) {
  // The store has said why.
  if (error instanceof NotSaved) process.exit(1);
  const { code, port } = error as { code?: string; port?: number };
  if (code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken, so the local servers can't start. Are they running already?`);
  process.exit(1);
}
