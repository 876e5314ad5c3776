import { showCover } from './cover';

const SECONDS = 3;

/** Plays an advertisement over the page. The player may close it early; answers whether he has watched it to the end. */
export function playRewardedVideo(): Promise<boolean> {
  return new Promise(resolve => {
    const end = (isWatched: boolean) => {
      clearTimeout(timer);
      layer?.remove();
      resolve(isWatched);
    };
    const timer = setTimeout(end, SECONDS * 1000, true);
    const layer =
      typeof document === 'undefined'
        ? null
        : showCover(`广告 · ${SECONDS} 秒`, '关闭广告', () => end(false));
  });
}
