import { fork } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it, onTestFinished, vi } from 'vitest';
import { webSockets } from '#net/connection/linkSocket';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserType } from '#session/login/codes';
import { testFolder } from './folder.fixture';
import { TestClient } from './gateway/client.fixture';
import { openNodeWebSocket } from './link/openNodeWebSocket';

const { ReqAwardInfo, ReqCurrencyInfo, ReqNewPlayerPropsData, ReqNewUseProps } = ToolProtocol;
const { RespAwardInfo, RespCurrencyInfo, RespNewPlayerPropsData, RespNewUserProps } = ToolProtocol;

const TEA = 120265;
/** A task whose next stages wait to be claimed. */
const TASK_SCRIPT = 7827;

/** The servers in a process of their own, as `npm start` runs them, and a guest in their lobby. */
async function visit(file: string) {
  const servers = fork(join(import.meta.dirname, 'main.ts'), ['--file', file, '--free-ports'], {
    execArgv: ['--import', 'tsx'],
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  const ended = once(servers, 'exit');
  onTestFinished(() => void servers.kill('SIGKILL'));
  const [addresses] = await once(servers.stdout!, 'data');
  const [url] = /ws:\S+/.exec(addresses)!;
  const client = new TestClient(url);
  await client.enter('phone');
  return {
    servers,
    url,
    ended,
    async claimTaskAndTakeTea() {
      await client.ask(new ReqAwardInfo({ type: TASK_SCRIPT, data: 'cmdid=2;key="play"' }), RespAwardInfo);
      await client.ask(new ReqNewUseProps({ propid: TEA, count: 1 }), RespNewUserProps);
    },
    async goldAndTea() {
      const { purse } = await client.ask(new ReqCurrencyInfo(), RespCurrencyInfo);
      const { prop_info } = await client.ask(new ReqNewPlayerPropsData(), RespNewPlayerPropsData);
      return [Number(purse), prop_info.find(({ props_id }) => props_id === TEA)?.props_count];
    },
  };
}

it('keeps gold and props over a restart, however the servers have ended', { timeout: 60_000 }, async () => {
  webSockets.open = openNodeWebSocket;
  const file = join(testFolder(), 'saved/world.json');

  const first = await visit(file);
  expect(await first.goldAndTea()).toEqual([286_500, 12]);
  await first.claimTaskAndTakeTea();
  first.servers.kill();
  await first.ended;

  const second = await visit(file);
  expect(await second.goldAndTea()).toEqual([288_500, 11]);
  await second.claimTaskAndTakeTea();
  await vi.waitFor(() => expect(readFileSync(file, 'utf8')).toContain(`"${TEA}":10`), { timeout: 5000 });
  second.servers.kill('SIGKILL');
  await second.ended;

  const third = await visit(file);
  expect(await third.goldAndTea()).toEqual([292_500, 10]);
  // As when `npm start` itself is killed.
  third.servers.disconnect();
  await third.ended;
});

it('lets a player in on his own phone after a restart, whoever guesses at his password', {
  timeout: 60_000,
}, async () => {
  webSockets.open = openNodeWebSocket;
  const file = join(testFolder(), 'world.json');
  const account = (password: string, device: string) => ({
    usertype: UserType.userid,
    userid: Buffer.from('anna'),
    password: Buffer.from(password),
    identify: Buffer.from(device),
  });
  const first = await visit(file);
  expect(await new TestClient(first.url).logIn(account('secret', 'her phone'))).toMatchObject({ flag: 0 });
  first.servers.kill();
  await first.ended;
  expect(readFileSync(file, 'utf8')).not.toContain('her phone');

  const { url } = await visit(file);
  const guesses = Array.from({ length: 5 }, (_, i) => new TestClient(url).logIn(account(`${i}`, `${i}`)));
  await Promise.all(guesses);
  expect(await new TestClient(url).logIn(account('secret', 'new phone'))).toMatchObject({ flag: 1 });
  expect(await new TestClient(url).logIn(account('secret', 'her phone'))).toMatchObject({ flag: 0 });
});
