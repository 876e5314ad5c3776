import { once } from 'node:events';
import { createServer } from 'node:http';
import { vi } from 'vitest';
import { listen } from '../../practice/serveHttp';
import { LONGEST_WAIT } from '../patience';
import { DrivenPage, endProgram, startProgram } from './drivenPage';

async function freePort(): Promise<string> {
  const { url, close } = await listen(createServer());
  close();
  return new URL(url).port;
}

/** WebKit has no window of its own without a screen, so it gets one that nobody sees. */
export async function openWebKit(program: string, url: string): Promise<DrivenPage> {
  // Its error output also tells of displays that others have taken.
  const args = ['-displayfd', '1', '-screen', '0', '1600x1000x24'];
  const screen = startProgram('Xvfb', args, { stdio: ['ignore', 'pipe', 'ignore'] });
  const [display] = await once(screen.stdout!, 'data');
  const port = await freePort();
  const env = { ...process.env, DISPLAY: `:${String(display).trim()}` };
  const driver = startProgram(program, [`--port=${port}`], { env, stdio: 'ignore' });

  async function call<T>(method: string, path: string, body?: object): Promise<T> {
    const answer = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: JSON.stringify(body) });
    const { value } = (await answer.json()) as { value: T };
    if (!answer.ok) throw new Error(`${path}: ${JSON.stringify(value)}`);
    return value;
  }

  await vi.waitUntil(() => call('GET', '/status').catch(() => false), { timeout: LONGEST_WAIT });
  const { sessionId } = await call<{ sessionId: string }>('POST', '/session', { capabilities: {} });
  const session = `/session/${sessionId}`;
  await call('POST', `${session}/window/rect`, { width: 1334, height: 800 });
  await call('POST', `${session}/url`, { url });

  return new DrivenPage({
    read: expression =>
      call('POST', `${session}/execute/async`, { script: `${expression}.then(arguments[0])`, args: [] }),
    async click(x, y) {
      const actions = [
        { type: 'pointerMove', x, y },
        { type: 'pointerDown', button: 0 },
        { type: 'pointerUp', button: 0 },
      ];
      await call('POST', `${session}/actions`, { actions: [{ type: 'pointer', id: 'mouse', actions }] });
    },
    async close() {
      await call('DELETE', session);
      await endProgram(driver);
      await endProgram(screen);
    },
  });
}
