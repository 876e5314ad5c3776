import { expect, it } from 'vitest';
import { setBundleSource, setHost } from '#engine';
import { writeText } from '#engine/update/fileTexts';
import { MANIFEST } from '#engine/update/manifest';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { offerClient } from '../../../practice/update/offerClient';
import { manifestOf, release } from '../../../practice/update/release';
import { CheckCode } from './checkCode';
import { setManifestData, setManifestDataFullZip } from './manifests';
import { LOBBY, lobby, lobbyRun, usePhone } from './phone.fixture';
import { FETCHED_GAME, manifestName, NetMode, updateFolder, updateRoot } from './places';
import { UpdateManager } from './updateManager';

const GAME = 42038;
const { phone, server, downloads } = usePhone();

const packaged = () => phone().files.packagePath + manifestName(NetMode.normal, LOBBY);

it.each([
  ['of another engine', (text: string) => text.replace('3.7.4', '3.4.1')],
  ['that was cut off', (text: string) => text.slice(0, -9)],
])('begins again from the package when it finds an update %s', async (_, change) => {
  const manifest = JSON.stringify(manifestOf(lobby('1.0.0.9', 'v9'), server().url));
  writeText(`${updateFolder(LOBBY)}/${MANIFEST}`, change(manifest));
  const { reports, end } = await phone().update(LOBBY, true);
  expect(reports.slice(0, 11).join(' ')).toBe('1 2 3 1 2 4 6 7 8 10 11');
  expect(end).toBe('restart');
});

it.each([
  ['the package has no manifest', () => phone().files.remove(packaged()), '1 2 4 4 5'],
  [
    'the manifest of the package is damaged',
    () => writeText(packaged(), '{"version"'),
    '1 2 4 6 7 8 10 11 0',
  ],
  ['no address answers', () => server().close(), '1 2 4 6 7 8 10 11 12 15 6'],
  [
    'no address has a manifest',
    () => server().faults.push({ at: '/manifest', kind: 'refused' }),
    '1 2 4 6 7 8 10 11 12 13 . 18 6',
  ],
])('tells when %s', async (_, spoil, reports) => {
  spoil();
  expect((await phone().update(LOBBY, lobbyRun)).reports.join(' ')).toBe(reports);
});

it('names the version on the phone when the manifest of the new one leads out of its folder', async () => {
  server().publish(release(LOBBY, '1.0.0.2', { '../a.js': 'a' }));
  const report = await new Promise<unknown[]>(done =>
    UpdateManager.getInstance().start(
      LOBBY,
      lobbyRun,
      (...report) => void (report[0] === CheckCode.fail && done(report)),
    ),
  );
  expect(report.slice(1, 4)).toEqual(['解析文件错误', '1.0.0.1', '']);
});

it('takes over the update of an earlier build, but not the folders of other ids', async () => {
  const old = lobby('1.0.0.2', 'v2');
  for (const [name, data] of Object.entries(old.files)) phone().files.write(`${updateRoot()}/${name}`, data);
  writeText(`${updateRoot()}/${MANIFEST}`, JSON.stringify(setManifestData(manifestOf(old, server().url))));
  writeText(`${updateFolder(GAME)}/a.txt`, 'a');
  writeText(packaged(), '');
  expect((await phone().update(LOBBY, lobbyRun)).end).toBe(CheckCode.success);
  expect(downloads()).toEqual([]);
  expect(phone().stored(GAME, 'a.txt')).toBe('a');
  phone().start();
  expect(await phone().ask('hall')).toBe('v2');
});

it('is at work while it repeats its downloads, and begins no second run', async () => {
  server().faults.push({ at: 'hall/index.js', kind: 'refused', times: 2 });
  const answers: unknown[] = [];
  phone().onEvent = () => {
    const updates = UpdateManager.getInstance();
    answers.push(updates.isUpdating());
    updates.start(LOBBY, true, code => answers.push(code));
  };
  expect((await phone().update(LOBBY, lobbyRun)).end).toBe('restart');
  expect(new Set(answers)).toEqual(new Set([true, CheckCode.updating]));
  expect(downloads()).toHaveLength(3);
});

it('finds in a practice phone the manifest of a game that it has to fetch', async () => {
  const config = `assets/${FETCHED_GAME}/config.json`;
  const { files } = phone();
  writeText(files.packagePath + config, '{}');
  offerClient(server(), files.packagePath);
  expect(UpdateManager.getInstance().isSupportUpdate(FETCHED_GAME)).toBe(true);
  expect((await phone().update(FETCHED_GAME, false)).end).toBe(CheckCode.updateFinish);
  expect(phone().stored(FETCHED_GAME, config)).toBe('{}');
  expect((await phone().update(FETCHED_GAME, false)).end).toBe(CheckCode.success);
});

it('fetches a game whole only when that can be checked', () => {
  const manifest = manifestOf(release(GAME, '1.2', { 'a.txt': 'a' }), 'http://server');
  const zip_url = { url: ['http://server/zip'], size: 9 };
  const answer = { manifest_url: [], zip_url };
  expect(setManifestDataFullZip(manifest, answer)).toBeNull();
  expect(setManifestDataFullZip(manifest, { ...answer, project_md5: 'abc' })).toMatchObject({
    version: '1.2',
    packageUrl: 'http://server/zip',
    assets: { 'full.zip': { name: '', md5: 'abc', size: 9, compressed: true } },
  });
  // What an update has left converts to itself.
  const converted = setManifestData(manifest)!;
  expect(setManifestData(converted)).toEqual(converted);
});

it('has nothing to do for the lobby where there are no files, and lets games load', async () => {
  setHost({ files: undefined });
  expect((await phone().update(LOBBY, true)).reports).toEqual([CheckCode.success]);
  const codes: number[] = [];
  UpdateManager.getInstance().start(GAME, false, code => codes.push(code));
  expect(codes).toEqual([CheckCode.startToUpdata]);
});

it('loads a game with its sub-package in the mini-game host', async () => {
  pcFrame.PLATFORM = Platform.WECHAT;
  const percent: Record<string, number[]> = { [GAME]: [50, 100, 50], [`${GAME}Sp`]: [40, 100, 100] };
  const isUpdating = () => UpdateManager.getInstance().isUpdating();
  const busy: boolean[] = [];
  let isOffline = true;
  setBundleSource(async (name, progress) => {
    busy.push(isUpdating());
    if (isOffline) throw new Error('offline');
    for (const progressed of percent[name]) progress({ progress: progressed } as unknown as number);
    return [];
  });
  expect((await phone().update(GAME, false)).end).toBe(CheckCode.downloadFail);
  expect(isUpdating()).toBe(false);
  isOffline = false;
  const { bar, reports } = await phone().update(GAME, false);
  expect([busy, isUpdating()]).toEqual([[true, true, true], false]);
  expect(bar.map(part => +part.toFixed(3))).toEqual([0.175, 0.35, 0.525, 0.8, 0.95, 1.2]);
  expect(reports).toEqual([CheckCode.startToUpdata, CheckCode.updateFinish]);
  expect((await phone().update(GAME, false)).reports[0]).toBe(CheckCode.success);
});
