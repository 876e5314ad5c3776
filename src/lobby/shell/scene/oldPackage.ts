import { host } from '#engine';

/** An older package of the app has kept a game's code and art here, which nobody reads any more. */
const GAME = 'trovGame/42083';
const FOLDERS = ['/src/', '/assets/main/', '/assets/resources/'];
const ADAPTER = /^\/[^/]*adapter\/$/;

export function checkDir(): void {
  const { files } = host;
  if (!host.isNative || !files) return;
  const game = files.writablePath + GAME;
  const left = files.list(game).map(path => path.slice(game.length));
  for (const folder of left.filter(path => FOLDERS.includes(path) || ADAPTER.test(path)))
    files.remove(game + folder);
}
