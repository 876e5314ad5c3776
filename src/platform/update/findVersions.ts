import { GameConfig } from '#framework/config/gameConfig';
import { getFanHuiYuanChengUrl, getRemoteManifestByUrl } from './addresses';
import { CheckCode } from './checkCode';
import { findLocalManifest } from './localManifest';
import { type LocalManifest, setManifestData, setManifestDataFullZip } from './manifests';
import type { UpdateRun } from './updateRun';
import type { UpdateStorage } from './updateStorage';

export interface Versions {
  local: LocalManifest;
  /** Null for one that can't be used. */
  remote: LocalManifest | null;
}

/** The first half of a run: which version is on the phone, and which one has the server? Nothing, when the run is over. */
export async function findVersions(storage: UpdateStorage, run: UpdateRun): Promise<Versions | undefined> {
  const { id } = run;
  const mode = await run.wait(
    new Promise<number | undefined>(done => storage.getModel((_, mode) => done(mode))),
  );
  if (mode === undefined) {
    console.log('更新中2');
    run.end(CheckCode.fail);
    return;
  }
  if (run.wishes.isClearLocalFile && storage.checkDelUpdatePack(id, mode)) {
    setTimeout(() => storage.restart(), 500);
    return;
  }
  run.tip('1', '2');
  const found = findLocalManifest(id, mode, run.tip);
  if (found === 'outdated') {
    console.log('update_url is 342 覆盖高版本：', id);
    storage.clearLocalFileByGameid(id);
    await run.wait(nextTick());
    return findVersions(storage, run);
  }
  if ('failure' in found) {
    console.log('更新中3', found.failure);
    run.end(found.failure);
    run.tip(...found.steps);
    return;
  }
  return askServer(run, found.local, found.fromStorage);
}

async function askServer(
  run: UpdateRun,
  local: LocalManifest,
  fromStorage: boolean,
): Promise<Versions | undefined> {
  run.tip('12');
  const answer = await run.wait(answerOf(getFanHuiYuanChengUrl, local.update_url));
  if (!answer) {
    run.tip('15');
    run.end(CheckCode.noHaveRemoteManifestFile);
    return;
  }
  run.tip('13', '.');
  const remote = await run.wait(answerOf(getRemoteManifestByUrl, answer.manifest_url));
  if (!remote) {
    run.tip('18');
    run.end(CheckCode.noHaveRemoteManifestFile);
    return;
  }
  run.tip('16', '17');
  run.report(CheckCode.startToUpdata);
  await run.wait(nextTick());
  run.tip('19', '20', '21', '22');
  console.log('=====localManifestData:', local.version, remote.version);
  const isNewGame = !fromStorage && Number(run.id) !== GameConfig.gameid;
  const whole = isNewGame ? setManifestDataFullZip(remote, answer) : null;
  run.tip(whole ? '23' : '24');
  return { local, remote: whole ?? setManifestData(remote) };
}

const answerOf = <T>(
  ask: (addresses: string[], cb: (error: unknown, answer?: T) => void) => void,
  addresses: readonly string[],
): Promise<T | undefined> => new Promise(done => ask([...addresses], (_, answer) => done(answer)));

const nextTick = (): Promise<void> => new Promise(done => setTimeout(done, 0));
