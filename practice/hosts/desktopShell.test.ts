import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { expect, it, vi } from 'vitest';
import { WebSocketServer } from 'ws';
import { CefUtil } from '#framework/bridges/cefUtil';
import { localData } from '#framework/bridges/localData';
import { webSockets } from '#net/connection/linkSocket';
import { SocketBaseCef } from '#net/relay/SocketBaseCef';
import { openNodeWebSocket } from '../link/openNodeWebSocket';
import { DesktopShell } from './desktopShell';

it('keeps the data of a window for the next one', () => {
  const shell = new DesktopShell();
  localData.loadData();
  localData.setItem('a', 'kept');
  CefUtil.listenCefClose();
  shell.press('Close');
  expect(shell.messages.map(({ method }) => method)).toEqual(['OnSaveLocalData', 'TitleBarClose']);
  localData.clear();
  new DesktopShell('', shell.data);
  localData.loadData();
  expect(localData.getItem('a')).toBe('kept');
});

it('carries the frames of the page to its server and back', async () => {
  webSockets.open = openNodeWebSocket;
  const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  server.on('connection', socket => socket.on('message', frame => socket.send(frame)));
  await once(server, 'listening');
  new DesktopShell(`ws://127.0.0.1:${(server.address() as AddressInfo).port}`);

  const frame = Uint8Array.of(2, 0, 11, 0, 10, 255);
  const socket = new SocketBaseCef();
  const echo = new Promise<{ data: Uint8Array }>(resolve => {
    socket.onmessage = resolve;
  });
  socket.onopen = () => socket.send(frame);
  socket.connect();
  expect((await echo).data).toEqual(frame);

  const onClose = vi.fn();
  socket.onclose = onClose;
  for (const client of server.clients) client.close(4000);
  await vi.waitFor(() => expect(onClose).toHaveBeenCalledWith({ ErrorCode: 4000 }));
  server.close();
});
