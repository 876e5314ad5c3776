import { startServers } from './startServers';

try {
  const { urls } = await startServers();
  console.log('\nThe local servers:');
  for (const [name, url] of Object.entries(urls)) console.log(`  ${name.padEnd(10)}${url}`);
} catch (error) {
  const { code, port } = error as { code?: string; port?: number };
  if (code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken, so the local servers can't start. Are they running already?`);
  process.exit(1);
}
