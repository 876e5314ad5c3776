import { once } from 'node:events';
import { request } from 'node:http';
import { connect } from 'node:net';
import { networkInterfaces } from 'node:os';
import { expect, it, onTestFinished } from 'vitest';
import { Content, type HttpService, openTo, serveHttp } from './serveHttp';

/** The page of another machine. */
const PHONES_PAGE = 'http://192.168.1.20:8080';

/** Gives the status of the answer to a page of that origin, "unreadable" where its browser keeps the answer from it. */
const askAt = (url: string) => (method: string, origin?: string) =>
  new Promise(answered =>
    request(url, { method, headers: origin ? { origin } : {} }, ({ statusCode, headers }) =>
      answered(statusCode === 200 && !headers['access-control-allow-origin'] ? 'unreadable' : statusCode),
    ).end(),
  );

async function startServer(answer: HttpService, largestBody?: number) {
  const server = await serveHttp(answer, 0, undefined, largestBody);
  onTestFinished(server.close);
  return server;
}

async function serve(answer: HttpService, largestBody?: number) {
  const { url } = await startServer(answer, largestBody);
  return (body: BodyInit) => fetch(url, { method: 'POST', body });
}

it('goes on after a question that it can not read', async () => {
  const post = await serve(({ body }) => JSON.parse(body.toString()));
  const ask = async (body: string) => (await post(body)).status;
  expect([await ask('{"a":'), await ask('{"a":1}'), await ask('404')]).toEqual([400, 200, 404]);
});

it('takes and gives bytes with their type, up to its limit', async () => {
  const picture = Uint8Array.of(0x89, 0xff, 0, 0xc3);
  const post = await serve(({ body, type }) => new Content(type, body), picture.length);
  const echo = await post(new Blob([picture], { type: 'image/png' }));
  expect([echo.headers.get('content-type'), new Uint8Array(await echo.arrayBuffer())]).toEqual([
    'image/png',
    picture,
  ]);
  expect((await post(new Uint8Array(picture.length + 1))).status).toBe(413);
});

it('gives up on a connection that asks on without waiting for its answers', async () => {
  let answered = 0;
  const { url } = await startServer(() => `${answered++}`);
  const { hostname, port } = new URL(url);
  const connection = connect(Number(port), hostname).on('error', () => {});
  connection.write('GET / HTTP/1.1\r\nhost: here\r\n\r\n'.repeat(1000));
  await once(connection.resume(), 'close');
  expect(answered).toBeLessThan(10);
  expect(await (await fetch(url)).text()).toBe(`${answered - 1}`);
});

it('does nothing for the pages of other sites', async () => {
  const done: string[] = [];
  const server = await startServer(({ method }) => {
    done.push(method);
    return 'done';
  });
  const ask = askAt(server.url);
  for (const origin of [
    'https://evil.example',
    'null',
    'http://localhost.evil.example',
    'http://127.0.0.1@evil',
    PHONES_PAGE,
  ])
    expect(await ask('POST', origin)).toBe(403);
  expect(done).toEqual([]);
  for (const origin of ['http://localhost:8080', 'http://127.0.0.1:7304', undefined])
    expect(await ask('POST', origin)).toBe(200);
  expect(await ask('GET', 'https://evil.example')).toBe('unreadable');
});

it('answers at each address of an open machine, to the page that comes from there', async () => {
  onTestFinished(() => openTo('127.0.0.1'));
  openTo('0.0.0.0', '127.0.0.1');
  const server = await startServer(() => 'done');
  const own = Object.values(networkInterfaces()).flatMap((addresses = []) =>
    addresses.flatMap(({ address, family }) => (family === 'IPv4' ? [address] : [])),
  );
  for (const address of own) {
    const ask = askAt(server.url.replace('127.0.0.1', address));
    const origins = [`http://${address}:8080`, PHONES_PAGE, 'https://evil.example'];
    expect(await Promise.all(origins.map(origin => ask('POST', origin)))).toEqual([200, 403, 403]);
  }
});
