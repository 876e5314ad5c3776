import { installMissing } from './install.mjs';
import { host, startServers, tellAddresses } from './servers.mjs';

installMissing();
const { createServer } = await import('vite');
await startServers();
const server = await createServer({ server: { port: Number(process.env.PORT ?? 5173), host } });
tellAddresses(await server.listen());
