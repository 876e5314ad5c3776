import { fork } from 'node:child_process';
import { once } from 'node:events';
import { installMissing } from './install.mjs';

installMissing();
const { build, preview } = await import('vite');
await build({ logLevel: 'warn' });

const file = process.env.WORLD_FILE ?? '.practice/world.db';
// Forked, the servers notice when this process is killed, and end with it.
const servers = fork('practice/main.ts', ['--file', file, '--client', 'dist'], {
  execArgv: ['--import', 'tsx'],
});
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
process.on('exit', () => servers.kill());
servers.on('exit', code => {
  console.error('The local servers have ended, and the client with them.');
  process.exit(code ?? 1);
});
// They put the package's manifest into the build, which the client asks for as it starts.
await once(servers, 'message');

const port = Number(process.env.PORT ?? 8080);
const site = await preview({ preview: { port, host: process.env.HOST ?? '127.0.0.1' } });
console.log(`\nThe client is ready: ${site.resolvedUrls.local[0]}\nCtrl+C ends it.`);
