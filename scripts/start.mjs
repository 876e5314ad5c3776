import { installMissing } from './install.mjs';
import { host, startServers, tellAddress } from './servers.mjs';

installMissing();
const { build, preview } = await import('vite');
await build({ logLevel: 'warn' });
// They put the package's manifest into the build, which the client asks for as it starts.
await startServers('--client', 'dist');
tellAddress(await preview({ preview: { port: Number(process.env.PORT ?? 8080), host } }));
