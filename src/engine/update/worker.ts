import { host, setHost } from '../host/host';
import { isWhole, MANIFEST } from './manifest';
import { PageFiles } from './pageFiles';
import { findFile, setSearchPaths } from './searchPaths';

/*
 * Stands between a page that plays a phone app and the server with the app's package, as the engine of a phone stands
 * before its files: what a finished update holds comes from there.
 */

interface Opening extends Event {
  request: Request;
  clientId: string;
  respondWith(answer: Promise<Response>): void;
}

interface Worker {
  location: Location;
  registration: { scope: string };
  clients: { get(id: string): Promise<{ url: string } | undefined> };
  skipWaiting(): void;
  addEventListener(type: 'install', listener: () => void): void;
  addEventListener(type: 'fetch', listener: (event: Opening) => void): void;
}

const worker = globalThis as unknown as Worker;
/** Only pages with this query play the app; any other gets what the server has. */
const query = new URL(worker.location.href).searchParams.get('for');

const types: Record<string, string> = {
  html: 'text/html',
  js: 'text/javascript',
  json: 'application/json',
  css: 'text/css',
  svg: 'image/svg+xml',
};

worker.addEventListener('install', () => worker.skipWaiting());
worker.addEventListener('fetch', event => {
  const { request } = event;
  if (request.method === 'GET' && request.url.startsWith(worker.registration.scope))
    event.respondWith(answer(event));
});

let updates: Promise<void> | null = null;

async function answer({ request, clientId }: Opening): Promise<Response> {
  const isOpening = request.mode === 'navigate';
  const page = isOpening ? request.url : (await worker.clients.get(clientId))?.url;
  if (!page || new URL(page).search !== query) return fetch(request);
  // A page goes on with the version that it was opened with.
  if (isOpening || !updates) updates = findUpdates().catch(error => console.error(error));
  await updates;
  const { pathname } = new URL(request.url);
  const name = pathname.slice(new URL(worker.registration.scope).pathname.length) || 'index.html';
  const data = host.files?.read(findFile(name) ?? '');
  const type = types[name.slice(name.lastIndexOf('.') + 1)] ?? '';
  return data ? new Response(data as BodyInit, { headers: { 'content-type': type } }) : fetch(request);
}

/** Code runs only as its manifest describes it. With one wrong file all of an update is left out. */
async function findUpdates(): Promise<void> {
  const files = await PageFiles.open();
  const manifests = files.list(files.writablePath).filter(path => path.endsWith(`/${MANIFEST}`));
  setHost({ files });
  setSearchPaths(manifests.map(path => path.slice(0, -MANIFEST.length)).filter(isWhole));
}
