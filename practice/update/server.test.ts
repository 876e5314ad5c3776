import { expect, it, onTestFinished } from 'vitest';
import { openTo } from '../serveHttp';
import { release } from './release';
import { startUpdateServer } from './server';

it.each([
  ['/a/7/1.0/%E7%89%8C.txt?v=1', 200],
  ['/%', 404],
  ['//', 404],
  ['/a/7/1.0/constructor', 404],
])('answers %s with status %i', async (path, status) => {
  const server = await startUpdateServer();
  onTestFinished(server.close);
  server.publish(release(7, '1.0', { '牌.txt': 'text' }));
  expect((await fetch(server.url + path)).status).toBe(status);
});

it('remembers the newest of the addresses that it was asked for', async () => {
  const server = await startUpdateServer();
  onTestFinished(server.close);
  for (let i = 0; i <= 1000; i++) await fetch(`${server.url}/${i}`);
  expect([server.log.length, server.log.at(-1)]).toEqual([1000, '/1000']);
});

it('keeps its address, which phones remember, when that of this machine in the network changes', async () => {
  onTestFinished(() => openTo('127.0.0.1'));
  openTo('0.0.0.0', 'yesterday.invalid');
  const server = await startUpdateServer();
  onTestFinished(server.close);
  server.publish(release(7, '1.0', {}));
  expect((await fetch(`${server.url}/7/hotfix_update`)).status).toBe(200);
});
