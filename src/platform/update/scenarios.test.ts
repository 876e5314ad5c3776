import { expect, it } from 'vitest';
import { UpdateCode } from '#engine/update/assetManager';
import { MEvents } from '#framework/events/moduleEvent';
import { readLocalData } from '#framework/util/playerRecords';
import { release } from '../../../practice/update/release';
import { CheckCode } from './checkCode';
import { LOBBY, lobby, lobbyRun, saying, usePhone } from './phone.fixture';
import { updateFolder } from './places';
import { UpdateManager } from './updateManager';

const GAME = 42038;
const { phone, server, downloads } = usePhone();

it('fetches the changed file only, and the next start runs it', async () => {
  const first = await phone().update(LOBBY, lobbyRun);
  expect(first.reports.slice(-3)).toEqual(['发现新的更新', '准备资源校验', '资源校验完毕']);
  expect(first).toMatchObject({ events: [5, 6, 8, 8], end: 'restart' });
  expect(downloads()).toEqual(['a assets/hall/index.js']);

  phone().start();
  expect(await phone().ask('hall')).toBe('v2');
  const second = await phone().update(LOBBY, lobbyRun);
  const steps = '1 2 3 12 13 . 16 17 7 19 20 21 22 24 25 26 27 28 已经是最新的';
  expect(second.reports.join(' ')).toBe(steps);
  expect(second.end).toBe(CheckCode.success);
  expect(downloads()).toHaveLength(1);
});

it('fetches a damaged file again', async () => {
  server().faults.push({ at: 'hall/index.js', kind: 'damaged', times: 2 });
  const { events, end } = await phone().update(LOBBY, lobbyRun);
  expect(events.filter(code => code !== UpdateCode.progress)).toEqual([7, 9, 7, 9, 6, 8, 8]);
  expect(end).toBe('restart');
});

it('leaves the version in use alone when a file stays damaged', async () => {
  await phone().update(LOBBY, lobbyRun);
  server().publish(lobby('1.0.0.3', 'v3', 'new'));
  server().faults.push({ at: '1.0.0.3/assets/hall/index.js', kind: 'damaged' });
  phone().start();
  const { reports, end } = await phone().update(LOBBY, lobbyRun);
  expect(end).toBe(CheckCode.downloadFail);
  expect(reports.filter(text => text === '更新失败')).toHaveLength(1);
  expect(downloads().filter(file => file === 'a assets/hall/index.js')).toHaveLength(1 + 5);
  phone().start();
  expect([await phone().ask('hall'), await phone().ask('main')]).toEqual(['v2', 'main']);
});

it('goes on where an earlier run was cut off', async () => {
  server().publish(lobby('1.0.0.2', 'v2', 'a much longer text than before'.repeat(9)));
  server().faults.push({ at: 'hall/index.js', kind: 'cut', times: 5 });
  expect((await phone().update(LOBBY, lobbyRun)).end).toBe(CheckCode.downloadFail);
  server().log.length = 0;
  phone().start();
  const { bar, end } = await phone().update(LOBBY, lobbyRun);
  expect(end).toBe('restart');
  expect(downloads()).toEqual(['a assets/hall/index.js']);
  expect(Math.min(...bar)).toBeGreaterThan(0.8);
  expect(readLocalData('downloadTotalBytes', {})).toEqual({});
});

it('leaves out what an interrupted download of another version has fetched', async () => {
  server().publish(lobby('1.0.0.2', 'v2', 'new'));
  server().faults.push({ at: 'main/index.js', kind: 'cut', times: 5 });
  await phone().update(LOBBY, lobbyRun);
  server().publish(lobby('1.0.0.3', 'v1', 'newer'));
  phone().start();
  expect((await phone().update(LOBBY, lobbyRun)).end).toBe('restart');
  phone().start();
  expect([await phone().ask('hall'), await phone().ask('main')]).toEqual(['v1', 'newer']);
});

it('does not run stored code that has been changed', async () => {
  await phone().update(LOBBY, lobbyRun);
  phone().files.write(`${updateFolder(LOBBY)}/assets/hall/index.js`, Buffer.from(saying('something else')));
  phone().start();
  expect(await phone().ask('hall')).toBe('v1');
  await phone().update(LOBBY, lobbyRun);
  phone().start();
  expect(await phone().ask('hall')).toBe('v2');
});

it('ends with one report when the link was lost', async () => {
  server().faults.push({ at: 'hall/index.js', kind: 'refused' });
  phone().onEvent = code => {
    if (code === UpdateCode.failed) MEvents.Module('loginModule').emit('RE_CONNECT_UI', { success: true });
  };
  const run = await phone().update(LOBBY, lobbyRun);
  await new Promise(done => setTimeout(done, 1000));
  expect(run.reports.slice(-2)).toEqual(['发现新的更新', CheckCode.downloadFail]);
  expect(downloads()).toHaveLength(1);
});

it('goes on over a new link while no file has failed', async () => {
  phone().onEvent = () => MEvents.Module('loginModule').emit('RE_CONNECT_UI', { success: true });
  expect((await phone().update(LOBBY, lobbyRun)).end).toBe('restart');
});

