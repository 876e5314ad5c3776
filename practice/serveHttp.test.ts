import { expect, it } from 'vitest';
import { serveHttp } from './serveHttp';

it('goes on after a question that it can not read', async () => {
  const server = await serveHttp(({ body }) => JSON.parse(body));
  const ask = async (body: string) => (await fetch(server.url, { method: 'POST', body })).status;
  expect([await ask('{"a":'), await ask('{"a":1}'), await ask('404')]).toEqual([400, 200, 404]);
  server.close();
});
