import './quiet';

import { startServers } from './startServers';
import { offerClient } from './update/offerClient';

try {
  const { updates, urls } = await startServers();
  offerClient(updates, 'dist');
  console.info('\nThe local servers:');
  for (const [name, url] of Object.entries(urls)) console.info(`  ${name.padEnd(10)}${url}`);
} catch (error) {
  const { code, port } = error as { code?: string; port?: number };
  if (code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken, so the local servers can't start. Are they running already?`);
  process.exit(1);
}
