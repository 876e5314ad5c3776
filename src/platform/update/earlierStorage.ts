import { host } from '#engine';
import { readText } from '#engine/update/fileTexts';
import { MANIFEST } from '#engine/update/manifest';
import { getSearchPaths, setSearchPaths } from '#engine/update/searchPaths';
import { GameConfig } from '#framework/config/gameConfig';
import { type GameId, PackName, updateFolder, updateRoot } from './places';
import { SEARCH_PATH_NAMES, SEARCH_PATHS, storePaths } from './storedPaths';

/**
 * Earlier builds kept the lobby's update in the update root itself. Where the package brings no readable manifest, that
 * update moves to the lobby's own folder. Answers the manifest to go on with, or null when there is none.
 */
export function testCmptOld(id: GameId, packaged: string): string | null {
  if (readText(packaged)) return packaged;
  console.log('不存在：', packaged);
  const files = host.files!;
  const oldRoot = `${updateRoot()}/`;
  const folder = `${updateFolder(id)}/`;
  const isLobby = Number(id) === GameConfig.gameid;
  if (!isLobby || !files.exists(oldRoot + MANIFEST)) return null;
  console.log('开始更改路径');
  // The folders of the ids stay, and the manifest moves last: it tells that the rest is there.
  const names = files.list(oldRoot).map(path => path.slice(oldRoot.length));
  const old = names.filter(name => !/^\d+(\.next)?\//.test(name) && !name.endsWith('/') && name !== MANIFEST);
  for (const name of [...old, MANIFEST]) {
    const isMoved = files.rename(oldRoot + name, folder + name);
    console.log('更新文件名：', name, isMoved);
    if (!isMoved) files.write(folder + name, files.read(oldRoot + name)!);
  }
  setSearchPaths([folder, ...getSearchPaths()]);
  storePaths(SEARCH_PATHS, [folder, updateRoot()]);
  storePaths(SEARCH_PATH_NAMES, [`${PackName}/${id}`]);
  console.log('更改路径完成:', getSearchPaths());
  return files.exists(folder + MANIFEST) ? folder + MANIFEST : null;
}
