import { fork, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { beforeAll, expect, it, onTestFinished } from 'vitest';
import { deployment } from '#framework/config/deployment';
import { SESSION } from '#framework/util/session';
import { signUrl } from '#framework/util/signedQuery';
import { webSockets } from '#net/connection/linkSocket';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserType } from '#session/login/codes';
import { testFolder } from './folder.fixture';
import { TestClient } from './gateway/client.fixture';
import { Store } from './gateway/store/Store';
import { Database } from './gateway/store/sqlite';
import { openNodeWebSocket } from './link/openNodeWebSocket';

const { ReqAwardInfo, ReqCurrencyInfo, ReqNewPlayerPropsData, ReqNewUseProps } = ToolProtocol;
const { RespAwardInfo, RespCurrencyInfo, RespNewPlayerPropsData, RespNewUserProps } = ToolProtocol;

const TEA = 120265;
/** A task whose next stages wait to be claimed. */
const TASK_SCRIPT = 7827;
const DEVICE = 'phone';
/** Goods for 3 yuan. */
const HEAP = { productid: 1476, gold: 30_000 };
/** Tea, for gold. */
const CUP = { goodsid: 17, price: 500 };
const START = [286_500, 12];

beforeAll(() => {
  webSockets.open = openNodeWebSocket;
});

/** The servers in a process of their own, as `npm start` runs them. */
function start(file: string) {
  const servers = fork(join(import.meta.dirname, 'main.ts'), ['--file', file, '--free-ports'], {
    execArgv: ['--import', 'tsx'],
    stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
  });
  onTestFinished(() => void servers.kill('SIGKILL'));
  return { servers, ended: once(servers, 'exit') };
}

/** The same with a guest in their lobby. */
async function visit(file: string) {
  const { servers, ended } = start(file);
  const [addresses] = await once(servers.stdout!, 'data');
  const urlOf = (name: string): string => new RegExp(`${name} +(\\S+)`).exec(addresses)![1];
  const client = new TestClient(urlOf('lobby'));
  const { numid, sessionid } = await client.enter(DEVICE);

  async function post(address: string, body: string | URLSearchParams) {
    const answer = await (await fetch(address, { method: 'POST', body })).json();
    expect(answer).toMatchObject({ code: 0 });
    return answer.data;
  }

  return {
    servers,
    url: urlOf('lobby'),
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
    async buyGold() {
      const order = { numid, productid: HEAP.productid, batchno: 1, hardware: DEVICE, ext: { price: 3 } };
      const data = JSON.stringify(order);
      const signature = createHash('md5')
        .update(data + deployment.keys.orderSign)
        .digest('hex');
      const { orderno } = await post(
        `${urlOf('orders')}/order/mobile`,
        `{"data":${data},"signature":"${signature}"}`,
      );
      await post(`${urlOf('orders')}/order/paid`, JSON.stringify({ private_order_no: orderno }));
    },
    async buyTea() {
      const fields = { ssid: SESSION.sessionEncode(sessionid), goodsid: CUP.goodsid, num: 1 };
      await post(
        `${urlOf('web')}/currencyexchange/exchange`,
        new URLSearchParams(signUrl(fields, 1, 'param')),
      );
    },
  };
}

it('keeps gold and props over a restart, however the servers have ended', { timeout: 60_000 }, async () => {
  const file = join(testFolder(), 'saved/world.db');

  const first = await visit(file);
  expect(await first.goldAndTea()).toEqual(START);
  await first.claimTaskAndTakeTea();
  first.servers.kill();
  await first.ended;

  const second = await visit(file);
  expect(await second.goldAndTea()).toEqual([288_500, 11]);
  await second.claimTaskAndTakeTea();
  // As when `npm start` itself is killed.
  second.servers.disconnect();
  await second.ended;

  const third = await visit(file);
  expect(await third.goldAndTea()).toEqual([292_500, 10]);
});

