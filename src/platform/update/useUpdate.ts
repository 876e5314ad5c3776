import type { UpdateEvent } from '#engine/update/assetManager';
import { getSearchPaths, setSearchPaths } from '#engine/update/searchPaths';
import { uniqueArray } from '#framework/util/values';
import { CheckCode } from './checkCode';
import { checkRes } from './checkRes';
import { type GameId, PackName, updateFolder } from './places';
import { DownloadProgress } from './progress';
import { SEARCH_PATH_NAMES, SEARCH_PATHS, storedPaths, storePaths } from './storedPaths';
import { textAlone, type UpdateRun } from './updateRun';
import type { UpdateStorage } from './updateStorage';

/** Puts the updated files before those of the package, in this run of the client and in the next ones. */
export function tryoGameStart(id: GameId, updated: string[]): boolean {
  try {
    DownloadProgress.forget();
    const paths = uniqueArray([...updated, ...getSearchPaths()], 1);
    storePaths(SEARCH_PATHS, paths);
    const names = [`${PackName}/${id}`, ...storedPaths(SEARCH_PATH_NAMES)];
    storePaths(SEARCH_PATH_NAMES, uniqueArray(names, 1));
    setSearchPaths(paths);
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}

/** A client that started with damaged files might not come as far as its next update, so they are checked first. */
export async function restartWithUpdate(
  storage: UpdateStorage,
  run: UpdateRun,
  updated: string[],
  event: UpdateEvent,
): Promise<void> {
  const tell = (text: string) => run.report(...textAlone(CheckCode.checkTip, text));
  tell('准备资源校验');
  const progress = (done: number, total: number) => tell(`资源校验中(${done}/${total})`);
  const isComplete = await run.wait(
    new Promise<boolean>(done => checkRes(updateFolder(run.id)!, progress, done)),
  );
  if (!isComplete) {
    storage.clearLocalFileByGameid(run.id);
    run.end(...textAlone(CheckCode.downloadFail, '资源校验失败'));
    return;
  }
  tell('资源校验完毕');
  console.log('更新完成,资源校验完成  33');
  run.reportProgress(event.code, '资源检测中', event, 1, 100, false);
  tryoGameStart(run.id, updated);
  setTimeout(() => storage.restart(), 1000);
}
