import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { dirname, join } from 'node:path';
import { text } from 'node:stream/consumers';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, it } from 'vitest';

const root = join(import.meta.dirname, '..');
const SECRET = 'nobody else may read this';
const IN_BASE64 = Buffer.from(SECRET).toString('base64').slice(0, -4);

/** Where the players lie, or `WORLD_FILE` may put them, and what else tells of other servers. */
const secrets = ['.practice/test.db', 'test.db', 'settings/test.json', '.test.js'].map(name =>
  name.replace('test', `test-${process.pid}`),
);

let server: ViteDevServer;

beforeAll(async () => {
  for (const file of secrets) {
    mkdirSync(dirname(join(root, file)), { recursive: true });
    writeFileSync(join(root, file), `"${SECRET}"`);
  }
  server = await createServer({
    root,
    logLevel: 'silent',
    server: { port: 0, host: '127.0.0.1', hmr: false, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  await server.listen();
});

afterAll(async () => {
  await server?.close();
  for (const file of secrets) rmSync(join(root, file), { force: true });
});

/** Sends the path as it stands, which `fetch` would tidy up. */
const ask = (path: string) =>
  new Promise<string>((done, fail) => {
    const { port } = server.httpServer!.address() as AddressInfo;
    const question = request({ host: '127.0.0.1', port, path }, answer => text(answer).then(done, fail));
    question.on('error', fail).end();
  });

const encoded = (path: string) =>
  path.replace(/[^/]/g, letter => `%${letter.charCodeAt(0).toString(16).padStart(2, '0')}`);

const forms: Record<string, (file: string) => string> = {
  'by their names': file => `/${file}`,
  encoded: file => `/${encoded(file)}`,
  'encoded twice': file => `/${encoded(file).replaceAll('%', '%25')}`,
  'from among the sources': file => `/src/../${file}`,
  'from there, encoded': file => `/src/%2e%2e%2f${file}`,
  'from the root of the disk': file => `/@fs${root}/${file}`,
  'from that root, encoded': file => `/@fs${encoded(`${root}/${file}`)}`,
  'as modules': file => `/@id/${root}/${file}`,
  'after two slashes': file => `//${file}`,
};

const queries = ['', '?import', '?raw', '?url&inline', '?worker_file&type=module'];

it.each(Object.entries(forms))('hands out no secrets that are asked for %s', async (_, form) => {
  const paths = secrets.flatMap(file => queries.map(query => form(file) + query));
  const answers = await Promise.all(paths.map(ask));
  const tells = (answer: string) => answer.includes(SECRET) || answer.includes(IN_BASE64);
  expect(paths.filter((_, i) => tells(answers[i]))).toEqual([]);
});

it('hands out the client', async () => {
  for (const path of ['/', '/src/main.ts', '/practice/hosts/page.ts', '/gallery/'])
    expect(await ask(path)).toMatch(/import|<script/);
});