it('ends with one report when the updates are cleared, and nothing half is left of it', async () => {
  const game = (version: string, art: string) =>
    release(GAME, version, { 'assets/42038/index.js': saying(version), 'assets/42038/a.json': art });
  phone().install(release(GAME, '1.0.0.1', {}), server().url);
  server().publish(game('1.0.0.2', 'old'));
  await phone().update(GAME, false);
  server().publish(game('1.0.0.3', 'old'));
  phone().onEvent = () => UpdateManager.getInstance().clearAllLocalFile();
  const { reports } = await phone().update(GAME, false);
  await new Promise(done => setTimeout(done, 1000));
  expect(reports.slice(-2)).toEqual(['发现新的更新', CheckCode.downloadFail]);
  const names = ['index.js', 'a.json'].map(name => `assets/42038/${name}`);
  expect(names.map(name => phone().stored(GAME, name))).toEqual([null, null]);

  phone().onEvent = () => {};
  UpdateManager.getInstance().retry(GAME);
  expect((await phone().update(GAME, false)).end).toBe(CheckCode.updateFinish);
  expect(names.map(name => phone().stored(GAME, name))).toEqual([saying('1.0.0.3'), 'old']);
});

it('fetches what has got lost again, from mirror to mirror', async () => {
  phone().onEvent = code => {
    if (code !== UpdateCode.finished || server().faults.length) return;
    phone().files.remove(`${updateFolder(LOBBY)}/assets/hall/index.js`);
    server().faults.push({ at: '/a/', kind: 'refused' });
  };
  const { reports, end } = await phone().update(LOBBY, lobbyRun);
  expect(reports.slice(-3)).toEqual(['准备资源校验', '资源校验中(1/1)', '资源校验完毕']);
  expect(end).toBe('restart');
  expect(downloads()).toEqual([...Array(4).fill('a assets/hall/index.js'), 'b assets/hall/index.js']);
  phone().start();
  expect(await phone().ask('hall')).toBe('v2');
});

it('goes back to the package when the verification fails', async () => {
  phone().onEvent = code => {
    if (code !== UpdateCode.finished) return;
    phone().files.remove(`${updateFolder(LOBBY)}/assets/hall/index.js`);
    server().faults.push({ at: 'index.js', kind: 'damaged' });
  };
  const { reports } = await phone().update(LOBBY, lobbyRun);
  expect(reports.at(-1)).toBe('资源校验失败');
  phone().start();
  expect(await phone().ask('hall')).toBe('v1');
});

it('gives up an update that a new package has caught up with', async () => {
  await phone().update(LOBBY, lobbyRun);
  phone().install(lobby('1.0.0.2', 'v2 of the package'), server().url);
  phone().start();
  expect(await phone().update(LOBBY, lobbyRun)).toMatchObject({ reports: [], end: 'restart' });
  phone().start();
  expect(await phone().ask('hall')).toBe('v2 of the package');
  expect((await phone().update(LOBBY, lobbyRun)).end).toBe(CheckCode.success);
});

it('fetches a new game as one archive and uses it at once', async () => {
  phone().install(release(GAME, '1.0.0.1', {}), server().url);
  server().publish(
    release(GAME, '1.0.0.2', { 'assets/42038/index.js': saying('game'), 'assets/42038/a.json': '{}' }),
  );
  let inUse: Promise<unknown> | undefined;
  phone().onEvent = code => {
    if (code === UpdateCode.finished && !UpdateManager.getInstance().isUpdating())
      inUse = phone().ask('42038');
  };
  expect((await phone().update(GAME, false)).end).toBe(CheckCode.updateFinish);
  expect(downloads()).toEqual(['zip ']);
  expect(await inUse).toBe('game');

  // The next version comes file by file, and only what has changed.
  server().publish(
    release(GAME, '1.0.0.3', { 'assets/42038/index.js': saying('new'), 'assets/42038/a.json': '{}' }),
  );
  phone().start();
  expect((await phone().update(GAME, false)).end).toBe(CheckCode.updateFinish);
  expect(downloads()).toEqual(['zip ', 'a assets/42038/index.js']);
  expect(await phone().ask('42038')).toBe('new');
  expect(['full.zip', 'assets/42038/a.json'].map(name => phone().stored(GAME, name))).toEqual([null, '{}']);
});

it('lets neither an archive nor a manifest write outside of its folder', async () => {
  phone().install(release(GAME, '1.0.0.1', {}), server().url);
  const files = () =>
    phone()
      .files.list(phone().files.root)
      .filter(path => !path.endsWith('/'));
  const before = files();
  server().publish(release(GAME, '1.0.0.2', { 'a.txt': 'a', '../x': 'x' }));
  server().publish(release(LOBBY, '1.0.0.2', { 'a.txt': 'a', '../../x': 'x' }));
  expect((await phone().update(GAME, false)).end).toBe(CheckCode.downloadFail);
  expect((await phone().update(LOBBY, lobbyRun)).end).toBe(CheckCode.fail);
  expect(files()).toEqual(before);
});
