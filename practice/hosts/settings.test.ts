import { expect, it, onTestFinished, vi } from 'vitest';

it.each([
  ['localhost', 'ws://127.0.0.1:7301'],
  ['192.168.1.20', 'ws://192.168.1.20:7301'],
])('a page at %s finds the lobby at %s', async (hostname, lobby) => {
  onTestFinished(() => void vi.unstubAllGlobals());
  vi.stubGlobal('location', { hostname });
  vi.resetModules();
  const { default: settings } = await import('./settings');
  expect(settings.servers.lobby[0]).toBe(lobby);
});