it('has kept all that it has answered as paid when it is killed', { timeout: 300_000 }, async () => {
  async function buyAndKill(times: number): Promise<void> {
    const file = join(testFolder(), 'world.db');
    let [gold, tea] = START;
    for (let kill = 0; kill <= times; kill++) {
      const { buyGold, buyTea, ended, goldAndTea, servers } = await visit(file);
      expect(await goldAndTea()).toEqual([gold, tea]);
      if (kill % 2) {
        await buyTea();
        gold -= CUP.price;
        tea++;
      } else {
        await buyGold();
        gold += HEAP.gold;
      }
      servers.kill('SIGKILL');
      await ended;
    }
  }
  await Promise.all([buyAndKill(5), buyAndKill(5), buyAndKill(5), buyAndKill(5)]);
});

it('ends with one line where it can keep no players', { timeout: 60_000 }, async () => {
  const file = join(testFolder(), 'world.db');
  await visit(file);
  const below = join(file, 'world.db');
  const full = join(testFolder(), 'world.db');
  new Store(full).close();
  const database = new Database(full);
  database.exec(`
    CREATE TRIGGER full BEFORE INSERT ON states BEGIN SELECT RAISE(FAIL, 'database or disk is full'); END
  `);
  database.close();
  for (const [place, reason] of [
    [file, `Other local servers use the players in ${file}. Are they running already?`],
    [below, `The players can't be kept in ${below}: EEXIST`],
    [full, 'database or disk is full'],
  ]) {
    const { servers, ended } = start(place);
    const [line, ...more] = (await text(servers.stderr!)).trim().split('\n');
    expect([line, more]).toEqual([expect.stringContaining(reason), []]);
    expect(await ended).toEqual([1, null]);
  }
});

it('leaves the client that is in use alone when the game is started twice', { timeout: 60_000 }, async () => {
  const file = join(testFolder(), 'world.db');
  await visit(file);
  const root = join(import.meta.dirname, '..');
  const inUse = join(root, 'dist', `in-use-${process.pid}`);
  mkdirSync(join(root, 'dist'), { recursive: true });
  writeFileSync(inUse, '');
  onTestFinished(() => rmSync(inUse, { force: true }));
  const env = { ...process.env, WORLD_FILE: file };
  const second = spawn(process.execPath, ['scripts/start.mjs'], { cwd: root, env, stdio: 'ignore' });
  expect(await once(second, 'exit')).toEqual([1, null]);
  expect(existsSync(inUse)).toBe(true);
});

it('lets a player in on his own phone after a restart, whoever guesses at his password', {
  timeout: 60_000,
}, async () => {
  const folder = testFolder();
  const file = join(folder, 'world.db');
  const account = (password: string, device: string) => ({
    usertype: UserType.userid,
    userid: Buffer.from('anna'),
    password: Buffer.from(password),
    identify: Buffer.from(device),
  });
  const first = await visit(file);
  const { flag, sessionid } = await new TestClient(first.url).logIn(account('secret', 'her phone'));
  expect(flag).toBe(0);
  first.servers.kill();
  await first.ended;
  const written = readdirSync(folder).map(name => readFileSync(join(folder, name), 'latin1'));
  const session = Buffer.from(sessionid);
  for (const secret of ['her phone', SESSION.sessionEncode(session), session.toString('hex'), session.join()])
    expect(written.join()).not.toContain(secret);

  const { url } = await visit(file);
  const back = { usertype: UserType.session, password: session, identify: Buffer.from('her phone') };
  expect(await new TestClient(url).logIn({ ...back, reconnect: true })).toMatchObject({ flag: 0 });
  const guesses = Array.from({ length: 5 }, (_, i) => new TestClient(url).logIn(account(`${i}`, `${i}`)));
  await Promise.all(guesses);
  expect(await new TestClient(url).logIn(account('secret', 'new phone'))).toMatchObject({ flag: 1 });
  expect(await new TestClient(url).logIn(account('secret', 'her phone'))).toMatchObject({ flag: 0 });
});
