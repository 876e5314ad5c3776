import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { WebSocket } from 'ws';
import { DrivenPage, endProgram, startProgram } from './drivenPage';

interface Answer {
  id: number;
  error?: string;
  message?: string;
  result: {
    contexts?: { context: string }[];
    result?: { value: string };
    exceptionDetails?: { text: string };
  };
}

/** Speaks WebDriver BiDi, one command after the other. */
class Session {
  private count = 0;

  private constructor(private readonly socket: WebSocket) {}

  static async open(address: string): Promise<Session> {
    const socket = new WebSocket(`${address}/session`);
    await new Promise((done, fail) => socket.once('open', done).once('error', fail));
    return new Session(socket);
  }

  call(method: string, params: object): Promise<Answer['result']> {
    const id = ++this.count;
    return new Promise((done, fail) => {
      const hear = (data: Buffer) => {
        const answer: Answer = JSON.parse(String(data));
        if (answer.id !== id) return;
        this.socket.off('message', hear);
        if (answer.error) fail(new Error(`${method}: ${answer.message}`));
        else done(answer.result);
      };
      this.socket.on('message', hear);
      this.socket.send(JSON.stringify({ id, method, params }));
    });
  }

  close(): void {
    this.socket.close();
  }
}

export async function openFirefox(program: string, url: string): Promise<DrivenPage> {
  const profile = mkdtempSync(join(tmpdir(), 'firefox-'));
  const args = ['--headless', '--no-remote', '--profile', profile, '--remote-debugging-port', '0'];
  const firefox = startProgram(program, args);
  const address = await new Promise<string>(tell =>
    createInterface(firefox.stderr!).on('line', line => {
      const [told] = /ws:\/\/\S+/.exec(line) ?? [];
      if (told) tell(told);
    }),
  );
  const session = await Session.open(address);
  await session.call('session.new', { capabilities: {} });
  const { contexts } = await session.call('browsingContext.getTree', {});
  const [{ context }] = contexts!;
  await session.call('browsingContext.setViewport', { context, viewport: { width: 1334, height: 750 } });
  await session.call('browsingContext.navigate', { context, url, wait: 'complete' });

  return new DrivenPage({
    async read(expression) {
      const request = { expression, target: { context }, awaitPromise: true };
      const { result, exceptionDetails } = await session.call('script.evaluate', request);
      if (exceptionDetails) throw new Error(exceptionDetails.text);
      return result!.value;
    },
    async click(x, y) {
      const actions = [
        { type: 'pointerMove', x, y },
        { type: 'pointerDown', button: 0 },
        { type: 'pointerUp', button: 0 },
      ];
      const mouse = { type: 'pointer', id: 'mouse', actions };
      await session.call('input.performActions', { context, actions: [mouse] });
    },
    async close() {
      session.close();
      await endProgram(firefox);
      rmSync(profile, { recursive: true, force: true, maxRetries: 5 });
    },
  });
}
