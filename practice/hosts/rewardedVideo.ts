const SECONDS = 3;

const LAYER = `position:fixed;inset:0;z-index:99;display:grid;place-content:center;gap:24px;background:#10201e;
  color:#fff;font:24px sans-serif;text-align:center`;
const BUTTON = 'font:inherit;padding:8px 32px;border:0;border-radius:99px;background:#f3d27a;color:#3a2a05';

/** Plays an advertisement over the page. The player may close it early; answers whether he has watched it to the end. */
export function playRewardedVideo(): Promise<boolean> {
  return new Promise(resolve => {
    const end = (isWatched: boolean) => {
      clearTimeout(timer);
      layer?.remove();
      resolve(isWatched);
    };
    const timer = setTimeout(end, SECONDS * 1000, true);
    const layer = typeof document === 'undefined' ? null : showLayer(() => end(false));
  });
}

function showLayer(onClose: () => void): HTMLElement {
  const layer = document.createElement('div');
  layer.style.cssText = LAYER;
  layer.append(`广告 · ${SECONDS} 秒`);
  const button = document.createElement('button');
  button.style.cssText = BUTTON;
  button.textContent = '关闭广告';
  button.onclick = onClose;
  layer.append(button);
  document.body.append(layer);
  return layer;
}
