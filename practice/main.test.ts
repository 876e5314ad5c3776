import { fork } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it, onTestFinished, vi } from 'vitest';
import { webSockets } from '#net/connection/linkSocket';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { testFolder } from './folder.fixture';
import { TestClient } from './gateway/client.fixture';
import { openNodeWebSocket } from './link/openNodeWebSocket';

const { ReqAwardInfo, ReqCurrencyInfo, ReqNewPlayerPropsData, ReqNewUseProps } = ToolProtocol;
const { RespAwardInfo, RespCurrencyInfo, RespNewPlayerPropsData, RespNewUserProps } = ToolProtocol;

const TEA = 120265;
const RELIEF_SCRIPT = 7763;

/** The servers in a process of their own, as `npm start` runs them, and a guest in their lobby. */
async function visit(file: string) {
  const servers = fork(join(import.meta.dirname, 'main.ts'), ['--file', file, '--free-ports'], {
    execArgv: ['--import', 'tsx'],
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  });
  const ended = once(servers, 'exit');
  onTestFinished(() => void servers.kill('SIGKILL'));
  const [addresses] = await once(servers.stdout!, 'data');
  const client = new TestClient(/ws:\S+/.exec(addresses)![0]);
  await client.enter('phone');
  return {
    servers,
    ended,
    async takeReliefAndTea() {
      await client.ask(new ReqAwardInfo({ type: RELIEF_SCRIPT }), RespAwardInfo);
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
  await first.takeReliefAndTea();
  first.servers.kill();
  await first.ended;

  const second = await visit(file);
  expect(await second.goldAndTea()).toEqual([293_500, 11]);
  await second.takeReliefAndTea();
  await vi.waitFor(() => expect(readFileSync(file, 'utf8')).toContain(`"${TEA}":10`), { timeout: 5000 });
  second.servers.kill('SIGKILL');
  await second.ended;

  const third = await visit(file);
  expect(await third.goldAndTea()).toEqual([300_500, 10]);
  // As when `npm start` itself is killed.
  third.servers.disconnect();
  await third.ended;
});
