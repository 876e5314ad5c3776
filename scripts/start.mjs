import { installMissing } from './install.mjs';
import { host, startServers, tellAddresses } from './servers.mjs';

installMissing();
const { build, preview } = await import('vite');
// They start first: where others run already, the build in use stays as it is.
const servers = await startServers();
await build({ logLevel: 'warn' });
// They put the package's manifest into the build, which the client asks for as it starts.
await servers.offer('dist');
tellAddresses(await preview({ preview: { port: Number(process.env.PORT ?? 8080), host } }));
