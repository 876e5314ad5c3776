const LAYER = `position:fixed;inset:0;z-index:99;display:grid;place-content:center;gap:24px;background:#10201e;
  color:#fff;font:24px sans-serif;text-align:center`;
const BUTTON = 'font:inherit;padding:8px 32px;border:0;border-radius:99px;background:#f3d27a;color:#3a2a05';

/** Hides the page behind a line and a button of the host's own. */
export function showCover(text: string, buttonText: string, onPress: () => void): HTMLElement {
  const layer = document.createElement('div');
  layer.style.cssText = LAYER;
  const button = document.createElement('button');
  button.style.cssText = BUTTON;
  button.textContent = buttonText;
  button.onclick = onPress;
  layer.append(text, button);
  document.body.append(layer);
  return layer;
}
